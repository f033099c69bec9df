import { concat, first, ignoreElements, Observable, timer } from 'rxjs';
import { Escritas } from '@core/requests/escritas';
import { COM_MARCAS } from '@core/search/por-salvar';

/** Marks what a person needs in order to pay, and which the service does not give again. */
const PARA_PAGAR = '.para-pagar';
/** In milliseconds: the answer to a write needs a moment until it shows. */
const UM_INSTANTE = 100;
const UM_SEGUNDO = 1000;

const aVista = (seletor: string) =>
  [...document.querySelectorAll(seletor)].some((elemento) => !elemento.closest('.ion-page-hidden, .overlay-hidden'));

/** Completes once nothing would be lost with the page: no write is under way, and no code to pay with is on view. */
export function podeAcabar(escritas: Escritas): Observable<never> {
  const pago$ = timer(UM_INSTANTE, UM_SEGUNDO).pipe(first(() => !aVista(PARA_PAGAR)));
  return concat(escritas.fim(), pago$).pipe(ignoreElements());
}

/** Whether the person has typed or marked something that is on view and not saved. */
export const temAlgoPorSalvar = () => aVista(`.ng-dirty, .${COM_MARCAS}`);
