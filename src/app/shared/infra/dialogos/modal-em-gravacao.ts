import { ElementRef, inject } from '@angular/core';

/** The writes of one modal. */
interface EmGravacao {
  quantas: number;
  /** When the latest one began. */
  desde: number;
  /** What the modal gave last: by the time of the answer it may have gone. */
  resultado?: unknown;
  aoTerminar: (() => void)[];
}

/** Some modals have no other way out: whoever waits for a dead connection gets away after this. */
const PACIENCIA = 10_000;

const modais = new WeakMap<Element, EmGravacao>();

/**
 * For `Gravacao`: call it when a write begins, and the function that comes back when it ends. Until then a tap beside
 * the modal in which the component stands, or the back key, leaves it open: the list behind waits for its result.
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

export function estaGravando(modal: Element): boolean {
  const gravacao = modais.get(modal);
  return !!gravacao?.quantas && Date.now() - gravacao.desde < PACIENCIA;
}

export function guardarResultado(modal: Element, resultado: unknown): void {
  const gravacao = modais.get(modal);
  if (gravacao) {
    gravacao.resultado = resultado;
  }
}

/** A modal may be closed in the middle of its write, which goes on: what it gives then counts, and is waited for. */
export async function ultimoResultado(modal: Element): Promise<unknown> {
  const gravacao = modais.get(modal);
  if (gravacao?.quantas) {
    await new Promise<void>((terminou) => gravacao.aoTerminar.push(terminou));
  }
  return gravacao?.resultado;
}
