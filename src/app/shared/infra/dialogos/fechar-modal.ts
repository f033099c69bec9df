import { ElementRef, inject } from '@angular/core';

/**
 * Closes the modal in which a component stands: `readonly fechar = fecharModal<Resultado>();`. Under this name, and
 * public, it also tells `DialogoService.modal` what it gives. The framework's controller closes whatever lies on top:
 * after a slow answer that may be another modal.
 */
export function fecharModal<R = undefined>(): (resultado?: R) => void {
  const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
  return (resultado) => void nativeElement.closest('ion-modal')?.dismiss(resultado);
}
