import { Component } from '@angular/core';
import { SharedModule } from '../shared/shared.module';
import { Desenho } from './desenho';

/** The application's own rows; lista-ion-items draws as many with Ionic's items. */
@Component({
  selector: 'app-amostra-lista-cartoes',
  imports: [SharedModule],
  template: `
    <ion-content>
      <button type="button" (click)="desenho.desenhar()">Desenhar</button>
      @if (desenho.tempo(); as tempo) {
        <output data-testid="tempo">{{ tempo }}</output>
      }
      @for (pessoa of desenho.pessoas(); track pessoa.codigo) {
        <button type="button" class="linha">
          <app-avatar [codigo]="pessoa.codigo" />
          <span class="linha-texto">{{ pessoa.nome }}</span>
          <i class="las la-angle-right" aria-hidden="true"></i>
        </button>
      }
    </ion-content>
  `,
})
export class AmostraListaCartoesComponent {
  protected readonly desenho = new Desenho();
}
