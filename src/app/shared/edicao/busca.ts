import { signal } from '@angular/core';
import { from, lastValueFrom, Observable } from 'rxjs';
import { Leitura } from '@core/search/leitura';
import { listaOuFalha } from '@core/search/respostas';

/**
 * The results of a search field: shows the answer to the latest text only. A failed search leaves them as they are;
 * `<app-situacao [de]="busca">` tells of the rest. The pause between the keys is `app-campo-busca`'s matter.
 *
 * Create it as a field of the component: `new Busca((texto) => this.service.buscarPessoas(texto))`.
 * With `{ perguntaSemTexto: false }` the results go with the text that brought them: another text empties them at once,
 * and an empty one asks nothing.
 */
export class Busca<T> {
  private readonly leitura = new Leitura();
  private readonly achados = signal<T[]>([]);
  private texto = '';

  constructor(
    private readonly perguntar: (texto: string) => Observable<T[] | null>,
    private readonly opcoes = { perguntaSemTexto: true },
  ) {}

  get itens(): T[] {
    return this.achados();
  }

  get carregando(): boolean {
    return this.leitura.lendo && !this.achados().length;
  }

  get falha(): unknown {
    return this.leitura.lendo || this.achados().length ? undefined : this.leitura.erro;
  }

  /** The latest search found nothing. */
  get vazia(): boolean {
    return !this.leitura.lendo && this.leitura.respondida && !this.achados().length;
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
    // A promise: a request that was sent runs to its end, only its late answer is dropped.
    const resposta = lastValueFrom(this.perguntar(this.texto));
    this.leitura.perguntar(from(resposta), (lista) => this.achados.set(listaOuFalha(lista) ?? []));
  }

  reler(): void {
    this.buscar(this.texto);
  }

  /** Empties the results and drops an answer that is still to come. */
  limpar(): void {
    this.leitura.esquecer();
    this.achados.set([]);
  }
}
