import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';

@Injectable({ providedIn: 'root' })
export class EnvioEmailService {
  private readonly http = inject(HttpClient);

  /** To every participant of the group. As text: nobody reads the reply. */
  enviarEmail(email: { CodigoPG: number; Assunto: string; Mensagem: string }) {
    return this.http.post('/EnviarEmailPG', email, { responseType: 'text' });
  }
}
