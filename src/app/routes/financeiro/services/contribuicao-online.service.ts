import { HttpClient } from '@angular/common/http';
import { inject, Injectable, signal } from '@angular/core';
import { map } from 'rxjs';
import { listaOuFalha, registroOuFalha } from '@core/requests/respostas';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';
import { daPessoa } from '@app/shared/infra/sessao/da-pessoa';

export interface CategoriaValor {
  codigo: number;
  descricao: string;
}

/** The categories for which a church takes gifts online. */
export interface ConfiguracaoContribuicaoOnline {
  codIgreja?: number;
  categorias?: CategoriaValor[] | null;
}

/** A gift, in amounts by category; a pastoral request may come along. */
export interface DadosContribuicaoOnline {
  categoriaValores: { codCategoria: number; descricao: string; valor?: number | null }[];
  nrParcelas: number;
  /** The application's own identifier. */
  banco: string;
  codIgreja?: number;
  tipoPedido?: number | null;
  detalhesPedido?: string | null;
}

interface ContribuicaoGerada {
  possuiPagamento?: boolean;
  /** The address of the page where the person pays. */
  paginaCheckoutGerada?: string | null;
}

export interface AnoDoExtrato {
  codigo: number | string;
  descricao: string;
}

export interface LancamentoDoExtrato {
  dataEmissao: string;
  nomeIgreja: string;
  descTipoContribuicao: string;
  valor?: number | null;
  linkBoleto?: string | null;
}

/** Gifts online, and the statement of the signed-in person. */
@Injectable({ providedIn: 'root' })
export class ContribuicaoOnlineService {
  /** Where the latest gift is paid: whoever closes its form, and opens it again before the answer, finds that there. */
  readonly paginaCheckout = daPessoa(() => signal(''));

  private readonly http = inject(HttpClient);

  salvar(dados: DadosContribuicaoOnline) {
    return this.http.post<ContribuicaoGerada | null>('/SalvarContribuicaoOnline', dados);
  }

  /** Without a code, the service chooses the church. */
  obterConfiguracaoContribuicaoOnline(codIgreja?: number) {
    const endereco = consulta('/ObterConfiguracaoContribuicaoOnline', { codIgreja: codIgreja ?? '' });
    return this.http.get<ConfiguracaoContribuicaoOnline | null>(endereco).pipe(map(registroOuFalha));
  }

  /** The years with gifts that were paid or, with `pendentes`, that are still to be paid. */
  obterComboAno(pendentes: boolean) {
    const endpoint = pendentes ? '/ComboExtratoAnoPendentes' : '/ComboExtratoAno';
    return this.http.get<AnoDoExtrato[] | null>(endpoint).pipe(map(listaOuFalha));
  }

  obterExtratoContribuicao(pendentes: boolean, ano: number | string) {
    const endpoint = pendentes ? '/ListarExtratoContribuicaoPendentes' : '/ListarExtratoContribuicao';
    return this.http.get<LancamentoDoExtrato[]>(consulta(endpoint, { ano }));
  }

  obterUrlContribuicaoOnline() {
    return this.http.post<string | null>('/ObterUrlContribuicaoOnline', null);
  }
}
