const comecados = new WeakSet<Node>();

/**
 * Moves the focus to the heading of a new page, so that a screen reader says where the person is. Ionic has an option for
 * this, but with it no page appears before its last piece is drawn. The first page is left out: it is read from its top,
 * like every document.
 */
export function focarTitulo(pagina: HTMLElement): void {
  const titulo = pagina.querySelector<HTMLElement>('h1');
  const outlet = pagina.parentNode ?? pagina;
  if (titulo && comecados.has(outlet) && !pagina.contains(document.activeElement)) {
    const focar = () => titulo.focus({ preventScroll: true });
    titulo.tabIndex = -1;
    // A modal that opened the page keeps the focus until it has gone, which is just after this event.
    const modal = document.querySelector('ion-modal:not(.overlay-hidden)');
    modal?.addEventListener('ionModalDidDismiss', () => setTimeout(focar), { once: true });
    focar();
  }
  comecados.add(outlet);
}
