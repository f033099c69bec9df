import { Component, inject, input } from '@angular/core';
import { Validators } from '@angular/forms';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { EnvioNotificacaoService } from '@app/shared/envio-notificacao/envio-notificacao.service';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { SharedModule } from '../../../shared/shared.module';
import { ContatoMembro } from '../contatos';

/** A note on the message board that only its sender and its recipient see. */
@Component({
  selector: 'app-modal-mensagem-app',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal semBotao titulo="Deixe um recado" [de]="pessoaSelecionada().nome" />
    <ion-content>
      <orv-form
        class="tela"
        [formGroup]="form.formGroup"
        [showValidationSummaryForControlErrors]="true"
        (orvSubmit)="salvar()"
      >
        <p>
          Esse recado será publicado no
          <strong><i class="las la-bullhorn" aria-hidden="true"></i> Mural de Recado</strong>, onde somente vocês vão
          visualizar.
        </p>
        <app-input name="mensagem" autocapitalize="sentences" placeholder="Escreva seu recado" />
        <div class="botoes">
          <ion-button expand="block" (click)="closeModal()">Cancelar</ion-button>
          <ion-button type="submit" expand="block" class="btn-fill-titulo" [disabled]="gravacao.emCurso()">
            Publicar Recado
          </ion-button>
        </div>
      </orv-form>
    </ion-content>
  `,
  styles: `
    p {
      margin: 0 0 var(--espaco);
    }
  `,
})
export class ModalMensagemAppComponent {
  readonly pessoaSelecionada = input.required<ContatoMembro>();
  readonly fechar = fecharModal<{ mensagem: string }>();

  protected readonly form = new OrvFormGroup<{ mensagem: string }>({
    mensagem: new InitControl('', [Validators.required]),
  });
  protected readonly gravacao = new Gravacao();

  private readonly service = inject(EnvioNotificacaoService);
  private readonly toast = inject(ToastService);

  protected salvar(): void {
    const valor = this.form.getFormValue();
    const publicacao = { CodigoDestinatario: this.pessoaSelecionada().codigo, Mensagem: valor.mensagem, Tipo: 'R' };
    this.gravacao.executar(this.service.enviarEmail(publicacao)).subscribe(() => {
      void this.toast.showSuccessMessage('Mensagem enviada com sucesso.');
      this.fechar(valor);
    });
  }

  protected closeModal(): void {
    this.fechar();
  }
}
