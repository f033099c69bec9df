import { inject, signal } from '@angular/core';
import { catchError, defer, EMPTY, finalize, Observable } from 'rxjs';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { mensagemDaFalha } from '@app/shared/infra/requisicoes/requisicoes';

/**
 * The writes of a screen, one press one write: a press while the former write is under way does nothing.
 * A failure shows what the service says of it; subscribers hear only of success.
 *
 * Create it as a field of the component: `protected readonly gravacao = new Gravacao();`
 */
export class Gravacao {
  private readonly toast = inject(ToastService);
  /** Set while a write is under way; a new one for each write. */
  private readonly andamento = signal<object | undefined>(undefined);

  /** For the disabled state of a button. */
  get emCurso(): boolean {
    return !!this.andamento();
  }

  /** For a screen that now shows another record: the former one is written to its end, but no longer waited for. */
  soltar(): void {
    this.andamento.set(undefined);
  }

  executar<T>(pedido$: Observable<T>): Observable<T> {
    return defer(() => {
      if (this.andamento()) {
        return EMPTY;
      }
      const vez = {};
      this.andamento.set(vez);
      return pedido$.pipe(
        catchError((falha: unknown) => {
          void this.toast.error(mensagemDaFalha(falha));
          return EMPTY;
        }),
        finalize(() => this.andamento.update((atual) => (atual === vez ? undefined : atual))),
      );
    });
  }
}
