import { Component } from '@angular/core';
import { IonAvatar } from '@ionic/angular/ion-avatar';
import { IonContent } from '@ionic/angular/ion-content';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { Desenho } from './desenho';

@Component({
  selector: 'app-amostra-lista-ion-items',
  imports: [IonAvatar, IonContent, IonItem, IonLabel],
  template: `
    <ion-content>
      <button type="button" (click)="desenho.desenhar()">Desenhar</button>
      @if (desenho.tempo(); as tempo) {
        <output data-testid="tempo">{{ tempo }}</output>
      }
      @for (pessoa of desenho.pessoas(); track pessoa.codigo) {
        <ion-item [button]="true" [detail]="true">
          <ion-avatar slot="start"><img alt="" src="/assets/orvalia.png" /></ion-avatar>
          <ion-label>{{ pessoa.nome }}</ion-label>
        </ion-item>
      }
    </ion-content>
  `,
})
export class AmostraListaIonItemsComponent {
  protected readonly desenho = new Desenho();
}
