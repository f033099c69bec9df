import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';

@Injectable({ providedIn: 'root' })
export class EnvioNotificacaoService {
  private readonly http = inject(HttpClient);

  /** Posts a record of the message board as it stands. */
  enviarEmail(publicacao: object) {
    return this.enviar('/SalvarPublicacao', publicacao);
  }

  enviarNotificacaoEnsino(codigoTurma: number, assunto: string, mensagem: string) {
    return this.enviar('/EnsinoEnviarNotificacao', { codigoTurma, assunto, mensagem });
  }

  enviarNotificacaoEvento(codigoEvento: number, assunto: string, mensagem: string) {
    return this.enviar('/EventoEnviarNotificacao', { codigoEvento, assunto, mensagem });
  }

  /** The answer is asked for as text, because one that is no JSON would otherwise count as a failure. */
  private enviar(endpoint: string, corpo: object) {
    return this.http.post(endpoint, corpo, { responseType: 'text' });
  }
}
