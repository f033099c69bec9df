import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { SharedModule } from '../../../shared/shared.module';
import { CabecalhoPgComponent } from '../cabecalho-pg.component';
import { ModalEnviarMensagemComponent } from '../modais/modal-enviar-mensagem.component';
import { PequenosGruposService } from '../pequenosgrupos.service';
import { ListaDoGrupo } from '../pessoas-do-grupo';
import { LiderPG } from '../registros';

/** Who leads the group; anyone may leave them a note. */
@Component({
  selector: 'app-lideranca',
  imports: [CabecalhoPgComponent, SharedModule],
  template: `
    <ion-content>
      <app-cabecalho-pg tela="LÍDERES" [pg]="lideres.pg" />
      <div class="tela">
        @for (lider of lideres.itens; track lider.codigo) {
          <button type="button" class="linha" (click)="mostrarModalEnviarMensagem(lider)">
            <span class="linha-texto">
              <span class="linha-titulo">{{ lider.nome }}</span>
              <small>{{ lider.descFuncao }}</small>
              @if (lider.celular) {
                <small><i class="las la-mobile-alt" aria-hidden="true"></i> {{ lider.celular }}</small>
              }
              @if (lider.email) {
                <small><i class="las la-envelope" aria-hidden="true"></i> {{ lider.email }}</small>
              }
            </span>
            <i class="las la-comment la-md" role="img" aria-label="Deixar um recado"></i>
          </button>
        }
        <app-situacao [de]="lideres">Não foram encontrados Líderes cadastrados.</app-situacao>
      </div>
    </ion-content>
  `,
})
export class LiderancaComponent implements ViewWillEnter {
  private readonly dialogo = inject(DialogoService);
  private readonly service = inject(PequenosGruposService);
  protected readonly lideres = new ListaDoGrupo((codPG) => this.service.obterLideresPG(codPG));

  ionViewWillEnter(): void {
    this.lideres.entrar();
  }

  protected mostrarModalEnviarMensagem({ codigo, nome }: LiderPG): void {
    void this.dialogo.modal(ModalEnviarMensagemComponent, { entidade: { codigo, tipo: 'R' }, de: nome }, 'setenta');
  }
}
