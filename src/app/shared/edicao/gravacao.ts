import { inject, signal } from '@angular/core';
import { catchError, defer, EMPTY, finalize, Observable } from 'rxjs';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { mensagemDaFalha } from '@app/shared/infra/requisicoes';

/**
 * The writes of a screen, one press one write: a press while the former write is under way does nothing.
 * A failure shows what the service says of it; subscribers hear only of success.
 *
 * Create it as a field of the component: `protected readonly gravacao = new Gravacao();`
 */
export class Gravacao {
  private readonly toast = inject(ToastService);
  private readonly andamento = signal(false);

  /** For the disabled state of a button. */
  get emCurso(): boolean {
    return this.andamento();
  }

  executar<T>(pedido$: Observable<T>): Observable<T> {
    return defer(() => {
      if (this.andamento()) {
        return EMPTY;
      }
      this.andamento.set(true);
      return pedido$.pipe(
        catchError((falha: unknown) => {
          void this.toast.error(mensagemDaFalha(falha));
          return EMPTY;
        }),
        finalize(() => this.andamento.set(false)),
      );
    });
  }
}
