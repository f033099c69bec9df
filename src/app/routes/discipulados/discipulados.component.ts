import { Component, inject, viewChild } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { Navegacao } from '@app/shared/infra/navegacao/navegacao';
import { SharedModule } from '../../shared/shared.module';
import { MeusDiscipuladosComponent } from './meus-discipulados.component';
import { NovoDiscipuladoComponent } from './novo-discipulado.component';
import { SolicitacaoDiscipulosComponent } from './solicitacao-discipulos.component';

/** The disciples of the signed-in person, and the people who ask to become one. */
@Component({
  selector: 'app-discipulados',
  imports: [MeusDiscipuladosComponent, SharedModule, SolicitacaoDiscipulosComponent],
  template: `
    <ion-content>
      <app-titulo />
      <div class="tela">
        <ion-button expand="block" class="btn-fill-titulo" (click)="iniciarNovoDiscipulado()">
          <i class="las la-hand-paper la-md mr-2" aria-hidden="true"></i>Iniciar novo discipulado
        </ion-button>
        <app-solicitacao-discipulos />
        <app-meus-discipulados />
      </div>
    </ion-content>
  `,
})
export class DiscipuladosComponent implements ViewWillEnter {
  private readonly dialogo = inject(DialogoService);
  private readonly nav = inject(Navegacao);
  private readonly discipulos = viewChild.required(MeusDiscipuladosComponent);
  private readonly solicitacoes = viewChild.required(SolicitacaoDiscipulosComponent);

  private leu = false;

  /** Coming back from another screen reads nothing again, so that the rows don't move under the finger. */
  ionViewWillEnter(): void {
    if (!this.nav.voltou || !this.leu) {
      this.leu = true;
      this.solicitacoes().ler();
      this.discipulos().getDiscipulos();
    }
  }

  protected async iniciarNovoDiscipulado(): Promise<void> {
    if (await this.dialogo.modal(NovoDiscipuladoComponent, {}, 'setenta')) {
      this.discipulos().getDiscipulos();
    }
  }
}
