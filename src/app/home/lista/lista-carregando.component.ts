import { Component } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';

/** Stands in for the list until its first rows are there. */
@Component({
  selector: 'app-lista-carregando',
  imports: [IonSkeletonText],
  template: `
    @for (linha of [1, 2, 3, 4]; track linha) {
      @if (linha > 1) {
        <ion-skeleton-text animated class="texto" />
      }
      <div class="fileira">
        @for (cartao of [1, 2, 3]; track cartao) {
          <ion-skeleton-text animated />
        }
      </div>
    }
  `,
  styles: `
    .fileira {
      display: flex;
      gap: 12px;
    }
    ion-skeleton-text {
      height: 100px;
      margin: 0;
      border-radius: var(--canto-g);
    }
    .texto {
      height: 14px;
      margin: 12px 0;
    }
  `,
  host: { role: 'status', 'aria-label': 'Carregando' },
})
export class ListaCarregando {}
