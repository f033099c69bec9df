import type { ShareOptions } from '@capacitor/share';

/**
 * The phone's share sheet. Closed without a choice, or in a browser that can't share, it does nothing. An address that is
 * none stays out: Android would refuse to share the rest.
 */
export async function compartilhar({ url = '', ...texto }: ShareOptions): Promise<void> {
  const opcoes = /^https?:/.test(url) ? { ...texto, url } : texto;
  const { Share } = await import('@capacitor/share');
  await Share.share(opcoes).catch(() => undefined);
}

/** An event, a campaign or a broadcast, with the page on which anybody finds it. */
export function compartilharItem(assunto: string, link: string): Promise<void> {
  const vao = ' '.repeat(16);
  const text = [
    `Olá, gostaria de compartilhar este item com você.${' '.repeat(5)}`,
    `${vao}Você pode conferir no App da nossa Igreja ou neste link.`,
    vao + link,
  ].join('\n');
  return compartilhar({ title: assunto, text, url: link });
}
