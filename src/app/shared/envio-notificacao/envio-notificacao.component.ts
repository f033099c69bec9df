import { Component, inject, input } from '@angular/core';
import { Validators } from '@angular/forms';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { TipoEnvioNotificacao } from '@app/shared/entidades/tipo-envio-notificacao';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { SharedModule } from '../shared.module';
import { EnvioNotificacaoService } from './envio-notificacao.service';

/**
 * A note to one person, or a notice to every student of a class or everybody enrolled in an event. Opened as a modal:
 * `dialogo.modal(EnvioNotificacaoComponent, { codDestinatario }, 'setenta')`.
 */
@Component({
  selector: 'app-envio-notificacao',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal semBotao [titulo]="titulo()" [de]="de()" />
    <ion-content>
      <orv-form
        class="tela"
        [formGroup]="form.formGroup"
        [showValidationSummaryForControlErrors]="true"
        (orvSubmit)="enviar()"
      >
        <app-input name="assunto" autocapitalize="sentences" placeholder="Assunto" />
        <app-text-area-input name="mensagem" label="Mensagem" />
        <ion-button type="submit" expand="block" class="btn-fill-titulo" [disabled]="gravacao.emCurso()">
          <i class="las la-check la-md mr-2" aria-hidden="true"></i>
          Enviar
        </ion-button>
      </orv-form>
    </ion-content>
  `,
})
export class EnvioNotificacaoComponent {
  readonly codDestinatario = input.required<number>();
  readonly titulo = input('Deixe um recado');
  /** The name of the person, the class or the event that gets it. */
  readonly de = input<string>();
  readonly tipoEnvioNotificacao = input<number>(TipoEnvioNotificacao.Geral);

  protected readonly form = new OrvFormGroup<{ assunto: string; mensagem: string }>({
    assunto: new InitControl('', [Validators.required]),
    mensagem: new InitControl('', [Validators.required]),
  });
  protected readonly gravacao = new Gravacao();

  private readonly service = inject(EnvioNotificacaoService);
  private readonly toast = inject(ToastService);
  private readonly fechar = fecharModal();

  protected enviar(): void {
    const { assunto, mensagem } = this.form.getFormValue();
    if (!assunto || !mensagem) {
      void this.toast.error(`Campo ${assunto ? 'MENSAGEM' : 'ASSUNTO'} é obrigatório.`);
      return;
    }
    this.gravacao.executar(this.pedido(assunto, mensagem)).subscribe(() => {
      void this.toast.showSuccessMessage('Notificação enviada com sucesso...');
      this.fechar();
    });
  }

  private pedido(assunto: string, mensagem: string) {
    const codigo = this.codDestinatario();
    switch (this.tipoEnvioNotificacao()) {
      case TipoEnvioNotificacao.Ensino:
        return this.service.enviarNotificacaoEnsino(codigo, assunto, mensagem);
      case TipoEnvioNotificacao.Evento:
        return this.service.enviarNotificacaoEvento(codigo, assunto, mensagem);
      default:
        return this.service.enviarEmail({ codigoDestinatario: codigo, assunto, mensagem, tipo: 'R' });
    }
  }
}
