import { Directive, ElementRef, inject } from '@angular/core';
import { OrvFormComponent } from '@core/forms/orv-form.component';

/**
 * For a field into which one code after another is typed. What was sent stays in it, but selected, so that the next
 * code takes its place: `<app-input codigoAposCodigo name="codigo" type="number" />`.
 */
@Directive({
  selector: 'app-input[codigoAposCodigo]',
  host: { '(input)': 'enviado = false', '(focusin)': 'aoEntrar()' },
})
export class CodigoAposCodigoDirective {
  protected enviado = false;
  private readonly elemento = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    inject(OrvFormComponent).orvSubmit.subscribe(() => {
      this.enviado = true;
      this.selecionar();
    });
  }

  /** The tap that leads into the field puts the cursor where it falls, so the text is selected after it. */
  protected aoEntrar(): void {
    this.elemento.addEventListener('click', () => this.selecionar(), { once: true });
  }

  /** Only where the person is already: anywhere else this would open the keyboard, or take the focus from a dialog. */
  private selecionar(): void {
    const campo = this.elemento.querySelector('input');
    if (this.enviado && campo?.matches(':focus')) {
      campo.setSelectionRange(0, campo.value.length);
    }
  }
}
