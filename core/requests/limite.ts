import { HttpErrorResponse, HttpRequest } from '@angular/common/http';
import { MonoTypeOperatorFunction, takeUntil, tap, timer } from 'rxjs';

const LEITURA = 60_000;
const ESCRITA = 120_000;
/** A slow mobile connection carries about this many bytes in a second. */
const BYTES_POR_SEGUNDO = 25_000;

/**
 * Ends a request like a broken connection when no answer has come in time. Angular's own option for this would not
 * do: the phone's transport ignores it.
 */
export function comLimite<T>({ method, body, url }: HttpRequest<unknown>): MonoTypeOperatorFunction<T> {
  const valores = body instanceof FormData ? [...body.values()] : [];
  const bytes = valores.reduce((soma, valor) => soma + (valor instanceof File ? valor.size : 0), 0);
  const limite = method === 'GET' ? LEITURA : ESCRITA + Math.ceil(bytes / BYTES_POR_SEGUNDO) * 1000;
  const desistir = () => {
    throw new HttpErrorResponse({ status: 0, statusText: 'Timeout', url });
  };
  return takeUntil(timer(limite).pipe(tap(desistir)));
}
