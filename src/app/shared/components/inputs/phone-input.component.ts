import { Component, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { OrvInputTelefoneValidation } from '@core/forms/validacao-inputs';
import { OrvPhoneService } from '@core/masks/documentos';
import { grupoDoCampo, Preenchimento } from './campo';
import { MaskedInputBaseComponent } from './masked-input-base.component';

@Component({
  selector: 'app-phone-input',
  imports: [IonInput, OrvInputTelefoneValidation, ReactiveFormsModule],
  viewProviders: [grupoDoCampo(() => PhoneInputComponent)],
  template: `
    @if (label()) {
      <span class="campo-rotulo" [class.bold]="isRequired()">{{ label() }}</span>
    }
    <ion-input
      #maskedInput
      type="tel"
      [attr.aria-label]="label()"
      [autocomplete]="autocomplete()"
      [formControlName]="name()"
      [name]="name()"
      [readonly]="fechado()"
      [orvInputTelefoneValidation]="ovType()"
    />
  `,
})
export class PhoneInputComponent extends MaskedInputBaseComponent {
  readonly ovType = input('telefonegenerico');
  readonly autocomplete = input<Preenchimento>('off');

  private readonly mascaras = inject(OrvPhoneService);

  protected configureDefaultMask() {
    return this.ovType() === 'telefonegenerico' ? this.mascaras.getMask : this.mascaras.telefoneMask();
  }
}
