import { Component, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { ProcuraPg } from './procura-pg';

@Component({
  selector: 'app-barra-filtros-pg',
  imports: [IonButton],
  template: `
    <ion-button class="filtros" (click)="procura().abrirFiltros()">
      <i class="las la-filter la-md mr-2" aria-hidden="true"></i>
      {{ procura().filtrosSelecionados() ? 'Filtros' : 'Selecionar Filtros' }}
    </ion-button>
    @if (procura().filtrosSelecionados()) {
      <ion-button (click)="procura().resetFiltros()">Todos</ion-button>
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--espaco-p);
    }
    ion-button {
      flex: 1;
      min-height: var(--toque);
      margin: 0;
    }
    .filtros {
      flex: 2;
    }
  `,
})
export class BarraFiltrosPgComponent {
  readonly procura = input.required<ProcuraPg>();
}
