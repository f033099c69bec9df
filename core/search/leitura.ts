import { HttpErrorResponse } from '@angular/common/http';
import { afterNextRender, DestroyRef, ElementRef, inject, Injector, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { concat, filter, fromEvent, merge, Observable, Subscription, takeWhile, tap, timer } from 'rxjs';
import { aoReabrir } from '../page/pagina-reaberta';
import { Escritas } from '../requests/escritas';
import { COM_MARCAS, temTexto } from './por-salvar';

interface Estado {
  lendo: boolean;
  /** Nobody asked for this reading: it needs no loading sign. */
  porSi?: boolean;
  /** The last question that ended was answered, and did not fail. */
  respondida?: boolean;
  erro?: unknown;
}

interface Opcoes {
  /** Asks the same question again, if there was one: this is how what is on view is refreshed without a tap. */
  reler?: () => void;
  /** Removes the former answer from the screen, when the page is opened once more. Without it, everything stays. */
  esvaziar?: () => void;
  /** A new answer may wipe text that was typed on the page: nothing is refreshed while there is some. */
  apagaTexto?: boolean;
  /** False where nothing is to be refreshed after the answer to a write was lost. */
  aposPerda?: boolean;
  /** Marks stay through every new answer, not only through those that nobody has asked for. */
  guardaMarcas?: boolean;
}

/** Milliseconds between two tries to see what became of a write whose answer was lost. */
const INTERVALO = 5000;

/**
 * Asks the service for a record, a list or a search, one question at a time: a new one drops the answer to the former.
 * Create it as a field of the class that reads.
 */
export class Leitura {
  private readonly escritas = inject(Escritas);
  private readonly elemento = inject<ElementRef<Element>>(ElementRef, { optional: true })?.nativeElement;
  private readonly estado = signal<Estado>({ lendo: false });
  /** What the person has marked and not yet saved, each as a function that puts the mark onto a new answer. */
  private marcas: (() => void)[] = [];
  private perguntas = 0;
  private porSi = false;
  private pedido?: Subscription;
  private depoisDeLenta?: Subscription;
  private depoisDePerda?: Subscription;

  constructor(private readonly opcoes: Opcoes = {}) {
    inject(DestroyRef).onDestroy(() =>
      [this.pedido, this.depoisDeLenta, this.depoisDePerda].forEach((assinatura) => assinatura?.unsubscribe()),
    );
    if (opcoes.reler && opcoes.aposPerda !== false) {
      this.escritas.respostaPerdida.pipe(takeUntilDestroyed()).subscribe(() => this.relerAteResponder());
    }
    if (opcoes.esvaziar) {
      const injector = inject(Injector);
      aoReabrir(() => this.recomecar(injector));
    }
  }

  get lendo(): boolean {
    return this.estado().lendo;
  }

  /** True while an answer is awaited that the person or the screen has asked for. */
  get aguardando(): boolean {
    return this.lendo && !this.estado().porSi;
  }

  get respondida(): boolean {
    return !!this.estado().respondida;
  }

  /** Why the last question failed; it stays until the next one has ended. */
  get erro(): unknown {
    return this.estado().erro;
  }

  /** `maisLinhas` is for a further page of a list: it leaves alone what is there, and the marks on it. */
  perguntar<T>(pergunta$: Observable<T>, receber: (resposta: T) => void, { maisLinhas = false } = {}): void {
    const { porSi } = this;
    // Marks from before a question give way to its answer, unless nobody has asked for it.
    const anteriores = porSi || this.opcoes.guardaMarcas ? 0 : this.marcas.length;
    this.perguntas++;
    this.pedido?.unsubscribe();
    this.estado.update((estado) => ({ ...estado, lendo: true, porSi }));
    const mostrar = (resposta: T) => {
      receber(resposta);
      if (!maisLinhas) {
        this.guardarMarcas(this.marcas.slice(anteriores));
        this.marcas.forEach((repor) => repor());
      }
    };
    // An error in `receber` counts as a failure of the question too.
    this.pedido = pergunta$.pipe(tap(mostrar)).subscribe({
      next: () => this.terminar({ lendo: false, respondida: true }),
      error: (erro: unknown) => this.terminar({ lendo: false, erro: erro || new Error('Unknown failure') }),
    });
  }

  /**
   * Has a question wait for the writes under way. It does not wait for ever: if a write takes too long, the question is
   * asked once more when that has ended.
   */
  depoisDasEscritas<T>(pergunta$: Observable<T>): Observable<T> {
    this.depoisDeLenta?.unsubscribe();
    return this.escritas.depois(pergunta$, () => {
      // A moment later, as whoever hears of the success may read by itself.
      this.depoisDeLenta = concat(this.escritas.fim(), timer(0)).subscribe(() => this.relerPorSi());
    });
  }

  /** Makes a mark that is not saved yet. `marcar` is called again for an answer that would wipe it. */
  marcar(marcar: () => void): void {
    marcar();
    this.guardarMarcas([...this.marcas, marcar]);
  }

  /** Call it when the marks are being written, and call the function that it returns once they are saved. */
  gravarMarcas(): () => void {
    const enviadas = new Set(this.marcas);
    return () => this.guardarMarcas(this.marcas.filter((marca) => !enviadas.has(marca)));
  }

  /** Drops an answer that is still to come, the marks, and whether the former question was answered or failed. */
  esquecer(): void {
    this.pedido?.unsubscribe();
    this.depoisDeLenta?.unsubscribe();
    this.guardarMarcas([]);
    this.estado.set({ lendo: false });
  }

  private terminar(estado: Estado): void {
    this.estado.set(estado);
    if (!semResposta(estado.erro)) {
      this.depoisDePerda?.unsubscribe();
    }
  }

  private guardarMarcas(marcas: (() => void)[]): void {
    this.marcas = marcas;
    this.elemento?.classList?.toggle(COM_MARCAS, !!marcas.length);
  }

  private relerPorSi(): void {
    if (this.opcoes.apagaTexto && temTexto(this.elemento?.closest('.ion-page'))) {
      return;
    }
    this.porSi = true;
    try {
      this.opcoes.reler?.();
    } finally {
      this.porSi = false;
    }
  }

  /**
   * After a lost answer the connection is usually still gone. What is on view is read until the service answers, but not
   * while there are marks, whose writing would have to be judged by the new answer.
   */
  private relerAteResponder(): void {
    if (!this.respondida || !aVista(this.elemento)) {
      return;
    }
    this.depoisDePerda?.unsubscribe();
    this.depoisDePerda = merge(timer(0, INTERVALO), fromEvent(window, 'online'))
      .pipe(
        takeWhile(() => aVista(this.elemento)),
        filter(() => !this.lendo && !this.marcas.length),
      )
      .subscribe(() => this.relerPorSi());
  }

  /** The page was opened once more. It reads again, unless the screen does so itself when it is entered. */
  private recomecar(injector: Injector): void {
    const jaPerguntou = this.perguntas > 0;
    this.esquecer();
    this.opcoes.esvaziar?.();
    const { perguntas } = this;
    afterNextRender(() => jaPerguntou && perguntas === this.perguntas && this.opcoes.reler?.(), { injector });
  }
}

function aVista(elemento?: Element): boolean {
  const pagina = elemento?.closest('.ion-page');
  return !!pagina && !pagina.closest('.ion-page-hidden');
}

/** Nobody knows what the service would have said, as the connection or a gateway on the way broke down. */
const semResposta = (erro: unknown) => erro instanceof HttpErrorResponse && [0, 502, 503, 504].includes(erro.status);
