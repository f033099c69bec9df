import { inject, signal } from '@angular/core';
import { defer, Observable } from 'rxjs';
import { Escritas } from '@core/requests/escritas';
import { Leitura } from '@core/search/leitura';
import { recusaFalha } from '@app/shared/infra/requisicoes/requisicoes';

/**
 * Reads what a screen shows. The template draws `valor`, and `<app-situacao [de]="leitura">` tells when it is loading,
 * empty or failed. Only the latest question counts, and a failed read keeps what the same question brought before.
 *
 * Create it as a field of the component: `new LeituraDaTela((codigo: number) => this.service.obterEvento(codigo))`.
 */
export class LeituraDaTela<T, Pergunta extends unknown[] = []> {
  private readonly leitura = new Leitura(() => this.reler());
  private readonly escritas = inject(Escritas);
  private readonly lido = signal<T | undefined>(undefined);
  private pergunta?: Pergunta;

  constructor(private readonly perguntar: (...pergunta: Pergunta) => Observable<T | null>) {}

  get valor(): T | undefined {
    return this.lido();
  }

  /** True during every read, even without a loading sign: its answer will replace what a person marks meanwhile. */
  get lendo(): boolean {
    return this.leitura.lendo;
  }

  /** False while what is on view is only refreshed: that needs no loading sign. */
  get carregando(): boolean {
    return this.lendo && (this.semConteudo || !!this.leitura.erro);
  }

  get falha(): unknown {
    return this.lendo ? undefined : this.leitura.erro;
  }

  get respondida(): boolean {
    return !this.lendo && this.leitura.respondida;
  }

  get vazia(): boolean {
    return this.respondida && this.semConteudo;
  }

  /** Pass all that the question depends on: when an argument has changed, the former answer is removed at once. */
  ler(...pergunta: Pergunta): void {
    if (JSON.stringify(pergunta) !== JSON.stringify(this.pergunta)) {
      this.lido.set(undefined);
      this.leitura.esquecer();
    }
    this.pergunta = pergunta;
    const resposta$ = this.escritas.depois(defer(() => this.perguntar(...pergunta)));
    this.leitura.perguntar(resposta$.pipe(recusaFalha()), (lido) => {
      this.leitura.marcada = false;
      this.lido.set(lido ?? undefined);
    });
  }

  /** The same question again, for instance after a write. */
  reler(): void {
    if (this.pergunta) {
      this.ler(...this.pergunta);
    }
  }

  /** Shows what a write has changed, without asking again. */
  atualizar(mudar: (valor: T) => T): void {
    this.lido.update((valor) => valor && mudar(valor));
  }

  /** Like `atualizar`, for changes that are not saved yet: the screen then does not refresh itself and wipe them. */
  editar(mudar: (valor: T) => T): void {
    this.leitura.marcada = true;
    this.atualizar(mudar);
  }

  private get semConteudo(): boolean {
    const valor = this.lido() ?? '';
    return valor === '' || (Array.isArray(valor) && !valor.length);
  }
}
