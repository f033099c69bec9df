import { Component, input } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';

/** Keeps the place of a part of the home screen until its first content is there. */
@Component({
  selector: 'app-home-carregando',
  imports: [IonSkeletonText],
  template: `
    @if (parte() === 'destaques') {
      <ion-skeleton-text animated class="slide" />
      <div class="pontos">
        @for (ponto of [1, 2, 3, 4]; track ponto) {
          <ion-skeleton-text animated />
        }
      </div>
    } @else {
      <ion-skeleton-text animated class="titulo" />
      <div class="fila">
        @for (cartao of [1, 2, 3]; track cartao) {
          <ion-skeleton-text animated class="cartao" />
        }
      </div>
      <ion-skeleton-text animated />
    }
  `,
  styleUrl: './home-carregando.component.scss',
  host: { role: 'status', 'aria-label': 'Carregando' },
})
export class HomeCarregando {
  readonly parte = input.required<'destaques' | 'fila'>();
}
