import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { RespostaComando } from '@app/shared/infra/dialogos/toast.service';

@Injectable({ providedIn: 'root' })
export class EnvioNotificacaoService {
  private readonly http = inject(HttpClient);

  /** Posts a record of the message board as it stands. */
  enviarEmail(publicacao: object) {
    return this.http.post<RespostaComando | null>('/SalvarPublicacao', publicacao);
  }

  enviarNotificacaoEnsino(codigoTurma: number, assunto: string, mensagem: string) {
    return this.http.post<RespostaComando | null>('/EnsinoEnviarNotificacao', { codigoTurma, assunto, mensagem });
  }
}
