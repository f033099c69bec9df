const comecados = new WeakSet<Node>();

/**
 * Whoever doesn't see the screen hears where they are: the heading of a page that comes takes the focus. The
 * framework's own way to do so lets no page begin before its last piece is drawn. The first page begins, like every
 * document, at its top.
 */
export function focarTitulo(pagina: HTMLElement): void {
  const titulo = pagina.querySelector<HTMLElement>('h1');
  const outlet = pagina.parentNode ?? pagina;
  if (titulo && comecados.has(outlet) && !pagina.contains(document.activeElement)) {
    titulo.tabIndex = -1;
    titulo.focus({ preventScroll: true });
  }
  comecados.add(outlet);
}
