import { HttpClient } from '@angular/common/http';
import { inject, Injectable, signal } from '@angular/core';
import { map } from 'rxjs';
import { listaComNumeros, registroComNumeros } from '@core/requests/respostas';
import { consulta, RespostaComando } from '@app/shared/infra/requisicoes/requisicoes';
import { daPessoa } from '@app/shared/infra/sessao/da-pessoa';

/** A campaign for which people give; amounts are in reais. */
export interface Campanha {
  codigo: number;
  titulo?: string | null;
  /** HTML that the church wrote. */
  descricao?: string | null;
  /** Empty or 0 when the campaign has no goal. */
  meta?: number | null;
  totalArrecadado?: number;
  /** Can be more than 100. */
  percentualArrecadado?: number;
  dataInicial?: string | null;
  dataFinal?: string | null;
  urlBanner?: string | null;
  linkPaginaWeb?: string | null;
  /** The signed-in person takes part now; `participou` also tells of a former participation. */
  participando?: boolean;
  participou?: boolean;
  totalParticipacaoPago?: number;
  totalParticipacaoPendente?: number;
  lancamentosPagos?: number;
  lancamentosPendentes?: number;
}

export interface ParcelaCampanha {
  codParcela: number;
  pago: boolean;
  dataVcto: string;
  valor: number;
  boletoLink?: string | null;
  /** The line of digits below the bar code. */
  boletoCodigoPagamento?: string | null;
}

/** A pledge. The number of months and the day are sent as they were typed. */
export interface ParticipacaoCampanha {
  valor: number | null;
  repeticoes: number | string;
  diaVcto: number | string;
  codCampanha: number;
}

interface BoletoCampanha {
  paginaCheckoutGerada?: string | null;
  urlPrincipal?: string | null;
}

const NUMEROS = ['meta', 'lancamentosPagos', 'lancamentosPendentes'] as const satisfies (keyof Campanha)[];

@Injectable({ providedIn: 'root' })
export class CampanhaService {
  /** Campaigns with a new pledge, until the form has shown its thanks. */
  readonly porAgradecer = daPessoa(() => signal<readonly number[]>([]));

  private readonly http = inject(HttpClient);

  listarCampanhas() {
    return this.http.get<Campanha[] | null>('ObterCampanhasAtivas').pipe(map(listaComNumeros(...NUMEROS)));
  }

  consultarDetalhesCampanha(codigo: number) {
    return this.http
      .get<Campanha | null>(consulta('ObterDetalhesCampanha', { codigo }))
      .pipe(map(registroComNumeros(...NUMEROS)));
  }

  obterPagamentosCampanha(codigo: number) {
    return this.http
      .get<ParcelaCampanha[] | null>(consulta('ObterPagamentosCampanha', { codigo }))
      .pipe(map(listaComNumeros('codParcela')));
  }

  participar(participacao: ParticipacaoCampanha) {
    return this.http.post<RespostaComando | null>('ParticiparCampanha', participacao);
  }

  /** The service expects the code both in the address and in the body. */
  encerrarParticipacao(codCampanha: number) {
    const endereco = consulta('EncerrarParticipacaoCampanha', { CodCampanha: codCampanha });
    return this.http.post<RespostaComando>(endereco, { codCampanha });
  }

  gerarBoleto(codParcela: number) {
    const endereco = consulta('GerarBoletoItemCampanha', { CodParcela: codParcela });
    return this.http.post<BoletoCampanha | null>(endereco, { codParcela });
  }
}
