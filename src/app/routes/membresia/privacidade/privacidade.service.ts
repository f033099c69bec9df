import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';

/** Switches by name; the service's other keys go back with them untouched. */
export type Privacidade = Record<string, unknown>;

/** The service knows from the session whose settings they are. */
@Injectable({ providedIn: 'root' })
export class PrivacidadeService {
  private readonly http = inject(HttpClient);

  buscarConfiguracao() {
    return this.http.get<Privacidade | null>('/BuscarConfiguracao');
  }

  salvarConfiguracao(dados: Privacidade) {
    return this.http.post('/SalvarConfiguracao', dados, { responseType: 'text' });
  }
}
