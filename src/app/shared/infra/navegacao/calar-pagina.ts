/**
 * Silences a page when another one covers it: it stays alive, and what it plays would still be heard. Call it once `Navegacao`
 * exists, which tells of a swipe back only when that has led to the other page.
 */
export function calarPaginasCobertas(): void {
  const calar = ({ target }: Event) =>
    (target as Element).querySelectorAll<HTMLMediaElement>('audio, video').forEach((som) => som.pause());
  document.addEventListener('ionViewWillLeave', calar, { capture: true });
}
