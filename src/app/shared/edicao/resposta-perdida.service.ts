import { inject, Injectable } from '@angular/core';
import { Escritas } from '@core/requests/escritas';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';

const PERDIDA = 'A resposta não chegou. O que você enviou pode ter sido salvo: confira antes de enviar de novo.';

/** Tells of a write whose answer was lost. The person closes the message, and finds what is on view read anew. */
@Injectable({ providedIn: 'root' })
export class RespostaPerdidaService {
  private readonly dialogo = inject(DialogoService);
  private readonly escritas = inject(Escritas);
  private readonly abertos = new Set<string>();

  /** One message covers all answers that are lost while it stands; a text of the screen's own is shown beside it. */
  async avisar(texto = PERDIDA): Promise<void> {
    this.escritas.respostaPerdida.next();
    if (this.abertos.has(texto) || (texto === PERDIDA && this.abertos.size)) {
      return;
    }
    this.abertos.add(texto);
    try {
      await this.dialogo.avisar('Atenção', texto);
    } finally {
      this.abertos.delete(texto);
    }
  }

  /** For a switch or a heart, which shows itself whether it was written: only reads anew. */
  reler(): void {
    this.escritas.respostaPerdida.next();
  }
}
