import { Component, computed, inject, input } from '@angular/core';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { RecadoComponent } from '@app/shared/envio-notificacao/recado.component';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { SharedModule } from '../../../shared/shared.module';
import { PequenosGruposService } from '../pequenosgrupos.service';

/** A note to one person, or a notice to the leaders of a group about the enrolments that wait for them. */
@Component({
  selector: 'app-modal-enviar-mensagem',
  imports: [RecadoComponent, SharedModule],
  template: `
    <app-cabecalho-modal semBotao titulo="Deixe um recado" [de]="de()" />
    <ion-content>
      <app-recado
        semTexto="Preencha o recado."
        [pendencias]="pendencias()"
        [enviando]="gravacao.emCurso()"
        (publicar)="publicarRecado($event)"
      />
    </ion-content>
  `,
})
export class ModalEnviarMensagemComponent {
  readonly entidade = input.required<{ tipo: 'R'; codigo: number } | { tipo: 'PG'; codPG: number }>();
  /** The name of whoever gets the note. */
  readonly de = input.required<string>();
  readonly fechar = fecharModal();

  protected readonly gravacao = new Gravacao();
  protected readonly pendencias = computed(() => {
    const entidade = this.entidade();
    return entidade.tipo === 'PG' ? this.service.obterPendenciasPG(entidade.codPG) : undefined;
  });

  private readonly service = inject(PequenosGruposService);
  private readonly toast = inject(ToastService);

  protected publicarRecado(mensagem: string): void {
    const entidade = this.entidade();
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
}
