/**
 * Silences a page when another one covers it: it stays alive, and what it plays would still be heard.
 *
 * A swipe back that is let go must not stop the sound: `Navegacao` withholds its `ionViewWillLeave`, but only from listeners
 * that were added after its own. So call this after `Navegacao` was created.
 */
export function calarPaginasCobertas(): void {
  const calar = ({ target }: Event) =>
    (target as Element).querySelectorAll<HTMLMediaElement>('audio, video').forEach((som) => som.pause());
  document.addEventListener('ionViewWillLeave', calar, { capture: true });
}
