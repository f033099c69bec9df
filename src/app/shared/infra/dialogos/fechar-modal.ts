import { inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/common';

/** What each modal gave last: the person may have closed it before the answer that led to this. */
const resultados = new WeakMap<Element, unknown>();

export const resultadoDoModal = (modal: Element): unknown => resultados.get(modal);

/**
 * Closes the modal in which a component stands: `readonly fechar = fecharModal<Resultado>();`. The field must be public
 * and have this name if the modal gives a result: `DialogoService.modal` takes the type from it. Ionic's
 * controller would close whatever lies on top, which may be another modal after a slow answer.
 */
export function fecharModal<R = undefined>(): (resultado?: R) => void {
  const modal = inject(IonModalToken, { optional: true }); // the user menu is also a page
  return (resultado) => {
    if (modal && resultado !== undefined) {
      resultados.set(modal, resultado);
    }
    void modal?.dismiss(resultado);
  };
}
