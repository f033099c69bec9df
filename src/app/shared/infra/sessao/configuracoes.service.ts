import { HttpClient, HttpContext } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { getConfig } from '@core/config/configuracao';
import { SO_PERGUNTA } from '@app/shared/infra/requisicoes/primeiras-perguntas';
import { ConfiguracoesPortal } from './configuracoes-portal';

@Injectable({ providedIn: 'root' })
export class ConfiguracoesService {
  readonly config = getConfig();

  private readonly http = inject(HttpClient);

  obterConfiguracaoPortal() {
    return this.http.get<ConfiguracoesPortal>(`/BuscarConfiguracaoPortal?AppVersion=${this.config.appVersion}`);
  }

  obterUrlContribuicaoOnline() {
    const context = new HttpContext().set(SO_PERGUNTA, true);
    return this.http.post('/ObterUrlContribuicaoOnline', null, { responseType: 'text', context });
  }
}
