import { DestroyRef, ElementRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Observable, Subscription, tap } from 'rxjs';
import { Escritas } from '../requests/escritas';

interface Estado {
  lendo: boolean;
  /** The last question that ended was answered, and did not fail. */
  respondida?: boolean;
  erro?: unknown;
}

/**
 * Asks the service for a record, a list or a search, one question at a time: a new one drops the answer to the former.
 * Create it as a field of the class that reads.
 *
 * `reler` asks the same again after the answer to a write was lost. It is not called while the person has unsaved marks
 * (`marcada`) or, with `comForm`, typed text on the page: the new answer would wipe them.
 */
export class Leitura {
  /** True while the person has marked something that is not saved yet: a new answer would wipe it. */
  marcada = false;

  private readonly estado = signal<Estado>({ lendo: false });
  private pedido?: Subscription;

  constructor(reler?: () => void, comForm = true) {
    inject(DestroyRef).onDestroy(() => this.pedido?.unsubscribe());
    const elemento = inject<ElementRef<Element>>(ElementRef, { optional: true })?.nativeElement;
    if (reler && elemento) {
      const relerSeParada = () => this.respondida && !this.marcada && aVista(elemento, comForm) && reler();
      inject(Escritas).respostaPerdida.pipe(takeUntilDestroyed()).subscribe(relerSeParada);
    }
  }

  get lendo(): boolean {
    return this.estado().lendo;
  }

  get respondida(): boolean {
    return !!this.estado().respondida;
  }

  /** Why the last question failed; it stays until the next one has ended. */
  get erro(): unknown {
    return this.estado().erro;
  }

  perguntar<T>(pergunta$: Observable<T>, receber: (resposta: T) => void): void {
    this.pedido?.unsubscribe();
    this.estado.update((estado) => ({ ...estado, lendo: true }));
    // An error in `receber` counts as a failure of the question too.
    this.pedido = pergunta$.pipe(tap(receber)).subscribe({
      next: () => this.estado.set({ lendo: false, respondida: true }),
      error: (erro: unknown) => this.estado.set({ lendo: false, erro: erro || new Error('Unknown failure') }),
    });
  }

  /** Drops an answer that is still to come, and forgets whether the former question was answered or failed. */
  esquecer(): void {
    this.pedido?.unsubscribe();
    this.estado.set({ lendo: false });
  }
}

function aVista(elemento: Element, semDigitar: boolean): boolean {
  const pagina = elemento.closest('.ion-page');
  return !!pagina && !pagina.closest('.ion-page-hidden') && !(semDigitar && pagina.querySelector('.ng-dirty'));
}
