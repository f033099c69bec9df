import { signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { catchError, concatMap, EMPTY, from, lastValueFrom, Observable, Subject, switchMap, timer } from 'rxjs';

/**
 * A search field with its results: asks once the typing pauses, and shows the answer to the latest text only.
 * A failed search leaves the results as they are.
 *
 * Create it as a field of the component: `new Busca((texto) => this.service.buscarPessoas(texto))`.
 */
export class Busca<T> {
  private readonly textos = new Subject<string | undefined>();
  private readonly achados = signal<T[]>([]);
  private readonly respondida = signal(false);

  constructor(perguntar: (texto: string) => Observable<T[] | null>, pausa = 350) {
    this.textos
      .pipe(
        switchMap((texto) =>
          texto === undefined
            ? EMPTY
            : timer(pausa).pipe(
                // A promise: a request that was sent runs to its end, only its late answer is dropped.
                concatMap(() => from(lastValueFrom(perguntar(texto)))),
                catchError(() => EMPTY),
              ),
        ),
        takeUntilDestroyed(),
      )
      .subscribe((lista) => {
        this.achados.set(lista ?? []);
        this.respondida.set(true);
      });
  }

  get itens(): T[] {
    return this.achados();
  }

  /** The latest search found nothing. */
  get vazia(): boolean {
    return this.respondida() && !this.achados().length;
  }

  buscar(texto: string | null | undefined): void {
    this.textos.next(texto ?? '');
  }

  /** Empties the results and drops an answer that is still to come. */
  limpar(): void {
    this.textos.next(undefined);
    this.achados.set([]);
    this.respondida.set(false);
  }
}
