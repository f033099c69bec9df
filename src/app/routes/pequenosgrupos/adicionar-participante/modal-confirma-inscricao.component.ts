import { Component, input } from '@angular/core';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { CandidatoComponent } from '@app/shared/components/candidato/candidato.component';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { SharedModule } from '../../../shared/shared.module';
import { NovoParticipantePG } from './adicionar-participante.service';

interface RetornoConfirmaInscricao {
  enviarNotificacao: boolean;
  btnConfirmarRetorno: boolean;
}

/** Shows who the person is; only what the service allows is offered. */
@Component({
  selector: 'app-modal-confirma-inscricao',
  imports: [CandidatoComponent, SharedModule],
  template: `
    @let pessoa = entidade();
    <app-cabecalho-modal titulo="Confirmar Inscrição" (fechar)="fechar()" />
    <ion-content>
      <orv-form class="tela" [formGroup]="form.formGroup">
        <app-candidato [candidato]="pessoa">
          @if (pessoa.isNeofito) {
            <small>FREQUENTADOR A MENOS DE 180 DIAS</small>
          }
        </app-candidato>
        @if (pessoa.descPG) {
          <p>
            Já participa de outro grupo: <strong>{{ pessoa.descPG }}</strong>
          </p>
        }
        @if (pessoa.mensagem) {
          <p>
            Impossível adicionar, status neste grupo: <strong>{{ pessoa.mensagem }}</strong>
          </p>
        }
        @if (pessoa.botaoAdicionar) {
          <app-chave-input name="flagnotificarInscricao" [label]="'Notificar inscrição para ' + pessoa.nome" />
        }
      </orv-form>
    </ion-content>
    @if (pessoa.botaoAdicionar || pessoa.botaoAtivar) {
      <ion-footer class="ion-no-border">
        <div class="tela botoes">
          @if (pessoa.botaoAdicionar) {
            <ion-button expand="block" class="btn-fill-titulo" (click)="confirmar(false)">
              <i class="las la-check la-md mr-2" aria-hidden="true"></i>Confirmar inscrição
            </ion-button>
          }
          @if (pessoa.botaoAtivar) {
            <ion-button expand="block" class="btn-fill-titulo" (click)="confirmar(true)">
              <i class="las la-check la-md mr-2" aria-hidden="true"></i>Confirmar Retorno
            </ion-button>
          }
        </div>
      </ion-footer>
    }
  `,
})
export class ModalConfirmaInscricaoComponent {
  readonly entidade = input.required<NovoParticipantePG>();
  readonly fechar = fecharModal<RetornoConfirmaInscricao>();

  protected readonly form = new OrvFormGroup<{ flagnotificarInscricao: boolean }>({
    flagnotificarInscricao: new InitControl(false),
  });

  protected confirmar(btnConfirmarRetorno: boolean): void {
    this.fechar({ btnConfirmarRetorno, enviarNotificacao: this.form.getFormValue().flagnotificarInscricao });
  }
}
