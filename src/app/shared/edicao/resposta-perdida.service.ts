import { inject, Injectable } from '@angular/core';
import { Escritas } from '@core/requests/escritas';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { Mensagem } from '@app/shared/infra/dialogos/mensagem';
import { Lugar } from '@app/shared/infra/navegacao/lugar-do-envio';

const PERDIDA = 'A resposta não chegou. O que você enviou pode ter sido salvo: confira antes de enviar de novo.';

/** Tells the person that the answer to a write was lost, and has what is on view read again meanwhile. */
@Injectable({ providedIn: 'root' })
export class RespostaPerdidaService {
  private readonly dialogo = inject(DialogoService);
  private readonly escritas = inject(Escritas);
  /** The messages that are open; false for one that names another screen. */
  private readonly abertas = new Map<string, boolean>();

  /**
   * While a message is open, more lost answers open no second one, unless a screen has a text of its own. `deOutraTela` is for
   * what was sent where the person no longer is, or about somebody else than the one on view: the common text then names it.
   */
  async avisar(texto?: string, deOutraTela?: Lugar): Promise<void> {
    this.escritas.respostaPerdida.next();
    const mensagem = texto ?? comum(deOutraTela);
    const chave = JSON.stringify(mensagem);
    if (this.abertas.has(chave) || (mensagem === PERDIDA && [...this.abertas.values()].includes(true))) {
      return;
    }
    this.abertas.set(chave, typeof mensagem === 'string');
    try {
      await this.dialogo.avisar('Atenção', mensagem);
    } finally {
      this.abertas.delete(chave);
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

function comum(lugar?: Lugar): Mensagem {
  const onde = [lugar?.titulo, lugar?.pessoa].filter(Boolean).join(' - ');
  return onde ? [`${PERDIDA} Enviado em `, { negrito: onde }, '.'] : PERDIDA;
}
