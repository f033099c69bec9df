import { Component, input } from '@angular/core';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { SharedModule } from '../shared.module';

/** A text that the church's staff wrote as HTML, by itself: `dialogo.modal(ModalTextoComponent, { titulo, texto })`. */
@Component({
  selector: 'app-modal-texto',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal [titulo]="titulo()" (fechar)="fechar()" />
    <ion-content>
      <div class="tela" [innerHTML]="texto() | safeHtml"></div>
    </ion-content>
    <ion-footer class="ion-no-border">
      <div class="tela">
        <ion-button expand="block" (click)="fechar()">
          <i class="las la-times la-md mr-2" aria-hidden="true"></i>Fechar
        </ion-button>
      </div>
    </ion-footer>
  `,
})
export class ModalTextoComponent {
  readonly titulo = input.required<string>();
  readonly texto = input.required<string | null | undefined>();
  readonly fechar = fecharModal();
}
