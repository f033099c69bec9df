import { Component } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';

/** Stands in for the list until its first rows are there. */
@Component({
  selector: 'app-lista-carregando',
  imports: [IonSkeletonText],
  template: `
    @for (cartao of [1, 2, 3, 4, 5, 6]; track cartao) {
      <ion-skeleton-text animated />
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: var(--colunas);
      gap: var(--espaco) 12px;
    }
    ion-skeleton-text {
      height: var(--altura, 190px);
      margin: 0;
      border-radius: var(--canto-g);
    }
  `,
  host: { role: 'status', 'aria-label': 'Carregando' },
})
export class ListaCarregando {}
