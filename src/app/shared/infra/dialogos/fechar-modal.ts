import { afterNextRender, ElementRef, inject } from '@angular/core';
import { guardarResultado } from './modal-em-gravacao';

/**
 * Closes the modal in which a component stands: `readonly fechar = fecharModal<Resultado>();`. The field must be public
 * and have this name if the modal gives a result: `DialogoService.modal` takes the type from it. Ionic's
 * controller would close whatever lies on top, which may be another modal after a slow answer.
 */
export function fecharModal<R = undefined>(): (resultado?: R) => void {
  const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
  let modal: HTMLIonModalElement | null = null;
  afterNextRender(() => (modal = nativeElement.closest('ion-modal'))); // a closed one can't be found any more
  return (resultado) => {
    if (modal && resultado !== undefined) {
      guardarResultado(modal, resultado);
    }
    void modal?.dismiss(resultado);
  };
}
