import { Component, signal } from '@angular/core';
import { add, people } from 'ionicons/icons';
import { SharedModule } from '../shared/shared.module';

/** A screen that refuses the second tab until it is ready for it. */
@Component({
  selector: 'app-amostra-abas',
  imports: [SharedModule],
  template: `
    <ion-content>
      <app-abas [abas]="abas" [aba]="aba()" (abaChange)="pronta() && aba.set($event)" />
      <ion-button (click)="pronta.set(true)">Liberar</ion-button>
    </ion-content>
  `,
})
export default class AmostraAbasComponent {
  protected readonly abas = [
    { texto: 'Dados', icone: people },
    { texto: 'Relato', icone: add },
  ];
  protected readonly aba = signal(0);
  protected readonly pronta = signal(false);
}
