import { inject, signal } from '@angular/core';
import { catchError, defer, EMPTY, finalize, Observable, takeLast, tap } from 'rxjs';
import { segurarModal } from '@app/shared/infra/dialogos/modal-em-gravacao';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { mensagemDaFalha, recusaFalha } from '@app/shared/infra/requisicoes/requisicoes';

/** What is written: the code of a row, the name of a step. */
type Alvo = string | number;

interface Opcoes {
  alvo?: Alvo;
  /** The screen's own text in place of the service's, or what it does itself, with that text and the bare reason. */
  falha?: string | ((mensagem: string, motivo: unknown) => void);
}

/**
 * The writes of a screen, one press one write: a press while the same target is being written does nothing, another
 * target is written at once. Writes without a target count as one.
 * A failure, or a refusal inside a good answer, shows what the service says of it; subscribers hear only of success.
 *
 * Create it as a field of the component: `protected readonly gravacao = new Gravacao();`
 */
export class Gravacao {
  private readonly toast = inject(ToastService);
  private readonly segurarModal = segurarModal();
  private readonly andamento = signal<{ alvo?: Alvo }[]>([]);

  /** For the disabled state of a button, with the target that the button writes. */
  emCurso(alvo?: Alvo): boolean {
    return this.andamento().some((vez) => vez.alvo === alvo);
  }

  /** For a screen that now shows another record: the former one is written to its end, but no longer waited for. */
  soltar(): void {
    this.andamento.set([]);
  }

  /** `executar(pedido$)`, `executar(pedido$, linha.codigo)`, `executar(pedido$, { alvo: 'oferta', falha: 'Erro...' })` */
  executar<T>(pedido$: Observable<T>, opcoes?: Alvo | Opcoes): Observable<T> {
    const { alvo, falha }: Opcoes = typeof opcoes === 'object' ? opcoes : { alvo: opcoes };
    return defer(() => {
      if (this.emCurso(alvo)) {
        return EMPTY;
      }
      const vez = { alvo };
      this.andamento.update((vezes) => [...vezes, vez]);
      const terminar = () => this.andamento.update((vezes) => vezes.filter((outra) => outra !== vez));
      return pedido$.pipe(
        recusaFalha(),
        // Over before anybody hears of it, so that whoever does may write the same target again.
        tap({ complete: terminar, error: terminar, finalize: terminar }),
        takeLast(1),
        catchError((motivo: unknown) => {
          this.avisar(motivo, falha);
          return EMPTY;
        }),
        finalize(this.segurarModal()),
      );
    });
  }

  private avisar(motivo: unknown, falha: Opcoes['falha']): void {
    const mensagem = mensagemDaFalha(motivo);
    if (typeof falha === 'function') {
      falha(mensagem, motivo);
    } else {
      void this.toast.error(falha ?? mensagem);
    }
  }
}
