import { Component, inject, input } from '@angular/core';
import { Validators } from '@angular/forms';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { EnvioNotificacaoService } from '@app/shared/envio-notificacao/envio-notificacao.service';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { SharedModule } from '../../../shared/shared.module';
import { Aniversariante } from './aniversariante';

@Component({
  selector: 'app-modal-felicitacoes',
  imports: [IonSpinner, SharedModule],
  template: `
    <app-cabecalho-modal semBotao titulo="Felicitações" />
    <ion-content>
      <orv-form class="tela" [formGroup]="form.formGroup">
        <p>
          Escreva a mensagem para <strong>{{ aniversariante().nome }}</strong>
        </p>
        <app-text-area-input name="mensagem" label="Mensagem" />
        <div class="botoes">
          <ion-button expand="block" (click)="fechar()">Cancelar</ion-button>
          <ion-button expand="block" class="btn-fill-titulo" [disabled]="gravacao.emCurso()" (click)="enviarMensagem()">
            @if (gravacao.emCurso()) {
              <ion-spinner class="mr-2" aria-hidden="true" />Publicando
            } @else {
              Publicar
            }
          </ion-button>
        </div>
      </orv-form>
    </ion-content>
  `,
  styles: `
    p {
      margin: 0;
      overflow-wrap: anywhere;
    }
    ion-spinner {
      width: 20px;
      height: 20px;
    }
  `,
})
export class ModalFelicitacoesComponent {
  readonly aniversariante = input.required<Aniversariante>();
  readonly fechar = fecharModal<{ mensagem: string }>();

  protected readonly gravacao = new Gravacao();
  protected readonly form = new OrvFormGroup<{ mensagem: string }>({
    mensagem: new InitControl('', [Validators.required]),
  });

  private readonly service = inject(EnvioNotificacaoService);
  private readonly toast = inject(ToastService);

  protected enviarMensagem(): void {
    const felicitacao = this.form.getFormValue();
    if (!felicitacao.mensagem) {
      void this.toast.error('É necessário informar a mensagem.', 'Atenção!');
      return;
    }
    const { codigo, nome } = this.aniversariante();
    const publicacao = { CodigoDestinatario: codigo, Mensagem: felicitacao.mensagem, Tipo: 'F' };
    this.gravacao.executar(this.service.enviarEmail(publicacao)).subscribe(() => {
      void this.toast.showSuccessMessage(`Felicitações enviada com sucesso para ${nome}.`);
      this.fechar(felicitacao);
    });
  }
}
