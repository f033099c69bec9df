import { Component, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { CabecalhoModalComponent } from '@app/shared/components/cabecalho-modal/cabecalho-modal.component';

/**
 * A sheet with an explanation, put around its paragraphs by each help modal:
 * `<app-folha-ajuda titulo="Privacidade"><p>...</p></app-folha-ajuda>`. Open the modal with the height "meia".
 */
@Component({
  selector: 'app-folha-ajuda',
  imports: [CabecalhoModalComponent, IonButton, IonContent, IonFooter],
  template: `
    <app-cabecalho-modal semBotao [titulo]="titulo()" />
    <ion-content class="ion-padding"><ng-content /></ion-content>
    <ion-footer>
      <ion-button expand="block" (click)="closeModal()">
        <i class="las la-times mr-2" aria-hidden="true"></i>Fechar
      </ion-button>
    </ion-footer>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class FolhaAjudaComponent {
  readonly titulo = input.required<string>();

  protected readonly closeModal = fecharModal();
}
