import { booleanAttribute, Component, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { nomeDoModal } from '@app/shared/infra/dialogos/nome-do-modal';

/**
 * Title and close button of a modal; the title also names the modal for screen readers. Icons beside the title, and
 * further buttons, go between the tags.
 */
@Component({
  selector: 'app-cabecalho-modal',
  imports: [IonButton, IonButtons, IonHeader, IonTitle, IonToolbar],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-title>
          <h1>{{ titulo() }} <ng-content /></h1>
          @if (de()) {
            <p de-quem>{{ de() }}</p>
          }
        </ion-title>
        @if (!semBotao()) {
          <ion-buttons slot="end">
            <ng-content select="ion-button" />
            <ion-button aria-label="Fechar" (click)="fechar.emit()">
              <i class="las la-times la-md" aria-hidden="true"></i>
            </ion-button>
          </ion-buttons>
        }
      </ion-toolbar>
    </ion-header>
  `,
  styles: `
    p {
      margin: 0;
      font-size: var(--texto-p);
      font-weight: 400;
      line-height: 1.3;
      overflow-wrap: anywhere;
      white-space: normal;
    }
  `,
})
export class CabecalhoModalComponent {
  readonly titulo = input.required<string>();
  /** Whom the modal is about. */
  readonly de = input<string | null>();
  /** Leaves out the close button, for a modal that closes by other means. */
  readonly semBotao = input(false, { transform: booleanAttribute });
  readonly fechar = output<void>();

  constructor() {
    nomeDoModal(this.titulo);
  }
}
