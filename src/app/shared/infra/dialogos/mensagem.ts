/** A text with parts in bold: `['Remover ', { negrito: nome }, '?']`. */
export type Mensagem = string | (string | { negrito: string })[];

/** Overlays read every text as text: the parts in bold are put in as elements. */
export function emElementos(mensagem: Mensagem): (string | HTMLElement)[] {
  return [mensagem].flat().map((parte) => {
    if (typeof parte === 'string') {
      return parte;
    }
    const forte = document.createElement('strong');
    forte.textContent = parte.negrito;
    return forte;
  });
}
