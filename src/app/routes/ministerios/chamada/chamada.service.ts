import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { registroOuFalha } from '@core/search/respostas';
import { tipoDeRegistro } from '@app/shared/infra/navegacao/data-temp-storage.service';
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
  /** A `TipoPresenca`. */
  presencaPor: number;
}

/** The meeting whose roll is called. */
export const ENCONTRO = tipoDeRegistro<DadosPaginaEncontro>();

/** What the service keeps of a meeting: it goes back whole, with the report in it. */
export type RegistroReuniao = Record<string, unknown>;

export interface LinhaChamada {
  codPessoa: number;
  codMinParticipante: number;
  urlFoto?: string | null;
  nome: string;
  presenca?: boolean;
}

type Situacao = 'P' | 'F';

/** The meetings of a ministry. */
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

  /** The code as it was typed or read. */
  salvarPresencaPorCodigoMinisterio(codigoPessoa: string, codigoCalendario: number) {
    return this.gravar(consulta('SalvarPresencaPorCodigoMinisterio', { codigoPessoa, codigoCalendario }));
  }

  salvarVariasPresenca(codCalendario: number, presencas: (LinhaChamada & { situacao: Situacao })[]) {
    return this.gravar(consulta('SalvarVariasPresencaMinisterio', { codCalendario }), presencas);
  }

  /** As text: nobody reads the reply. */
  private gravar(endereco: string, corpo: object | null = null) {
    return this.http.post(endereco, corpo, { responseType: 'text' });
  }
}
