import { ElementRef, inject } from '@angular/core';

const gravacoes = new WeakMap<Element, number>();

/**
 * For `Gravacao`: call it when a write begins, and the function that comes back when it ends. Until then a tap beside
 * the modal in which the component stands, or the back key, leaves it open: the list behind waits for its result.
 */
export function segurarModal(): () => () => void {
  const elemento = inject<ElementRef<HTMLElement>>(ElementRef, { optional: true })?.nativeElement;
  return () => {
    const modal = elemento?.closest?.('ion-modal');
    const somar = (n: number) => modal && gravacoes.set(modal, (gravacoes.get(modal) ?? 0) + n);
    somar(1);
    return () => void somar(-1);
  };
}

export const estaGravando = (modal: Element): boolean => !!gravacoes.get(modal);
