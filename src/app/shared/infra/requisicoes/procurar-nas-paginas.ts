import { map, Observable, of, switchMap } from 'rxjs';

const PAGINA = 500;

type Ler<T> = (skip: number, limit: number) => Observable<T[]>;

/**
 * Reads a list page by page until it has brought what is looked for, or ends: the service may hand out fewer rows than it
 * is asked for.
 */
export function lerPaginas<T>(ler: Ler<T>, basta: (lidas: T[]) => boolean, lidas: T[] = []): Observable<T[]> {
  return ler(lidas.length, PAGINA).pipe(
    switchMap((pagina) => {
      const todas = [...lidas, ...pagina];
      return !pagina.length || basta(todas) ? of(todas) : lerPaginas(ler, basta, todas);
    }),
  );
}

export const procurarNasPaginas = <T>(ler: Ler<T>, procurada: (linha: T) => boolean): Observable<T | undefined> =>
  lerPaginas(ler, (lidas) => lidas.some(procurada)).pipe(map((lidas) => lidas.find(procurada)));
