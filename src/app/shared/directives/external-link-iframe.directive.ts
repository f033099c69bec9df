import { afterNextRender, DestroyRef, Directive, ElementRef, inject } from '@angular/core';
import { LinksExternos } from './links-externos';

/** Opens the links of a framed document outside the application. The browser allows this for the same origin only. */
@Directive({ selector: 'iframe', host: { '(load)': 'ligar()' } })
export class ExternalLinkIFrameDirective {
  private readonly quadro = inject<ElementRef<HTMLIFrameElement>>(ElementRef).nativeElement;
  private readonly links = inject(LinksExternos);
  /** A screen may write the document of the frame itself: that removes the listener, so it is added again. */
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
