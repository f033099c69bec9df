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
    @if (label()) {
      <span class="campo-rotulo">{{ label() }}</span>
    }
    <ion-select
      #lista
      cancelText="Cancelar"
      okText="Confirmar"
      [attr.aria-label]="titulo()"
      [placeholder]="placeholder()"
      [interfaceOptions]="{ header: titulo() }"
      [value]="valor()"
      (ionChange)="escolher(lista)"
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
export class EscolhaComponent<V extends SelectItemSelecao['id']> {
  readonly label = input('');
  readonly placeholder = input('Selecione');
  readonly itens = input.required<SelectItemSelecao[]>();
  readonly valor = model<V>();

  /** The name for screen readers, and the heading of the options. */
  protected readonly titulo = computed(() => this.label() || this.placeholder());

  /** "Confirmar" without a choice, as before the options are there, empties the list. The value stays then. */
  protected escolher(lista: IonSelect): void {
    lista.value ??= this.valor();
    this.valor.set(lista.value);
  }
}
