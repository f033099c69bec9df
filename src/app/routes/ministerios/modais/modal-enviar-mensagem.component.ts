import { Component, inject, input, OnInit } from '@angular/core';
import { Validators } from '@angular/forms';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { EnvioNotificacaoService } from '@app/shared/envio-notificacao/envio-notificacao.service';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { SharedModule } from '../../../shared/shared.module';
import { MinisteriosService } from '../ministerios.service';

/** A note to one person, or a notice to the leaders of a ministry about the enrolments that wait for them. */
@Component({
  selector: 'app-modal-enviar-mensagem',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal titulo="Deixe um recado" [de]="de()" (fechar)="fechar()" />
    <ion-content>
      <orv-form
        class="tela"
        [formGroup]="form.formGroup"
        [showValidationSummaryForControlErrors]="true"
        (orvSubmit)="publicarRecado()"
      >
        <app-text-area-input name="mensagem" label="Recado" />
        <ion-button type="submit" expand="block" class="btn-fill-titulo" [disabled]="gravacao.emCurso()">
          <i class="las la-check la-md mr-2" aria-hidden="true"></i>
          Publicar Recado
        </ion-button>
      </orv-form>
    </ion-content>
  `,
})
export class ModalEnviarMensagemComponent implements OnInit {
  readonly dados = input.required<{ tipo: 'R'; codigo: number } | { tipo: 'MIN'; codMinisterio: number }>();
  /** Whom the note is for. */
  readonly de = input.required<string>();
  readonly fechar = fecharModal();

  protected readonly form = new OrvFormGroup<{ mensagem: string }>({
    mensagem: new InitControl('', [Validators.required]),
  });
  protected readonly gravacao = new Gravacao();

  private readonly mural = inject(EnvioNotificacaoService);
  private readonly service = inject(MinisteriosService);
  private readonly toast = inject(ToastService);

  ngOnInit(): void {
    const dados = this.dados();
    if (dados.tipo === 'MIN') {
      this.obterPendencias(dados.codMinisterio);
    }
  }

  protected publicarRecado(): void {
    const dados = this.dados();
    const publicacao = {
      mensagem: this.form.getFormValue().mensagem,
      codigoDestinatario: dados.tipo === 'MIN' ? dados.codMinisterio : dados.codigo,
      tipo: dados.tipo,
    };
    this.gravacao.executar(this.mural.enviarEmail(publicacao)).subscribe(() => {
      void this.toast.showSuccessMessage('Mensagem Enviada com sucesso.');
      this.fechar();
    });
  }

  /** What the leader has typed meanwhile stays. */
  private obterPendencias(codMinisterio: number): void {
    this.service.obterPendenciasMinisterios(codMinisterio).subscribe({
      next: (pendencias) => {
        if (pendencias && !this.form.getFormValue().mensagem) {
          this.form.updateFormGroup({
            mensagem: `${pendencias.quantidadeAguardandoLiberacao} pessoa(s) Aguardando Liberação, sendo que a primeira inscrição está ${pendencias.diasAguardando}  dia(s) aguardando.`,
          });
        }
      },
      error: () => undefined, // the leader writes the notice without it
    });
  }
}
