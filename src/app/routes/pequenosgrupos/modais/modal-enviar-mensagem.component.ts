import { Component, inject, input, OnInit } from '@angular/core';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { SharedModule } from '../../../shared/shared.module';
import { PequenosGruposService } from '../pequenosgrupos.service';

/** A note to one person, or a notice to the leaders of a group about the enrolments that wait for them. */
@Component({
  selector: 'app-modal-enviar-mensagem',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal semBotao titulo="Deixe um recado" [de]="de()" />
    <ion-content>
      <orv-form class="tela" [formGroup]="form.formGroup" (orvSubmit)="publicarRecado()">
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
  readonly entidade = input.required<{ tipo: 'R'; codigo: number } | { tipo: 'PG'; codPG: number }>();
  /** Whom the note is for. */
  readonly de = input.required<string>();
  readonly fechar = fecharModal();

  protected readonly form = new OrvFormGroup<{ mensagem: string }>({ mensagem: new InitControl('') });
  protected readonly gravacao = new Gravacao();

  private readonly service = inject(PequenosGruposService);
  private readonly toast = inject(ToastService);

  ngOnInit(): void {
    const entidade = this.entidade();
    if (entidade.tipo === 'PG') {
      this.obterPendenciasPg(entidade.codPG);
    }
  }

  protected publicarRecado(): void {
    const entidade = this.entidade();
    const { mensagem } = this.form.getFormValue();
    if (!mensagem) {
      void this.toast.error('Preencha o recado.');
      return;
    }
    const publicacao = {
      CodigoDestinatario: entidade.tipo === 'PG' ? entidade.codPG : entidade.codigo,
      Mensagem: mensagem,
      Tipo: entidade.tipo,
    };
    this.gravacao.executar(this.service.salvarPublicacao(publicacao)).subscribe(() => {
      void this.toast.showSuccessMessage('Mensagem Enviada com sucesso.');
      this.fechar();
    });
  }

  /** What the leader has typed meanwhile stays. */
  private obterPendenciasPg(codPG: number): void {
    this.service.obterPendenciasPG(codPG).subscribe({
      next: (pendencias) => {
        if (pendencias && !this.form.getFormValue().mensagem) {
          const { quantidadeAguardandoLiberacao, diasAguardando } = pendencias;
          this.form.updateFormGroup({
            mensagem: `${quantidadeAguardandoLiberacao} pessoa(s) Aguardando Liberação, sendo que a primeira inscrição está ${diasAguardando}  dia(s) aguardando.`,
          });
        }
      },
      error: () => undefined, // the leader writes the notice without it
    });
  }
}
