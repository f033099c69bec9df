import { Component, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { OrvInputEmailValidation } from '@core/forms/validacao-inputs';
import { CampoComRotulo, grupoDoCampo, Preenchimento } from './campo';

@Component({
  selector: 'app-email-input',
  imports: [IonInput, OrvInputEmailValidation, ReactiveFormsModule],
  viewProviders: [grupoDoCampo(() => EmailInputComponent)],
  template: `
    @if (label()) {
      <span class="campo-rotulo" [class.bold]="isRequired()">{{ label() }}</span>
    }
    <ion-input
      type="email"
      [attr.aria-label]="label()"
      [autocomplete]="autocomplete()"
      [formControlName]="name()"
      [name]="name()"
      [readonly]="fechado()"
      [orvInputEmailValidation]="ovType"
    />
  `,
})
export class EmailInputComponent extends CampoComRotulo<string> {
  readonly autocomplete = input<Preenchimento>('off');

  protected readonly ovType = 'email';
}
