import { Component, computed, effect, input, output, untracked } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { SelectItemSelecao } from '@core/enums/select-item-selecao';
import { CampoComRotulo, grupoDoCampo } from './campo';

/** A code is the same whether the service wrote it as a number or as a text. */
const iguais = (a: unknown, b: unknown) => a === b || (a != null && b != null && String(a) === String(b));

@Component({
  selector: 'app-select-input',
  imports: [IonSelect, IonSelectOption, ReactiveFormsModule],
  viewProviders: [grupoDoCampo(() => SelectInputComponent)],
  template: `
    @if (label()) {
      <span class="campo-rotulo" [class.bold]="isRequired()">{{ label() }}</span>
    }
    <ion-select
      cancelText="Cancelar"
      okText="Confirmar"
      [attr.aria-label]="label() || placeholder()"
      [formControlName]="name()"
      [name]="name()"
      [placeholder]="placeholder()"
      [compareWith]="iguais"
      [interfaceOptions]="opcoesDaLista()"
      (ionChange)="botaoOk.emit($event.detail.value)"
      (ionCancel)="botaoCancelar.emit()"
    >
      @if (showEmptyOption()) {
        <ion-select-option [value]="emptyOptionValue()">{{ emptyOptionLabel() }}</ion-select-option>
      }
      @for (item of itens(); track item.id) {
        <ion-select-option [value]="item.id">{{ item.text }}</ion-select-option>
      }
    </ion-select>
  `,
})
export class SelectInputComponent extends CampoComRotulo {
  readonly placeholder = input('');
  /** Leave it undefined until the answer is there: a list that lacks the saved value empties it. */
  readonly itens = input<SelectItemSelecao[]>();
  readonly showEmptyOption = input(false);
  readonly emptyOptionLabel = input('NÃO INFORMADO');
  readonly emptyOptionValue = input<string | number>(0);
  readonly botaoOk = output<unknown>();
  readonly botaoCancelar = output<void>();

  protected readonly iguais = iguais;
  protected readonly opcoesDaLista = computed(() => ({ header: this.label() || this.placeholder() }));

  constructor() {
    super();
    effect(() => {
      const itens = this.itens();
      const falta = () => !!itens && !!this.formValue && !itens.some(({ id }) => iguais(id, this.formValue));
      if (untracked(falta)) {
        setTimeout(() => falta() && (this.formValue = null));
      }
    });
  }
}
