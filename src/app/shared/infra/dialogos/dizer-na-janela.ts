import { janelaDeCima } from './pagina-coberta';

/**
 * The screen reader of iPhones leaves out all that lies outside an open window, messages too. This says a message once more, in
 * the window that lies on top. Call it when the message is on view; `fim` is when it goes.
 */
export async function dizerNaJanela(mensagem: HTMLIonToastElement, fim: Promise<unknown>): Promise<void> {
  let janela = janelaDeCima();
  if (!janela || !document.querySelector('.plt-ios')) {
    return;
  }
  // Many windows close with their message. In one that slides away nobody would hear it.
  while (janela?.style.pointerEvents === 'none') {
    await janela.onDidDismiss();
    janela = janelaDeCima();
  }
  const copia = document.createElement('div');
  copia.className = 'so-para-leitores';
  copia.setAttribute('role', 'alert');
  copia.textContent = [mensagem.header, mensagem.message].filter(Boolean).join('. ');
  (janela?.querySelector('[aria-modal]') ?? janela ?? document.body).append(copia);
  await fim;
  copia.remove();
}
