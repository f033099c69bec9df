import { afterRenderEffect, ElementRef, inject } from '@angular/core';

/** Gives the modal in which a component stands a name for screen readers. */
export function nomeDoModal(nome: () => string): void {
  const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
  afterRenderEffect(() => {
    const dialogo = nativeElement.closest('ion-modal')?.shadowRoot?.querySelector('[role="dialog"]');
    dialogo?.setAttribute('aria-label', nome());
  });
}
