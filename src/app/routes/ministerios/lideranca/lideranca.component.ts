import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { Lider, LideresComponent } from '@app/shared/components/lideres/lideres.component';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { SharedModule } from '../../../shared/shared.module';
import { CabecalhoMinisterioComponent } from '../cabecalho-ministerio.component';
import { ListaDoMinisterio } from '../lista-do-ministerio';
import { ModalEnviarMensagemComponent } from '../modais/modal-enviar-mensagem.component';
import { LiderancaService } from './lideranca.service';

/** Who leads the ministry. Everybody who serves in it may leave them a note. */
@Component({
  selector: 'app-lideranca',
  imports: [CabecalhoMinisterioComponent, LideresComponent, SharedModule],
  template: `
    <ion-content>
      <app-cabecalho-ministerio tela="LÍDERES" [ministerio]="lideres.min" />
      <app-lideres [lideres]="lideres" (tocar)="mostrarModalEnviarMensagem($event)" />
    </ion-content>
  `,
})
export default class LiderancaComponent implements ViewWillEnter {
  private readonly dialogo = inject(DialogoService);
  private readonly service = inject(LiderancaService);
  protected readonly lideres = new ListaDoMinisterio(({ codMinisterio }) =>
    this.service.obterLideresMin(codMinisterio),
  );

  ionViewWillEnter(): void {
    this.lideres.ler();
  }

  protected mostrarModalEnviarMensagem({ codigo, nome }: Lider): void {
    void this.dialogo.modal(ModalEnviarMensagemComponent, { dados: { codigo, tipo: 'R' }, de: nome }, 'setenta');
  }
}
