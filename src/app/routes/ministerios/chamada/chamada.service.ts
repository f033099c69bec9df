import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { listaOuFalha, registroOuFalha } from '@core/requests/respostas';
import { tipoDeRegistro } from '@app/shared/infra/navegacao/data-temp-storage.service';
import { lerPaginas } from '@app/shared/infra/requisicoes/procurar-nas-paginas';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';

/** A meeting that was scheduled. */
export interface Agendamento {
  codigo: number;
  data: string;
  hora: string;
  descricao: string;
}

export type NovoAgendamento = Omit<Agendamento, 'codigo'> & { codMinisterio: number };

/** A meeting at which the roll can be called. */
export interface Encontro {
  codigo: number;
  data: string;
  hora: string;
  descricaoCurta: string;
  naoRealizado?: boolean;
}

export interface DadosPaginaEncontro extends Encontro {
  /** A value of `TipoPresenca`. */
  presencaPor: number;
}

/** The meeting whose roll is called. */
export const ENCONTRO = tipoDeRegistro<DadosPaginaEncontro>();

/** The service's record of a meeting. It is sent back complete, with the report added. */
export interface RegistroReuniao extends Record<string, unknown> {
  /** What was written about the meeting so far. */
  reuniao?: string | null;
  /** The meeting did not take place: what was written is the reason. */
  naoRealizado?: boolean | null;
}

export interface LinhaChamada {
  codPessoa: number;
  codMinParticipante: number;
  urlFoto?: string | null;
  nome: string;
  presenca?: boolean;
}

type Situacao = 'P' | 'F';

/** The requests about the meetings of a ministry. */
@Injectable({ providedIn: 'root' })
export class ChamadaService {
  private readonly http = inject(HttpClient);

  obterListaMinisterioChamadaDatas(codigoMinisterio: number) {
    return this.http.get<Agendamento[]>(consulta('ListarMinisterioChamadaDatas', { codigoMinisterio }));
  }

  salvarAgendamento(agendamento: NovoAgendamento) {
    return this.gravar('SalvarMinisterioAgendamento', agendamento);
  }

  excluirAgendamento(codigoCalendario: number) {
    return this.gravar(consulta('ExcluirMinisterioAgendamento', { codigoCalendario }));
  }

  obterListaDatasEncontros(codigoMinisterio: number) {
    return this.http.get<Encontro[]>(consulta('ComboMinisterioChamadaDatas', { codigoMinisterio }));
  }

  popularPresencaMinisterio(codigoMinisterio: number, codigoMinCalendario: number) {
    const endereco = consulta('PopularPresencaMinisterio', { codigoMinisterio, codigoMinCalendario });
    return this.http.post<RegistroReuniao | null>(endereco, null).pipe(map(registroOuFalha));
  }

  salvarRelato(registro: RegistroReuniao) {
    return this.gravar('SalvarMinisterioReuniao', registro);
  }

  salvarPresencaMinisterio(codMinParticipante: number, codigoCalendario: number, situacao: Situacao) {
    return this.gravar(consulta('SalvarPresencaMinisterio', { codMinParticipante, codigoCalendario, situacao }));
  }

  salvarPresencaPorCodigoMinisterio(codigoPessoa: string, codigoCalendario: number) {
    return this.gravar(consulta('SalvarPresencaPorCodigoMinisterio', { codigoPessoa, codigoCalendario }));
  }

  /** What the roll says of these people now. Newcomers may have pushed some of them far down. */
  obterChamadaDe(pessoas: readonly LinhaChamada[], codigoCalendario: number) {
    const endereco = enderecoDaChamada(codigoCalendario, false);
    return lerPaginas(
      (skip, limit) =>
        this.http
          .get<LinhaChamada[] | null>(`${endereco}&skip=${skip}&limit=${limit}`)
          .pipe(map((linhas) => listaOuFalha(linhas) ?? [])),
      (lidas) => {
        const codigos = new Set(lidas.map(({ codMinParticipante }) => codMinParticipante));
        return pessoas.every(({ codMinParticipante }) => codigos.has(codMinParticipante));
      },
    );
  }

  salvarVariasPresenca(codCalendario: number, presencas: (LinhaChamada & { situacao: Situacao })[]) {
    return this.gravar(consulta('SalvarVariasPresencaMinisterio', { codCalendario }), presencas);
  }

  /** The reply is taken as text, because one that is not JSON would count as a failure. */
  private gravar(endereco: string, corpo: object | null = null) {
    return this.http.post(endereco, corpo, { responseType: 'text' });
  }
}

/** The address of the roll, which is handed out page by page. */
export const enderecoDaChamada = (codigoCalendario: number, soPresenca: boolean) =>
  consulta('/ObterListaChamadaMinisterio', { codigoCalendario, soPresenca });
