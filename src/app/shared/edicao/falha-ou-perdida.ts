import { inject } from '@angular/core';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { respostaPerdida } from '@app/shared/infra/requisicoes/requisicoes';

/**
 * The `falha` of a write that does harm when it is done twice: where the answer was lost, `perdida` tells the person what
 * to look up before they try again. A field of the component.
 */
export function falhaOuPerdida(perdida: string, aoPerder?: () => void): (mensagem: string, motivo: unknown) => void {
  const dialogo = inject(DialogoService);
  const toast = inject(ToastService);
  return (mensagem, motivo) => {
    if (respostaPerdida(motivo)) {
      void dialogo.avisar('Atenção', perdida);
      aoPerder?.();
    } else {
      void toast.error(mensagem);
    }
  };
}
