import { Directive, ElementRef, inject } from '@angular/core';
import { janelaDeCima } from '@app/shared/infra/dialogos/pagina-coberta';
import { SubstituivelDirective } from './substituivel.directive';

/**
 * For a field into which one code after another is read: `<app-input codigos name="codigo" type="number" />`. Scanners type
 * what they read. After a tap on a switch it would go nowhere, so digits come here while no text field has the focus.
 */
@Directive({
  selector: 'app-input[codigos]',
  hostDirectives: [SubstituivelDirective],
  host: { '(document:keydown)': 'aoTeclar($event)' },
})
export class CodigosDirective {
  private readonly elemento = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected aoTeclar({ key, ctrlKey, altKey, metaKey }: KeyboardEvent): void {
    const digito = /^\d$/.test(key) && !ctrlKey && !altKey && !metaKey;
    const escreve = document.activeElement?.matches('input, textarea');
    if (digito && !escreve && !this.elemento.closest('.ion-page-hidden, .menu-content-open') && !janelaDeCima()) {
      const campo = this.elemento.querySelector('input');
      campo?.focus();
      campo?.select(); // what was left there half typed must not become part of the next code
    }
  }
}
