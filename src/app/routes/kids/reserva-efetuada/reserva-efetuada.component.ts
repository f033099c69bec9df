import { Component, computed, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { porGrupo } from '../entidades/kids-crianca';
import { features_kids } from '@app/shared/infra/features/kids';
import { registroRecebido } from '@app/shared/infra/navegacao/registro-recebido';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../../shared/shared.module';
import { HORARIO } from '../entregas';
import { KidsService } from '../kids.service';
import { CartaoCriancaComponent } from '../pecas/cartao-crianca.component';

/** The children who have a place on one day. */
@Component({
  selector: 'app-reserva-efetuada',
  imports: [CartaoCriancaComponent, SharedModule],
  template: `
    <ion-content>
      <app-titulo>Minhas Reservas</app-titulo>
      <div class="tela">
        <p class="linha linha-titulo">
          <i class="las la-calendar la-md" aria-hidden="true"></i>
          {{ horario.inicio | orvDate }} {{ horario.horaInicial }}
        </p>
        @for (crianca of familiaPrimeiro(); track crianca.codigo) {
          <app-cartao-crianca semIcones [crianca]="crianca" [lista]="criancas.itens">
            @if (crianca.nomeResponsavel) {
              <small>Responsável: {{ crianca.nomeResponsavel }}</small>
            }
            <small>Reservado</small>
          </app-cartao-crianca>
        }
        <app-situacao [de]="criancas">Não existem informações para exibição!</app-situacao>
      </div>
    </ion-content>
  `,
})
export default class ReservaEfetuadaComponent implements ViewWillEnter {
  private readonly kids = inject(KidsService);

  protected readonly horario = registroRecebido(HORARIO, features_kids.reserva.url);
  protected readonly criancas = new ListaDaTela(() =>
    this.kids.obterCriancasMinhasReservas(this.horario.inicio, this.horario.horaInicial),
  );
  protected readonly familiaPrimeiro = computed(() =>
    porGrupo(this.criancas.itens).flatMap(({ criancas }) => criancas),
  );

  ionViewWillEnter(): void {
    this.criancas.ler();
  }
}
