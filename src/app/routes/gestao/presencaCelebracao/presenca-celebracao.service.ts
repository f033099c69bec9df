import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { semZeros } from '@core/masks/valor';
import { comNumeros, listaOuFalha } from '@core/requests/respostas';
import { CultoCalendario } from '@app/shared/entidades/igrejas/culto-calendario';
import { procurarNasPaginas } from '@app/shared/infra/requisicoes/procurar-nas-paginas';
import { consulta, RespostaComando } from '@app/shared/infra/requisicoes/requisicoes';

export interface CelebracaoCalendario extends CultoCalendario {
  codCulto: number;
  descricaoCompleta?: string | null;
}

export interface ItemPequenoGrupo {
  codPG: number;
  descPG: string;
}

export interface ParticipanteCelebracao {
  codigo: number;
  codPessoa: number;
  nome: string;
  nomeAbreviado: string;
  url?: string | null;
  presenca: boolean;
  acompanhantesReservados: number;
  acompanhantesPresentes: number;
}

interface Filtro {
  pesquisa: string | null;
  codPG?: number;
  reservas?: boolean;
}

/** Records who was at a celebration, and how many people they brought. */
@Injectable({ providedIn: 'root' })
export class PresencaCelebracaoService {
  private readonly http = inject(HttpClient);

  carregarInformacoesCelebracao() {
    return this.http
      .get<CelebracaoCalendario[] | null>('ComboCultoCalendario?escala=null')
      .pipe(map((celebracoes) => listaOuFalha(celebracoes) ?? []));
  }

  /** The groups that the signed-in person leads. */
  obterMeusPgs() {
    return this.http.get<ItemPequenoGrupo[] | null>('ComboMeusPGs').pipe(map((grupos) => listaOuFalha(grupos) ?? []));
  }

  obterPessoaCelebracao({ codCulto, dataCelebracao }: CelebracaoCalendario, pesquisa: string) {
    return this.http.get(consulta('ObterPessoaCulto', { codCulto, dataCulto: dataCelebracao, pesquisa }));
  }

  obterParticipantesPg({ codCulto, dataCelebracao }: CelebracaoCalendario, codigoPG: number) {
    return this.http.get(consulta('ObterParticipantesPg', { codCulto, dataCulto: dataCelebracao, codigoPG }));
  }

  obterReservaCulto({ codCulto, dataCelebracao }: CelebracaoCalendario) {
    return this.http.get(consulta('ObterReservaCulto', { codCulto, dataCulto: dataCelebracao }));
  }

  /** Looks for the person with this code: the search for it, or for their name, also finds others. */
  procurarPorCodigo(celebracao: CelebracaoCalendario, codigo: string, filtro: Filtro = { pesquisa: codigo }) {
    const endereco = enderecoDosParticipantes(celebracao, filtro);
    return procurarNasPaginas(
      (skip, limit) =>
        this.http
          .get<ParticipanteCelebracao[] | null>(`${endereco}&skip=${skip}&limit=${limit}`)
          .pipe(map((pessoas) => listaOuFalha(pessoas)?.map(comoParticipante) ?? [])),
      ({ codPessoa }) => String(codPessoa) === codigo,
    );
  }

  /** Turns the presence on or off: the same request takes it away again. A code read from a card is sent as text. */
  registrarPresenca({ codCulto, dataCelebracao }: CelebracaoCalendario, codPessoa: number | string) {
    const registro = { codCulto, dataCulto: dataCelebracao, codPessoa };
    return this.http.post<RespostaComando | null>('/RegistrarPresencaCulto', registro);
  }

  salvarPresenca(
    { codCulto, dataCelebracao }: CelebracaoCalendario,
    codPessoa: number,
    qtdeVisitantes: string | number,
  ) {
    const dados = { codCulto, dataCulto: dataCelebracao, codPessoa, qtdeVisitantes };
    return this.http.post('/SalvarDadosAcompanhante', dados, { responseType: 'text' });
  }
}

/** A row of the list: the service may write its numbers as texts. */
export const comoParticipante = (linha: ParticipanteCelebracao) =>
  comNumeros(linha, 'codPessoa', 'acompanhantesReservados', 'acompanhantesPresentes');

/** The address of the paged list. The service expects the word "null" for what is not searched for. */
export const enderecoDosParticipantes = (
  { codCulto, dataCelebracao }: CelebracaoCalendario,
  { pesquisa, codPG, reservas = false }: Filtro,
) =>
  consulta('/ObterListaParticipantes', {
    codCulto,
    dataCulto: dataCelebracao,
    pesquisa: semZeros(pesquisa ?? 'null'),
    codPG: codPG ?? 'null',
    reservas,
  });
