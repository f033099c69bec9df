import { inject, Injector, runInInjectionContext } from '@angular/core';
import { AppContextService } from './app-context.service';
import { daSessao } from './da-sessao';

/**
 * What an application-wide service keeps for a person beyond the end of the session, such as a text that could not be
 * saved because of it. It is there again when the same person signs in to the same church, and for nobody else. It is
 * only held in memory: a page that is loaded anew has none of it.
 *
 * Create it as a field of the service, `private readonly enviadas = daPessoa(() => new Map<string, Resposta[]>());`, and
 * call it at each use: `this.enviadas().set(...)`.
 */
export function daPessoa<T>(criar: () => T): () => T {
  const contexto = inject(AppContextService);
  const injector = inject(Injector);
  const inicial = () => runInInjectionContext(injector, criar);
  const doVisitante = daSessao(inicial);
  const deCada = new Map<string, T>();
  return () => {
    const { dono } = contexto;
    if (!dono) {
      return doVisitante();
    }
    if (!deCada.has(dono)) {
      deCada.set(dono, inicial());
    }
    return deCada.get(dono) as T;
  };
}
