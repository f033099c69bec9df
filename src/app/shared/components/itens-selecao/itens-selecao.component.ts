import { Component, inject, input, output } from '@angular/core';
import { IonToggle } from '@ionic/angular/ion-toggle';
import { Platform } from '@ionic/angular/platform';
import { Opcao } from '@app/shared/entidades/opcao';

/** One entry of a catalogue of the service; `selecao` tells whether the person has it. */
export interface ItemSelecao extends Opcao {
  selecao?: boolean;
}

/**
 * The chosen codes as the service takes them: "3,7". Of those that it kept before, the ones that the catalogue does not
 * offer stay: nobody could see them, let alone switch them off. The service may give them as a text, a number or a list.
 */
export function codigosSelecionados(itens: ItemSelecao[], guardados: unknown): string {
  const oferecidos = new Set(itens.map(({ codigo }) => String(codigo)));
  const escolhidos = itens.filter(({ selecao }) => selecao).map(({ codigo }) => String(codigo));
  const outros = (String(guardados ?? '').match(/\d+/g) ?? []).filter((codigo) => !oferecidos.has(codigo));
  return [...escolhidos, ...outros].join(',');
}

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
          [checked]="!!item.selecao"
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
