import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { SharedModule } from '../shared/shared.module';
import { PESSOAS } from './pessoas';

/** As many rows as the page beside it (linhas-ionic) draws with the framework's items: the bench compares them. */
@Component({
  selector: 'app-amostra-linhas-leves',
  imports: [IonContent, SharedModule],
  template: `
    <ion-content>
      @for (pessoa of pessoas; track pessoa.codigo) {
        <button type="button" class="linha">
          <app-avatar [codigo]="pessoa.codigo" />
          <span class="linha-texto">{{ pessoa.nome }}</span>
          <i class="las la-angle-right" aria-hidden="true"></i>
        </button>
      }
    </ion-content>
  `,
})
export class AmostraLinhasLevesComponent {
  protected readonly pessoas = PESSOAS;
}
