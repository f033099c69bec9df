import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { registroOuFalha } from '@core/requests/respostas';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';

export interface DadosCarteirinha {
  nomeIgreja?: string | null;
  /** The person's standing on the membership roll. */
  descArrolamento?: string | null;
  descFuncao?: string | null;
}

@Injectable({ providedIn: 'root' })
export class CarteirinhaService {
  private readonly http = inject(HttpClient);
  private readonly contexto = inject(AppContextService);

  obterDadosCarteirinha() {
    const { codigo } = this.contexto.usuarioDados;
    return this.http
      .get<DadosCarteirinha | null>(consulta('/ObterDadosCarteirinha', { codigoPessoa: codigo }))
      .pipe(map(registroOuFalha));
  }
}
