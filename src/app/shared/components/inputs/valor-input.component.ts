import { Component, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { OrvInputNumeroValidation } from '@core/forms/validacao-inputs';
import { MascaraValor, OrvValorInputService } from '@core/masks/valor';
import { grupoDoCampo } from './campo';
import { MaskedInputBaseComponent } from './masked-input-base.component';

/** An amount of money; the control holds its text, which `convertToNumberCurrency` reads. */
@Component({
  selector: 'app-valor-input',
  imports: [IonInput, OrvInputNumeroValidation, ReactiveFormsModule],
  viewProviders: [grupoDoCampo(() => ValorInputComponent)],
  template: `
    @if (label()) {
      <span class="campo-rotulo" [class.bold]="isRequired()">{{ label() }}</span>
    }
    <ion-input
      #maskedInput
      type="text"
      inputmode="decimal"
      orvInputNumeroValidation
      [attr.aria-label]="label() || 'Valor'"
      [formControlName]="name()"
      [name]="name()"
      [readonly]="fechado()"
      [placeholder]="ovPlaceHolder"
    />
  `,
})
export class ValorInputComponent extends MaskedInputBaseComponent {
  readonly ovPorcentagem = input(false);
  readonly numeroCasaDecimal = input(2);
  readonly requerCasaDecimal = input(false);
  readonly numeroNegativo = input(false);

  protected readonly ovPlaceHolder = 'R$ 0,00';
  private readonly mascaras = inject(OrvValorInputService);

  protected configureDefaultMask() {
    return this.mascaras.getMask({
      ehPorcentagem: this.ovPorcentagem(),
      ovPlaceHolder: this.ovPlaceHolder,
      exibirAntesValor: 'R$ ',
      exibirAposValor: '',
      numeroCasaDecimal: this.numeroCasaDecimal(),
      numeroNegativo: this.numeroNegativo(),
      requerCasaDecimal: this.requerCasaDecimal(),
    });
  }

  /** Ignores `mask`: amounts can be read back only from the text of this input's own mask. */
  protected override escolherMascara() {
    return this.configureDefaultMask();
  }

  protected override mascarar(valor: string | number | null | undefined): void {
    this.mascaras.fixValue(this.mascara as MascaraValor, valor, (texto) => this.escrever(texto));
  }
}
