import { ElementRef, inject } from '@angular/core';

/** The writes of one modal. */
interface EmGravacao {
  quantas: number;
  /** When the latest one began. */
  desde: number;
  /** What the modal last gave to its `fechar`, kept because the person may have closed it before the answer. */
  resultado?: unknown;
  aoTerminar: (() => void)[];
}

/** After this time a modal can be closed although it still writes: a dead connection must not lock the person in. */
const PACIENCIA = 10_000;

const modais = new WeakMap<Element, EmGravacao>();

/**
 * Keeps the modal in which a component stands open while it writes: a tap beside it or the back key does not close it,
 * because the list behind waits for its result. `Gravacao` calls the returned function when a write begins, and the one
 * that this gives when the write ends.
 */
export function segurarModal(): () => () => void {
  const elemento = inject<ElementRef<HTMLElement>>(ElementRef, { optional: true })?.nativeElement;
  return () => {
    const modal = elemento?.closest?.('ion-modal');
    if (!modal) {
      return () => undefined;
    }
    const gravacao = modais.get(modal) ?? { quantas: 0, desde: 0, aoTerminar: [] };
    modais.set(modal, gravacao);
    gravacao.quantas++;
    gravacao.desde = Date.now();
    return () => {
      if (--gravacao.quantas === 0) {
        gravacao.aoTerminar.splice(0).forEach((avisar) => avisar());
      }
    };
  };
}

/** What a modal writes: nothing, something that is expected to end soon, or something that takes too long. */
export function emGravacao(modal: Element): 'nada' | 'breve' | 'demorada' {
  const gravacao = modais.get(modal);
  if (!gravacao?.quantas) {
    return 'nada';
  }
  return Date.now() - gravacao.desde < PACIENCIA ? 'breve' : 'demorada';
}

export function guardarResultado(modal: Element, resultado: unknown): void {
  const gravacao = modais.get(modal);
  if (gravacao) {
    gravacao.resultado = resultado;
  }
}

/** The last result of a closed modal. If it was closed in the middle of a write, this waits until that has ended. */
export async function ultimoResultado(modal: Element): Promise<unknown> {
  const gravacao = modais.get(modal);
  if (gravacao?.quantas) {
    await new Promise<void>((terminou) => gravacao.aoTerminar.push(terminou));
  }
  return gravacao?.resultado;
}
