import { Component, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { OrvInputCpfCnpjValidation } from '@core/forms/validacao-inputs';
import { OrvCpfCnpjService } from '@core/masks/documentos';
import { grupoDoCampo } from './campo';
import { MaskedInputBaseComponent } from './masked-input-base.component';

@Component({
  selector: 'app-cpf-cnpj-input',
  imports: [IonInput, OrvInputCpfCnpjValidation, ReactiveFormsModule],
  viewProviders: [grupoDoCampo(() => CpfCnpjInputComponent)],
  template: `
    @if (label()) {
      <span class="campo-rotulo" [class.bold]="isRequired()">{{ label() }}</span>
    }
    <ion-input
      #maskedInput
      type="tel"
      [attr.aria-label]="label()"
      [formControlName]="name()"
      [name]="name()"
      [readonly]="fechado()"
      [orvInputCpfCnpjValidation]="ovType()"
    />
  `,
})
export class CpfCnpjInputComponent extends MaskedInputBaseComponent {
  /** "cpfcnpj" takes both documents, anything else a CPF only. */
  readonly ovType = input('cpfcnpj');

  private readonly mascaras = inject(OrvCpfCnpjService);

  protected configureDefaultMask() {
    return this.ovType() === 'cpfcnpj' ? this.mascaras.getMask : this.mascaras.cpfMask();
  }
}
