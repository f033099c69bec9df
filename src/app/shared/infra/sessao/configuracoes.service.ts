import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { getConfig } from '@core/config/configuracao';
import { ConfiguracoesPortal } from './configuracoes-portal';

@Injectable({ providedIn: 'root' })
export class ConfiguracoesService {
  readonly config = getConfig();

  private readonly http = inject(HttpClient);

  obterConfiguracaoPortal() {
    return this.http.get<ConfiguracoesPortal>(`/BuscarConfiguracaoPortal?AppVersion=${this.config.appVersion}`);
  }

  obterUrlContribuicaoOnline() {
    return this.http.post('/ObterUrlContribuicaoOnline', null, { responseType: 'text' });
  }
}
