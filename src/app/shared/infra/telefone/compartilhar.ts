import type { ShareOptions } from '@capacitor/share';

/**
 * Opens the phone's share sheet; in a browser that can't share, nothing happens. A `url` that is no web address is left
 * out, because Android would refuse to share the rest with it.
 */
export async function compartilhar({ url = '', ...texto }: ShareOptions): Promise<void> {
  const opcoes = /^https?:/.test(url) ? { ...texto, url } : texto;
  const { Share } = await import('@capacitor/share');
  await Share.share(opcoes).catch(() => undefined);
}

/** Shares an event, a campaign or a broadcast by the address of its public page. */
export function compartilharItem(assunto: string, link: string): Promise<void> {
  const vao = ' '.repeat(16);
  const text = [
    `Olá, gostaria de compartilhar este item com você.${' '.repeat(5)}`,
    `${vao}Você pode conferir no App da nossa Igreja ou neste link.`,
    vao + link,
  ].join('\n');
  return compartilhar({ title: assunto, text, url: link });
}
