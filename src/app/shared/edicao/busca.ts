import { signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { catchError, EMPTY, from, lastValueFrom, map, Observable, of, Subject, switchMap } from 'rxjs';
import { listaOuFalha } from '@core/search/orv-search.component';

/**
 * The results of a search field: shows the answer to the latest text only. A failed search leaves them as they are;
 * `<app-situacao [de]="busca">` tells of the rest. The pause between the keys is `app-campo-busca`'s matter.
 *
 * Create it as a field of the component: `new Busca((texto) => this.service.buscarPessoas(texto))`.
 * With `{ perguntaSemTexto: false }` the results go with the text that brought them: another text empties them at once,
 * and an empty one asks nothing.
 */
export class Busca<T> {
  private readonly textos = new Subject<string | undefined>();
  private readonly achados = signal<T[]>([]);
  private readonly estado = signal<{ lendo?: boolean; respondida?: boolean; erro?: unknown }>({});
  private texto = '';

  constructor(
    perguntar: (texto: string) => Observable<T[] | null>,
    private readonly opcoes = { perguntaSemTexto: true },
  ) {
    this.textos
      .pipe(
        switchMap((texto) =>
          texto === undefined
            ? EMPTY
            : // A promise: a request that was sent runs to its end, only its late answer is dropped.
              from(lastValueFrom(perguntar(texto))).pipe(
                map((resposta) => ({ lista: listaOuFalha(resposta) ?? [], erro: undefined })),
                catchError((erro: unknown) => of({ lista: undefined, erro })),
              ),
        ),
        takeUntilDestroyed(),
      )
      .subscribe(({ lista, erro }) => {
        this.achados.update((anteriores) => lista ?? anteriores);
        this.estado.set({ respondida: !!lista, erro });
      });
  }

  get itens(): T[] {
    return this.achados();
  }

  get carregando(): boolean {
    return !!this.estado().lendo && !this.achados().length;
  }

  get falha(): unknown {
    return this.achados().length ? undefined : this.estado().erro;
  }

  /** The latest search found nothing. */
  get vazia(): boolean {
    return !!this.estado().respondida && !this.achados().length;
  }

  buscar(texto: string | null | undefined): void {
    const soComTexto = !this.opcoes.perguntaSemTexto;
    if (soComTexto && texto !== this.texto) {
      this.limpar();
    }
    this.texto = texto ?? '';
    if (soComTexto && !texto) {
      return;
    }
    this.estado.set({ lendo: true });
    this.textos.next(this.texto);
  }

  reler(): void {
    this.buscar(this.texto);
  }

  /** Empties the results and drops an answer that is still to come. */
  limpar(): void {
    this.textos.next(undefined);
    this.achados.set([]);
    this.estado.set({});
  }
}
