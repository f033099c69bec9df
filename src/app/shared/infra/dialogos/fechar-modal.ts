import { afterNextRender, ElementRef, inject } from '@angular/core';
import { guardarResultado } from './modal-em-gravacao';

/**
 * Closes the modal in which a component stands: `readonly fechar = fecharModal<Resultado>();`. Under this name, and
 * public, it also tells `DialogoService.modal` what it gives. The framework's controller closes whatever lies on top:
 * after a slow answer that may be another modal.
 */
export function fecharModal<R = undefined>(): (resultado?: R) => void {
  const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
  let modal: HTMLIonModalElement | null = null;
  afterNextRender(() => (modal = nativeElement.closest('ion-modal'))); // it can't be found any more once it has gone
  return (resultado) => {
    if (modal && resultado !== undefined) {
      guardarResultado(modal, resultado);
    }
    void modal?.dismiss(resultado);
  };
}
