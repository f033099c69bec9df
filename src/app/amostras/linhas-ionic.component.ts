import { Component } from '@angular/core';
import { IonAvatar } from '@ionic/angular/ion-avatar';
import { IonContent } from '@ionic/angular/ion-content';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonList } from '@ionic/angular/ion-list';
import { PESSOAS } from './pessoas';

@Component({
  selector: 'app-amostra-linhas-ionic',
  imports: [IonAvatar, IonContent, IonItem, IonLabel, IonList],
  template: `
    <ion-content>
      <ion-list>
        @for (pessoa of pessoas; track pessoa.codigo) {
          <ion-item button detail="true">
            <ion-avatar slot="start"><img alt="" src="/assets/orvalia.png" /></ion-avatar>
            <ion-label>{{ pessoa.nome }}</ion-label>
          </ion-item>
        }
      </ion-list>
    </ion-content>
  `,
})
export class AmostraLinhasIonicComponent {
  protected readonly pessoas = PESSOAS;
}
