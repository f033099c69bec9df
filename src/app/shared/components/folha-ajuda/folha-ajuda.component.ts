import { Component, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';

/**
 * A sheet with an explanation, put around its paragraphs by each help modal:
 * `<app-folha-ajuda titulo="Privacidade"><p>...</p></app-folha-ajuda>`. Open the modal with the height "meia".
 */
@Component({
  selector: 'app-folha-ajuda',
  imports: [IonButton, IonContent, IonFooter, IonHeader, IonTitle, IonToolbar],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-title>{{ titulo() }}</ion-title>
      </ion-toolbar>
    </ion-header>
    <ion-content class="ion-padding"><ng-content /></ion-content>
    <ion-footer class="ion-no-border">
      <ion-button expand="block" class="btn-destaque-normal" (click)="closeModal()">
        <i class="las la-times mr-2" aria-hidden="true"></i>Fechar
      </ion-button>
    </ion-footer>
  `,
  styles: `
    :host {
      display: contents;
    }
    ion-footer {
      padding: 8px 16px calc(8px + var(--ion-safe-area-bottom, 0px));
    }
  `,
})
export class FolhaAjudaComponent {
  readonly titulo = input.required<string>();

  protected readonly closeModal = fecharModal();
}
