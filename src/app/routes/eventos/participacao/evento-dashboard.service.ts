import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { registroComNumeros, registroOuFalha } from '@core/requests/respostas';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';

export interface DadosDoEvento {
  dados: {
    /** 0 when the number of places is not limited. */
    vagasTotal: number;
    quantidadeComPagamento: number;
    quantidadeSemPagamento: number;
    /** Both sums are null where there is nothing to add up. */
    valorComPagamento: number | null;
    valorSemPagamento: number | null;
  };
  /** The rows of the chart written as JSON; the first one holds the headings. */
  graficoInscricaoPorData?: string | null;
  graficoSexo?: string | null;
}

const lerDados = registroComNumeros<DadosDoEvento['dados']>(
  'vagasTotal',
  'quantidadeComPagamento',
  'quantidadeSemPagamento',
  'valorComPagamento',
  'valorSemPagamento',
);

@Injectable({ providedIn: 'root' })
export class EventoDashboardService {
  private readonly http = inject(HttpClient);

  obterDadosEventosDashboard(codigoEvento: number) {
    const endereco = consulta('ObterDadosEventosDashboard', { codigoEvento });
    return this.http.get<DadosDoEvento | null>(endereco).pipe(
      map(registroOuFalha),
      map((resposta) => {
        const dados = resposta && lerDados(resposta.dados);
        return dados && { ...resposta, dados }; // without figures the answer is empty
      }),
    );
  }
}
