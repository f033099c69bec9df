/** A text with parts in bold: `['Remover ', { negrito: nome }, '?']`. */
export type Mensagem = string | (string | { negrito: string })[];

/** Dialogs show HTML tags as plain text, so the bold parts are given as elements. */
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
