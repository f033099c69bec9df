import { DestroyRef, ElementRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Observable, Subscription, tap } from 'rxjs';
import { Escritas } from '../requests/escritas';

interface Estado {
  lendo: boolean;
  /** An answer has come, and it was none that failed. */
  respondida?: boolean;
  erro?: unknown;
}

/**
 * What all that is read has in common, be it a record, a list, a page or a search: the latest question wins, and what
 * became of it. Create it as a field of what reads. `reler` asks the same again after the answer to a write was lost,
 * unless the person has marked or, where the answer may fill a form (`comForm`), typed something that would go with it.
 */
export class Leitura {
  /** The person has marked something that is not saved yet, and goes when what was read is replaced. */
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

  /** Why the latest question has no answer; it stays until the next one has. */
  get erro(): unknown {
    return this.estado().erro;
  }

  perguntar<T>(pergunta$: Observable<T>, receber: (resposta: T) => void): void {
    this.pedido?.unsubscribe();
    this.estado.update((estado) => ({ ...estado, lendo: true }));
    // An answer that can't be taken in is a failure too.
    this.pedido = pergunta$.pipe(tap(receber)).subscribe({
      next: () => this.estado.set({ lendo: false, respondida: true }),
      error: (erro: unknown) => this.estado.set({ lendo: false, erro: erro || new Error('Unknown failure') }),
    });
  }

  /** Drops an answer that is still to come, and what became of the former question. */
  esquecer(): void {
    this.pedido?.unsubscribe();
    this.estado.set({ lendo: false });
  }
}

function aVista(elemento: Element, semDigitar: boolean): boolean {
  const pagina = elemento.closest('.ion-page');
  return !!pagina && !pagina.closest('.ion-page-hidden') && !(semDigitar && pagina.querySelector('.ng-dirty'));
}
