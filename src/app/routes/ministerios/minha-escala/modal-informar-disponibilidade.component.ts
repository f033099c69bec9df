import { Component, inject, signal } from '@angular/core';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../../shared/shared.module';
import { Culto, MinhaEscalaService } from './minha-escala.service';

/** The worship services of the church. The modal closes with the chosen one as its result. */
@Component({
  selector: 'app-modal-informar-disponibilidade',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal titulo="Celebração" (fechar)="fechar()" />
    <ion-content>
      <div class="tela">
        <app-campo-busca class="no-topo" [(texto)]="texto" />
        @let encontradas = celebracoes.itens | pesquisa: 'descricao' : texto();
        @for (celebracao of encontradas; track celebracao.codigo) {
          <button type="button" class="linha" (click)="fechar(celebracao)">
            <span class="linha-texto">{{ celebracao.descricao }}</span>
            <i class="las la-angle-right la-md" aria-hidden="true"></i>
          </button>
        }
        <app-situacao [de]="celebracoes" [mostrados]="encontradas" />
      </div>
    </ion-content>
    <ion-footer>
      <ion-button expand="block" (click)="fechar()">
        <i class="las la-times la-md mr-2" aria-hidden="true"></i>Fechar
      </ion-button>
    </ion-footer>
  `,
})
export class ModalInformarDisponibilidadeComponent {
  readonly fechar = fecharModal<Culto>();
  protected readonly texto = signal('');

  private readonly service = inject(MinhaEscalaService);
  protected readonly celebracoes = new ListaDaTela(() => this.service.obterListaCulto());

  constructor() {
    this.celebracoes.ler();
  }
}
