import { first, ignoreElements, Observable } from 'rxjs';
import { Escritas } from '@core/requests/escritas';
import { POR_SALVAR } from '@core/search/por-salvar';

/** Marks what a person needs in order to pay, and which the service does not give again. */
const PARA_PAGAR = '.para-pagar';
/** Finds all that goes with the page, also on pages to which the person could still go back. */
export const SE_PERDE = `${POR_SALVAR}, ${PARA_PAGAR}`;
/** In milliseconds: the answer to a write needs a moment until it shows, or until its failure does. */
const UM_INSTANTE = 500;
const UM_SEGUNDO = 1000;

const aVista = (seletor: string) =>
  [...document.querySelectorAll(seletor)].some((elemento) => !elemento.closest('.ion-page-hidden, .overlay-hidden'));

/** A question, or a message that has to be closed by hand, such as that a child was not checked out. */
const temPergunta = () => !!document.querySelector('ion-alert');

/**
 * Completes once nothing would be lost with the page: no write is under way, no code to pay with is on view, and no
 * question or message waits for the person. `pronto` adds a condition.
 */
export function podeAcabar(escritas: Escritas, pronto = () => true): Observable<never> {
  const livre = () => !aVista(PARA_PAGAR) && !temPergunta() && pronto();
  return escritas.pausas(UM_INSTANTE, UM_SEGUNDO).pipe(first(livre), ignoreElements());
}

/** Whether one code after another is read into a field on view, as at a door. */
export const leCodigos = () => aVista('app-input[codigos]');

/** Whether the person has typed or marked something that is on view and not saved. */
export const algoPorSalvarAVista = () => aVista(POR_SALVAR);
