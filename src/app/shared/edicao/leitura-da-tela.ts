import { inject, signal } from '@angular/core';
import { defer, Observable } from 'rxjs';
import { Escritas } from '@core/requests/escritas';
import { Leitura } from '@core/search/leitura';
import { recusaFalha } from '@app/shared/infra/requisicoes/requisicoes';

/**
 * What a screen reads and shows: the latest question wins, and a failed read keeps what the same question brought
 * before. The template draws `valor`, and `<app-situacao [de]="leitura">` whatever is to say of it.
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

  /** Also while another read goes unseen: its answer replaces the rows, with all that a person marks on them now. */
  get lendo(): boolean {
    return this.leitura.lendo;
  }

  /** Another read of what is on view goes unseen. */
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

  /** Everything that the question depends on comes as an argument: what answered another question goes at once. */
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

  /** The same for what the person has changed and not yet saved: until then it is not read again by itself. */
  editar(mudar: (valor: T) => T): void {
    this.leitura.marcada = true;
    this.atualizar(mudar);
  }

  private get semConteudo(): boolean {
    const valor = this.lido() ?? '';
    return valor === '' || (Array.isArray(valor) && !valor.length);
  }
}
