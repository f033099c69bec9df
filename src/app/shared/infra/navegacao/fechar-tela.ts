import { ElementRef, inject } from '@angular/core';
import { naTela } from './na-tela';
import { Navegacao } from './navegacao';

/**
 * Closes the page in which a component stands: `private readonly fechar = fecharTela();`. `NavController.pop()` would
 * close whatever page is on view, which may be another one after a slow answer: this one then closes as soon as the
 * person comes back to it. `fechar(url)` goes back to that address instead of to the page before.
 */
export function fecharTela(): (url?: string) => Promise<void> {
  const nav = inject(Navegacao);
  const aVista = naTela();
  const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);

  const voltar = async (url?: string) => {
    if (url) {
      await nav.navigateBack(url);
    } else if (!(await nav.pop())) {
      await nav.navigateRoot('/home', { replaceUrl: true });
    }
  };
  return async (url) => {
    if (aVista()) {
      await voltar(url);
    } else {
      const aoEntrar = () => void (nav.voltou && voltar(url)); // a page that was opened again, not gone back to, stays
      nativeElement.closest('.ion-page')?.addEventListener('ionViewWillEnter', aoEntrar, { once: true });
    }
  };
}
