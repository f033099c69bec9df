import { afterNextRender, DestroyRef, Directive, ElementRef, inject } from '@angular/core';
import { LinksExternos } from './links-externos';

/** Documents shown in a frame, as far as they can be read: those of another origin keep their own links. */
@Directive({ selector: 'iframe', host: { '(load)': 'ligar()' } })
export class ExternalLinkIFrameDirective {
  private readonly quadro = inject<ElementRef<HTMLIFrameElement>>(ElementRef).nativeElement;
  private readonly links = inject(LinksExternos);
  /** A screen that writes the document itself starts it anew, and that drops the listener. */
  private readonly reescrita = new MutationObserver(() => this.ouvir());

  constructor() {
    afterNextRender(() => this.ligar());
    inject(DestroyRef).onDestroy(() => {
      this.reescrita.disconnect();
      this.quadro.contentDocument?.removeEventListener('click', this.links.aoClicar);
    });
  }

  protected ligar(): void {
    this.reescrita.disconnect();
    if (this.quadro.contentDocument) {
      this.reescrita.observe(this.quadro.contentDocument, { childList: true });
      this.ouvir();
    }
  }

  private ouvir(): void {
    this.quadro.contentDocument?.addEventListener('click', this.links.aoClicar);
  }
}
