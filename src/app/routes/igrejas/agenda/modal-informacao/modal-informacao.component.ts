import { Component, input } from '@angular/core';
import { ItemAgenda } from '@app/shared/entidades/igrejas/item-agenda';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { SharedModule } from '../../../../shared/shared.module';

@Component({
  selector: 'app-modal-informacao',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal titulo="Informações" [de]="itemAgenda().titulo" (fechar)="fechar()" />
    <ion-content>
      <div class="tela" [innerHTML]="itemAgenda().texto | safeHtml"></div>
    </ion-content>
  `,
})
export class ModalInformacaoComponent {
  readonly itemAgenda = input.required<ItemAgenda>();
  readonly fechar = fecharModal();
}
