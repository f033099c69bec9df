import { Component, computed, input, model } from '@angular/core';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { SelectItemSelecao } from '@core/enums/select-item-selecao';

/**
 * A pick list outside a form, for a choice on which the rest of the screen depends. The options may arrive after the
 * value: `<app-escolha label="Selecione uma Igreja" [itens]="igrejas()" [(valor)]="codIgreja" />`.
 */
@Component({
  selector: 'app-escolha',
  imports: [IonSelect, IonSelectOption],
  template: `
    <span class="campo-rotulo">{{ label() }}</span>
    <ion-select
      cancelText="Cancelar"
      okText="Confirmar"
      [attr.aria-label]="nome() || label()"
      [placeholder]="placeholder()"
      [interfaceOptions]="opcoesDaLista()"
      [value]="valor()"
      (ionChange)="valor.set($event.detail.value)"
    >
      @for (item of itens(); track item.id) {
        <ion-select-option [value]="item.id">{{ item.text }}</ion-select-option>
      }
    </ion-select>
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class EscolhaComponent {
  readonly label = input.required<string>();
  /** The name for screen readers, where `label` does not say enough by itself. */
  readonly nome = input('');
  readonly placeholder = input('Selecione');
  readonly itens = input.required<SelectItemSelecao[]>();
  readonly valor = model<string | number | undefined>();

  protected readonly opcoesDaLista = computed(() => ({ header: this.label() }));
}
