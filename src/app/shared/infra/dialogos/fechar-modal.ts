import { ElementRef, inject } from '@angular/core';

/**
 * Closes the modal in which a component stands: `private readonly fechar = fecharModal();`. The framework's controller
 * closes whatever lies on top: after a slow answer that may be another modal.
 */
export function fecharModal(): (resultado?: unknown) => void {
  const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
  return (resultado) => void nativeElement.closest('ion-modal')?.dismiss(resultado);
}
