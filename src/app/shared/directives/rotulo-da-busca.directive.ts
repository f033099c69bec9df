import { Directive, effect, ElementRef, inject, input } from '@angular/core';

/** The framework names the field of every search bar "search text"; its placeholder tells what is searched for. */
@Directive({ selector: 'ion-searchbar[placeholder]' })
export class RotuloDaBuscaDirective {
  readonly placeholder = input.required<string | undefined>();

  constructor() {
    const barra = inject<ElementRef<HTMLIonSearchbarElement>>(ElementRef).nativeElement;
    effect(async () => {
      const rotulo = this.placeholder() ?? '';
      const campo = await barra.getInputElement();
      campo.setAttribute('aria-label', rotulo);
    });
  }
}
