import { afterNextRender, DestroyRef, Directive, ElementRef, inject } from '@angular/core';
import { LinksExternos } from './links-externos';

const ESPERA = 250;

/** Documents shown in a frame, as far as they can be read: those of another origin keep their own links. */
@Directive({ selector: 'iframe', host: { '(load)': 'ligar()' } })
export class ExternalLinkIFrameDirective {
  private readonly quadro = inject<ElementRef<HTMLIFrameElement>>(ElementRef).nativeElement;
  private readonly links = inject(LinksExternos);
  private espera?: ReturnType<typeof setTimeout>;

  constructor() {
    afterNextRender(() => this.ligar());
    inject(DestroyRef).onDestroy(() => {
      clearTimeout(this.espera);
      this.quadro.contentDocument?.removeEventListener('click', this.links.aoClicar);
    });
  }

  protected ligar(): void {
    clearTimeout(this.espera);
    const documento = this.quadro.contentDocument;
    documento?.addEventListener('click', this.links.aoClicar);
    // A screen that writes the document itself starts it anew, and that drops the listener.
    if (documento && !documento.body?.hasChildNodes()) {
      this.espera = setTimeout(() => this.ligar(), ESPERA);
    }
  }
}
