import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { SharedModule } from '../../../shared/shared.module';
import { CabecalhoMinisterioComponent } from '../cabecalho-ministerio.component';
import { ListaDoMinisterio } from '../lista-do-ministerio';
import { ModalEnviarMensagemComponent } from '../modais/modal-enviar-mensagem.component';
import { LiderancaService, LiderMinisterio } from './lideranca.service';

/** Who leads the ministry; anyone may leave them a note. */
@Component({
  selector: 'app-lideranca',
  imports: [CabecalhoMinisterioComponent, SharedModule],
  template: `
    <ion-content>
      <app-cabecalho-ministerio tela="LÍDERES" [ministerio]="lideres.min" />
      <div class="tela">
        @for (lider of lideres.itens; track lider.codigo) {
          <button type="button" class="linha" (click)="mostrarModalEnviarMensagem(lider)">
            <span class="linha-texto">
              <small>{{ lider.descNivel }}</small>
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
  private readonly service = inject(LiderancaService);
  protected readonly lideres = new ListaDoMinisterio(({ codMinisterio }) =>
    this.service.obterLideresMin(codMinisterio),
  );

  ionViewWillEnter(): void {
    this.lideres.entrar();
  }

  protected mostrarModalEnviarMensagem({ codigo, nome }: LiderMinisterio): void {
    void this.dialogo.modal(ModalEnviarMensagemComponent, { dados: { codigo, tipo: 'R' }, de: nome }, 'setenta');
  }
}
