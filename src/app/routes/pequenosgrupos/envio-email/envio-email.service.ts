import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';

@Injectable({ providedIn: 'root' })
export class EnvioEmailService {
  private readonly http = inject(HttpClient);

  /**
   * Sends to every participant of the group. The reply is taken as text, because one that is not JSON would count as a
   * failure.
   */
  enviarEmail(email: { CodigoPG: number; Assunto: string; Mensagem: string }) {
    return this.http.post('/EnviarEmailPG', email, { responseType: 'text' });
  }
}
