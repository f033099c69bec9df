import { afterRenderEffect, ElementRef, inject } from '@angular/core';

/** Names the modal in which a component stands, for those who don't see its header. */
export function nomeDoModal(nome: () => string): void {
  const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
  afterRenderEffect(() => {
    const dialogo = nativeElement.closest('ion-modal')?.shadowRoot?.querySelector('[role="dialog"]');
    dialogo?.setAttribute('aria-label', nome());
  });
}
