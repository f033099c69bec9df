import { inject, Injectable } from '@angular/core';
import { Escritas } from '@core/requests/escritas';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';

const PERDIDA = 'A resposta não chegou. O que você enviou pode ter sido salvo: confira antes de enviar de novo.';

/** Tells the person that the answer to a write was lost, and has what is on view read again meanwhile. */
@Injectable({ providedIn: 'root' })
export class RespostaPerdidaService {
  private readonly dialogo = inject(DialogoService);
  private readonly escritas = inject(Escritas);
  private readonly abertos = new Set<string>();

  /** While a message is open, more lost answers open no second one, unless a screen has a text of its own. */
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

  /**
   * Only has what is on view read again, until there is an answer: enough for a switch or a heart, which then shows what was
   * saved, and for a phone that wakes up, which has no network yet.
   */
  reler(): void {
    this.escritas.respostaPerdida.next();
  }
}
