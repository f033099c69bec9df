import { booleanAttribute, Component, input } from '@angular/core';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { SharedModule } from '../shared.module';

/** Shows an HTML text of the church's staff in a modal: `dialogo.modal(ModalTextoComponent, { titulo, texto })`. */
@Component({
  selector: 'app-modal-texto',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal [titulo]="titulo()" (fechar)="fechar()" />
    <ion-content>
      <div class="tela" [class.grande]="grande()" [innerHTML]="texto() | safeHtml"></div>
    </ion-content>
    <ion-footer>
      <ion-button expand="block" (click)="fechar()">
        <i class="las la-times la-md mr-2" aria-hidden="true"></i>Fechar
      </ion-button>
    </ion-footer>
  `,
  styles: `
    .grande {
      font-size: 1.375rem;
    }
  `,
})
export class ModalTextoComponent {
  readonly titulo = input.required<string>();
  readonly texto = input.required<string | null | undefined>();
  /** Larger letters, for a text that is read from further away, such as a song. */
  readonly grande = input(false, { transform: booleanAttribute });
  readonly fechar = fecharModal();
}
