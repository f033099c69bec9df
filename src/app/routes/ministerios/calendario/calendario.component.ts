import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { SharedModule } from '../../../shared/shared.module';
import { CabecalhoMinisterioComponent } from '../cabecalho-ministerio.component';
import { ListaDoMinisterio } from '../lista-do-ministerio';
import { MinisteriosService } from '../ministerios.service';

/** The dates on which the ministry meets, for the people who serve in it. */
@Component({
  selector: 'app-calendario',
  imports: [CabecalhoMinisterioComponent, SharedModule],
  template: `
    <ion-content>
      <app-cabecalho-ministerio tela="CALENDÁRIO" [ministerio]="dias.min" />
      <div class="tela">
        @for (dia of dias.itens; track $index) {
          <div class="linha">
            <span class="data">
              <strong>{{ dia.descData?.slice(0, 3) }}</strong>
              {{ (dia.data | orvDate).slice(0, 5) }}
              <small>{{ dia.hora }}</small>
            </span>
            <strong class="linha-texto">{{ dia.descricao }}</strong>
          </div>
        }
        <app-situacao [de]="dias">
          Não foram encontrados datas de calendários para o {{ dias.min.descMinisterio }} selecionado.
        </app-situacao>
      </div>
    </ion-content>
  `,
  styles: `
    .data {
      display: flex;
      flex: none;
      flex-direction: column;
      align-items: center;
      min-width: 4.25rem;
      padding-inline-end: 12px;
      border-inline-end: 1px solid currentcolor;
    }
    .data strong {
      font-size: var(--texto-titulo);
      line-height: 1.2;
      text-transform: uppercase;
    }
  `,
})
export default class CalendarioComponent implements ViewWillEnter {
  private readonly service = inject(MinisteriosService);
  protected readonly dias = new ListaDoMinisterio(({ codMinisterio }) =>
    this.service.obterListaMinisterioCalendario(codMinisterio),
  );

  ionViewWillEnter(): void {
    this.dias.ler();
  }
}
