import { map, Observable, switchMap } from 'rxjs';
import { listaOuFalha } from '@core/search/respostas';
import { antesDeGravar, recusaFalha } from '@app/shared/infra/requisicoes/requisicoes';

/**
 * Saves a list that goes out whole, though others may have saved in it since it was read. `agora$` reads it once more: each
 * row on view goes out as the service holds it now, with what `juntar` puts onto it of the changes made here. A row that is
 * missing there goes out as it stands. Gives what was saved, for the screen to show it.
 */
export function salvarLista<T, R, S>(
  agora$: Observable<T[] | null>,
  aVista: T[],
  chave: keyof T,
  juntar: (agora: T, aVista: T) => R,
  gravar: (linhas: R[]) => Observable<S>,
): Observable<{ resposta: S; salvas: R[] }> {
  return agora$.pipe(
    map((linhas) => new Map(listaOuFalha(linhas)?.map((linha) => [linha[chave], linha]))),
    antesDeGravar(),
    map((agora) => aVista.map((linha) => juntar(agora.get(linha[chave]) ?? linha, linha))),
    switchMap((salvas) =>
      gravar(salvas).pipe(
        recusaFalha(),
        map((resposta) => ({ resposta, salvas })),
      ),
    ),
  );
}
