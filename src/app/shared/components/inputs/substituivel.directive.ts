import { Directive, ElementRef, inject } from '@angular/core';
import { OrvFormComponent } from '@core/forms/orv-form.component';
import { InputComponent } from './input.component';

/** After a tap on selected text, browsers take the selection away a moment later than they tell of the tap. */
const DEPOIS_DO_TOQUE = 100;

/**
 * For a field that begins with a proposal. What the person has not typed since, or has sent, is selected by a tap, so that
 * what they type next takes its place: `<app-input substituivel name="meses" type="tel" />`. A screen that sends what is in the
 * field, and leaves it there, calls `anotarEnvio().salvo()` of its form.
 */
@Directive({
  selector: 'app-input[substituivel]',
  host: { '(click)': 'aoTocar()' },
})
export class SubstituivelDirective {
  private readonly campo = inject(InputComponent);
  private readonly elemento = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    inject(OrvFormComponent).orvSubmit.subscribe(() => this.selecionar());
  }

  protected aoTocar(): void {
    this.selecionar();
    setTimeout(() => this.selecionar(), DEPOIS_DO_TOQUE);
  }

  /** Only where the person is already: anywhere else this would open the keyboard, or take the focus from a dialog. */
  private selecionar(): void {
    const campo = this.elemento.querySelector<HTMLInputElement>('input:focus');
    if (campo && this.campo.container.control?.get(this.campo.name())?.pristine) {
      campo.setSelectionRange(0, campo.value.length);
    }
  }
}
