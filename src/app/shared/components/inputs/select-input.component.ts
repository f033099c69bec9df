import { booleanAttribute, Component, computed, effect, input, output, signal, untracked } from '@angular/core';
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
      (ionChange)="escolher($event.detail.value)"
      (ionCancel)="botaoCancelar.emit()"
    >
      @if (showEmptyOption()) {
        <ion-select-option [value]="emptyOptionValue()">{{ emptyOptionLabel() }}</ion-select-option>
      }
      @if (respostaAntiga(); as resposta) {
        <ion-select-option [value]="resposta">{{ resposta }}</ion-select-option>
      }
      @for (item of itens(); track item.id) {
        <ion-select-option [value]="item.id">{{ item.text }}</ion-select-option>
      }
    </ion-select>
  `,
})
export class SelectInputComponent extends CampoComRotulo {
  readonly placeholder = input('');
  /** For a choice of what the screen shows, such as a day: nobody has to save it. */
  readonly soMostra = input(false, { transform: booleanAttribute });
  readonly itens = input<SelectItemSelecao[]>();
  /** Keeps a stored value that is none of the options, as questionnaires need it. */
  readonly manterValor = input(false, { transform: booleanAttribute });
  readonly showEmptyOption = input(false);
  readonly emptyOptionLabel = input('NÃO INFORMADO');
  readonly emptyOptionValue = input<string | number>(0);
  readonly botaoOk = output<unknown>();
  readonly botaoCancelar = output<void>();

  protected readonly iguais = iguais;
  protected readonly opcoesDaLista = computed(() => ({ header: this.label() || this.placeholder() }));
  /** The text of a stored answer that is offered no more. */
  protected readonly respostaAntiga = signal<string | number | undefined>(undefined);
  private teveOpcoes = false;

  constructor() {
    super();
    effect(() => {
      this.teveOpcoes ||= !!this.itens()?.length;
      if (!untracked(() => this.valorFalta())) {
        return;
      }
      if (!this.manterValor()) {
        setTimeout(() => this.valorFalta() && (this.formValue = null));
      } else if (typeof this.formValue === 'string' || typeof this.formValue === 'number') {
        this.respostaAntiga.set(this.formValue);
      }
    });
  }

  /** "Confirmar" without a choice gives undefined, which JSON leaves out; with null the service gets an empty field. */
  protected escolher(valor: unknown): void {
    if (valor === undefined) {
      this.formValue = null;
    }
    if (this.soMostra()) {
      this.controle.markAsPristine();
    }
    this.botaoOk.emit(valor);
  }

  /** Whether the value is none of the options. Until there have been some, nobody can tell. */
  private valorFalta(): boolean {
    const itens = this.teveOpcoes && this.itens();
    return !!itens && !!this.formValue && !itens.some(({ id }) => iguais(id, this.formValue));
  }
}
