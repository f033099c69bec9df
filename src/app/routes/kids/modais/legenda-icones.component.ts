import { Component } from '@angular/core';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { nomeDoModal } from '@app/shared/infra/dialogos/nome-do-modal';
import { SharedModule } from '../../../shared/shared.module';
import { ICONES, SEM_RESERVA } from '../pecas/icones';

@Component({
  selector: 'app-legenda-icones',
  imports: [SharedModule],
  template: `
    <ion-content>
      <ul>
        <li>
          <button type="button" (click)="fechar()"><i class="las la-times" aria-hidden="true"></i>Fechar</button>
        </li>
        @for (icone of icones; track icone.classe) {
          <li><i [class]="icone.classe" [class.alerta]="icone.alerta" aria-hidden="true"></i>{{ icone.texto }}</li>
        }
      </ul>
    </ion-content>
  `,
  styles: `
    ul {
      margin: 0;
      padding: var(--espaco-p) var(--espaco);
      list-style: none;
    }
    li,
    button {
      display: flex;
      align-items: center;
      gap: 12px;
      min-height: var(--toque);
    }
    button {
      width: 100%;
      padding: 0;
      border: 0;
      background: transparent;
      color: inherit;
      font: inherit;
    }
    i {
      font-size: 1.5rem;
    }
    .alerta {
      color: var(--ion-color-danger-shade);
      font-weight: 700;
    }
  `,
})
export class LegendaIconesComponent {
  readonly fechar = fecharModal();

  protected readonly icones = [...ICONES, SEM_RESERVA];

  constructor() {
    nomeDoModal(() => 'Legenda dos ícones');
  }
}
