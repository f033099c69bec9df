import { afterRenderEffect, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/common';

/** Gives the modal in which a component stands a name for screen readers. */
export function nomeDoModal(nome: () => string): void {
  const modal = inject(IonModalToken, { optional: true }); // the user menu is also a page
  afterRenderEffect(() => modal?.shadowRoot?.querySelector('[role="dialog"]')?.setAttribute('aria-label', nome()));
}
