import { Component, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { CampoComRotulo, grupoDoCampo } from './campo';

@Component({
  selector: 'app-input',
  imports: [IonInput, ReactiveFormsModule],
  viewProviders: [grupoDoCampo(() => InputComponent)],
  template: `
    @if (label()) {
      <span class="campo-rotulo {{ cssClassLabel() }}" [class.bold]="isRequired()">{{ label() }}</span>
    }
    <ion-input
      [class]="cssClassInput()"
      [class.campo-travado]="disabled()"
      [attr.aria-label]="label() || placeholder()"
      [formControlName]="name()"
      [name]="name()"
      [type]="type()"
      [placeholder]="placeholder()"
      [maxlength]="maxlength()"
      [readonly]="disabled()"
    />
  `,
})
export class InputComponent extends CampoComRotulo {
  readonly type = input<'text' | 'number' | 'password' | 'tel' | 'search' | 'url'>('text');
  readonly placeholder = input('');
  readonly cssClassLabel = input('');
  readonly cssClassInput = input('');
  readonly maxlength = input<string | number | null>(null);
  /** Locks the field, not the control: its value stays part of the form's. */
  readonly disabled = input(false);
}
