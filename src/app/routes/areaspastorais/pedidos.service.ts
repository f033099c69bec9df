import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { Opcao } from '@app/shared/entidades/opcao';
import { consulta, RespostaComando } from '@app/shared/infra/requisicoes/requisicoes';

export type TipoSolicitacaoPastoral = Opcao;

export interface SolicitacaoPastoral {
  tipoSolicitacao: number;
  mensagemSolicitacao: string;
}

/** A request of the signed-in person, and what the church answered. */
export interface PedidoPastoral {
  codigo: number;
  dataSolicitacao: string;
  tipoSolicitacaoDescricao: string;
  mensagemSolicitacao: string;
  /** Missing while the request waits for an answer. */
  dataResposta?: string | null;
  mensagemResposta?: string | null;
  lido?: boolean;
}

@Injectable({ providedIn: 'root' })
export class PedidosService {
  private readonly http = inject(HttpClient);

  obterTiposSolicitacoes() {
    return this.http.get<TipoSolicitacaoPastoral[] | null>('/PastoralObterTiposSolicitacoes');
  }

  salvarSolicitacao(solicitacao: SolicitacaoPastoral) {
    return this.http.post<RespostaComando>('/PastoralSalvarNovaSolicitacao', solicitacao);
  }

  marcarMensagemComoLido(codigo: number) {
    return this.http.post(consulta('/PastoralMarcarComoLido', { codigo }), null, { responseType: 'text' });
  }
}
