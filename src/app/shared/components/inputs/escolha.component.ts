import { Component, computed, input, model } from '@angular/core';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { SelectItemSelecao } from '@core/enums/select-item-selecao';

/**
 * One of several, outside a form: what a screen shows follows it. Codes are told apart by value, so the list may come
 * late: `<app-escolha label="Selecione uma Igreja" [itens]="igrejas()" [(valor)]="codIgreja" />`.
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
  /** For those who don't see beside what it stands. */
  readonly nome = input('');
  readonly placeholder = input('Selecione');
  readonly itens = input.required<SelectItemSelecao[]>();
  readonly valor = model<string | number | undefined>();

  protected readonly opcoesDaLista = computed(() => ({ header: this.label() }));
}
