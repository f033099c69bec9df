import { Component, input, signal } from '@angular/core';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { SharedModule } from '../../../shared/shared.module';

/** One line to choose; `busca` is what a search looks through. */
export interface LinhaDeEscolha {
  texto: string;
  busca: string;
}

/** A list that the screen holds already, narrowed by a search; closes with the position of what was chosen. */
@Component({
  selector: 'app-modal-escolha',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal [titulo]="titulo()" (fechar)="fechar()" />
    <ion-content>
      <div class="tela">
        <app-campo-busca class="no-topo" [(texto)]="busca" />
        @for (linha of linhas() | pesquisa: 'busca' : busca(); track $index) {
          <button type="button" class="linha" (click)="fechar(linhas().indexOf(linha))">
            <span class="linha-texto">{{ linha.texto }}</span>
            <i class="las la-angle-right la-md" aria-hidden="true"></i>
          </button>
        } @empty {
          <div class="linha">Nenhum resultado encontrado!</div>
        }
      </div>
    </ion-content>
    <ion-footer>
      <ion-button expand="block" (click)="fechar()">
        <i class="las la-times la-md mr-2" aria-hidden="true"></i>Fechar
      </ion-button>
    </ion-footer>
  `,
})
export class ModalEscolhaComponent {
  readonly titulo = input.required<string>();
  readonly linhas = input.required<LinhaDeEscolha[]>();
  readonly fechar = fecharModal<number>();

  protected readonly busca = signal('');
}
