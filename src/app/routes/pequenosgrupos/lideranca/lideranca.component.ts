import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { Lider, LideresComponent } from '@app/shared/components/lideres/lideres.component';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { SharedModule } from '../../../shared/shared.module';
import { CabecalhoPgComponent } from '../cabecalho-pg.component';
import { ListaDoGrupo } from '../lista-do-grupo';
import { ModalEnviarMensagemComponent } from '../modais/modal-enviar-mensagem.component';
import { PequenosGruposService } from '../pequenosgrupos.service';

/** Who leads the group. Every member may leave them a note. */
@Component({
  selector: 'app-lideranca',
  imports: [CabecalhoPgComponent, LideresComponent, SharedModule],
  template: `
    <ion-content>
      <app-cabecalho-pg tela="LÍDERES" [pg]="lideres.pg" />
      <app-lideres [lideres]="lideres" (tocar)="mostrarModalEnviarMensagem($event)" />
    </ion-content>
  `,
})
export default class LiderancaComponent implements ViewWillEnter {
  private readonly dialogo = inject(DialogoService);
  private readonly service = inject(PequenosGruposService);
  protected readonly lideres = new ListaDoGrupo((codPG) => this.service.obterLideresPG(codPG));

  ionViewWillEnter(): void {
    this.lideres.ler();
  }

  protected mostrarModalEnviarMensagem({ codigo, nome }: Lider): void {
    void this.dialogo.modal(ModalEnviarMensagemComponent, { entidade: { codigo, tipo: 'R' }, de: nome }, 'setenta');
  }
}
