import { Component, computed, inject, input } from '@angular/core';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { EnvioNotificacaoService } from '@app/shared/envio-notificacao/envio-notificacao.service';
import { RecadoComponent } from '@app/shared/envio-notificacao/recado.component';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { SharedModule } from '../../../shared/shared.module';
import { MinisteriosService } from '../ministerios.service';

/** A note to one person, or a notice to the leaders of a ministry about the enrolments that wait for them. */
@Component({
  selector: 'app-modal-enviar-mensagem',
  imports: [RecadoComponent, SharedModule],
  template: `
    <app-cabecalho-modal titulo="Deixe um recado" [de]="de()" (fechar)="fechar()" />
    <ion-content>
      <app-recado [pendencias]="pendencias()" [enviando]="gravacao.emCurso()" (publicar)="publicarRecado($event)" />
    </ion-content>
  `,
})
export class ModalEnviarMensagemComponent {
  readonly dados = input.required<{ tipo: 'R'; codigo: number } | { tipo: 'MIN'; codMinisterio: number }>();
  /** The name of whoever gets the note. */
  readonly de = input.required<string>();
  readonly fechar = fecharModal();

  protected readonly gravacao = new Gravacao();
  protected readonly pendencias = computed(() => {
    const dados = this.dados();
    return dados.tipo === 'MIN' ? this.service.obterPendenciasMinisterios(dados.codMinisterio) : undefined;
  });

  private readonly mural = inject(EnvioNotificacaoService);
  private readonly service = inject(MinisteriosService);
  private readonly toast = inject(ToastService);

  protected publicarRecado(mensagem: string): void {
    const dados = this.dados();
    const publicacao = {
      mensagem,
      codigoDestinatario: dados.tipo === 'MIN' ? dados.codMinisterio : dados.codigo,
      tipo: dados.tipo,
    };
    this.gravacao.executar(this.mural.enviarEmail(publicacao)).subscribe(() => {
      void this.toast.showSuccessMessage('Mensagem Enviada com sucesso.');
      this.fechar();
    });
  }
}
