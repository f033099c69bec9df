import { ElementRef, inject } from '@angular/core';
import { naTela } from './na-tela';
import { Navegacao } from './navegacao';

/**
 * Goes back from the page in which a component stands: `private readonly fechar = fecharTela();`. `NavController.pop()`
 * closes whatever page is on view: after a slow answer that may be another one. The own page then closes as soon as the
 * person comes back to it. With an address, `fechar(url)`, it goes back to that page, wherever the person came from.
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
      const aoEntrar = () => void (nav.voltou && voltar(url)); // opened anew, it serves again
      nativeElement.closest('.ion-page')?.addEventListener('ionViewWillEnter', aoEntrar, { once: true });
    }
  };
}
