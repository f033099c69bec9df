import { DestroyRef, effect, inject, Injectable, linkedSignal, untracked, WritableSignal } from '@angular/core';
import { Navegacao } from '@app/shared/infra/navegacao/navegacao';
import { daSessao } from '@app/shared/infra/sessao/da-sessao';

@Injectable({ providedIn: 'root' })
class Escolhas {
  readonly todas = daSessao(() => new Map<string, unknown>());
}

/**
 * A choice that is still there when somebody opens the screen again for the same record, as a menu does; whoever goes back out of
 * the screen gives it up. `onde` names the screen and the record, and `vale` says whether the choice still holds:
 *
 *     protected readonly codigo = escolhaQueFica<number>(() => `notas ${this.turma().codEnsinoTurma}`);
 */
export function escolhaQueFica<T>(onde: () => string, vale = (_escolha: T) => true): WritableSignal<T | undefined> {
  const lembradas = inject(Escolhas).todas;
  const nav = inject(Navegacao);
  const escolha = linkedSignal({
    source: onde,
    computation: (chave) => {
      const anterior = untracked(lembradas).get(chave) as T | undefined;
      return anterior !== undefined && vale(anterior) ? anterior : undefined;
    },
  });
  let guardada: string | undefined;
  effect(() => {
    guardada = onde();
    untracked(lembradas).set(guardada, escolha());
  });
  inject(DestroyRef).onDestroy(() => {
    if (guardada && nav.voltou) {
      lembradas().delete(guardada);
    }
  });
  return escolha;
}
