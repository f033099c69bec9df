import { afterNextRender, Directive, ElementRef, inject } from '@angular/core';
import { LinksExternos } from './links-externos';

/**
 * For HTML written by the church's staff: it can't grow out of its place on the screen, its links open outside the
 * application, and its players stop when the page is left.
 */
@Directive({ selector: '[innerHTML]', host: { class: 'html-da-igreja', '(click)': 'links.aoClicar($event)' } })
export class ExternalLinkInnerHTMLDirective {
  protected readonly links = inject(LinksExternos);

  constructor() {
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    const parar = () =>
      nativeElement.querySelectorAll('iframe').forEach((quadro) => quadro.replaceWith(quadro.cloneNode()));
    afterNextRender(() => nativeElement.closest('.ion-page')?.addEventListener('ionViewWillLeave', parar));
  }
}
