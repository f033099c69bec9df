import { Component, inject, viewChild } from '@angular/core';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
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
        <app-solicitacao-discipulos (aprovou)="discipulos().getDiscipulos()" />
        <app-meus-discipulados />
      </div>
    </ion-content>
  `,
})
export default class DiscipuladosComponent {
  private readonly dialogo = inject(DialogoService);
  protected readonly discipulos = viewChild.required(MeusDiscipuladosComponent);

  protected async iniciarNovoDiscipulado(): Promise<void> {
    if (await this.dialogo.modal(NovoDiscipuladoComponent, {}, 'setenta')) {
      this.discipulos().getDiscipulos();
    }
  }
}
