import { Component, inject, input, output } from '@angular/core';
import { IonToggle } from '@ionic/angular/ion-toggle';
import { Platform } from '@ionic/angular/platform';
import { Opcao } from '@app/shared/entidades/opcao';

/** One entry of a catalogue of the service; `selecao` tells whether the person has it. */
export interface ItemSelecao extends Opcao {
  selecao: boolean;
}

/** The chosen codes as the service takes them: "3,7". */
export const codigosSelecionados = (itens: ItemSelecao[]): string =>
  itens
    .filter(({ selecao }) => selecao)
    .map(({ codigo }) => codigo)
    .join(',');

/** A catalogue as rows with a switch each. */
@Component({
  selector: 'app-itens-selecao',
  imports: [IonToggle],
  template: `
    @for (item of itens(); track item.codigo) {
      <div class="linha">
        <span class="linha-texto">{{ item.descricao }}</span>
        <ion-toggle
          color="success"
          [attr.aria-label]="item.descricao"
          [class.iosToggle]="isIos"
          [checked]="item.selecao"
          (ionChange)="alternar.emit(item)"
        />
      </div>
    }
  `,
})
export class ItensSelecaoComponent {
  readonly itens = input.required<ItemSelecao[]>();
  readonly alternar = output<ItemSelecao>();

  protected readonly isIos = inject(Platform).is('ios');
}
