import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { getConfig } from '@core/config/configuracao';
import { registroOuFalha } from '@core/requests/respostas';
import { ConfiguracoesPortal } from './configuracoes-portal';

@Injectable({ providedIn: 'root' })
export class ConfiguracoesService {
  readonly config = getConfig();

  private readonly http = inject(HttpClient);

  obterConfiguracaoPortal() {
    return this.http
      .get<ConfiguracoesPortal | null>(`/BuscarConfiguracaoPortal?AppVersion=${this.config.appVersion}`)
      .pipe(map((portal) => registroOuFalha(portal) ?? {}));
  }

  obterUrlContribuicaoOnline() {
    return this.http.post('/ObterUrlContribuicaoOnline', null, { responseType: 'text' });
  }
}
