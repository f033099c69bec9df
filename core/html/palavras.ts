import { limparHtml } from './limpar-html';

const BLOCOS = 'address, blockquote, br, dd, div, dt, h1, h2, h3, h4, h5, h6, hr, li, p, pre, td, th';

/** The words of an HTML text, each paragraph on a line of its own. */
export function palavrasDe(html: string | null | undefined): string {
  const { body } = new DOMParser().parseFromString(limparHtml(html).replace(/\s+/g, ' '), 'text/html');
  body.querySelectorAll<HTMLElement>('[style]').forEach((parte) => parte.style.display === 'none' && parte.remove());
  body.querySelectorAll('audio, video').forEach((som) => som.remove()); // they hold a text for browsers without sound
  body.querySelectorAll(BLOCOS).forEach((bloco) => {
    bloco.before('\n');
    bloco.after('\n');
  });
  return (body.textContent ?? '').replace(/\s*\n\s*/g, '\n').trim();
}
