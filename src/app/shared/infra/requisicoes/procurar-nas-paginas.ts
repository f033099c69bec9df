import { Observable, of, switchMap } from 'rxjs';

const PAGINA = 500;

/**
 * Reads a list page by page until it brings the row that is looked for, or ends: the service may hand out fewer rows than it
 * is asked for.
 */
export function procurarNasPaginas<T>(
  ler: (skip: number, limit: number) => Observable<T[]>,
  procurada: (linha: T) => boolean,
  skip = 0,
): Observable<T | undefined> {
  return ler(skip, PAGINA).pipe(
    switchMap((linhas) => {
      const achada = linhas.find(procurada);
      return achada || !linhas.length ? of(achada) : procurarNasPaginas(ler, procurada, skip + linhas.length);
    }),
  );
}
