import { Directive, forwardRef, input, Provider, Type } from '@angular/core';
import { ControlContainer } from '@angular/forms';
import { getControlContainer, OrvBaseInput } from '@core/forms/orv-base-input';

/** Lets the field inside an input's own view join the form around the input. */
export const grupoDoCampo = (componente: () => Type<OrvBaseInput>): Provider => ({
  provide: ControlContainer,
  useFactory: getControlContainer,
  deps: [forwardRef(componente)],
});

/** What the shared inputs have in common: a label above the field, by which the form's error summary names it. */
@Directive()
export abstract class CampoComRotulo<V = unknown> extends OrvBaseInput<V> {
  readonly label = input('');

  override validationSummaryPropertyName = () => this.label() || this.formControlName;
}
