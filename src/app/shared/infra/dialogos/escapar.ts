const ENTIDADES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };

/** The message of an overlay is read as HTML, its title and buttons are not: every message goes through here. */
export const escapar = (texto: string): string => texto.replace(/[&<>"']/g, (letra) => ENTIDADES[letra]);

/** A text with parts in bold: `['Remover ', { negrito: nome }, '?']`. */
export type Mensagem = string | (string | { negrito: string })[];

export function emHtml(mensagem: Mensagem): string {
  return [mensagem]
    .flat()
    .map((parte) => (typeof parte === 'string' ? escapar(parte) : `<strong>${escapar(parte.negrito)}</strong>`))
    .join('');
}
