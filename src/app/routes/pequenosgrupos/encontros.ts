/** A week in which the group meets. */
export interface SemanaPG {
  dataInicial: string;
  descSemana: string;
  /** The service may leave it out of a week without a report. */
  relatorioPreenchido?: boolean | null;
  descQuantidadePresenca?: string | null;
}

export interface ChamadaPG {
  codPessoa: number;
  nome: string;
  nomeAbreviado: string;
  urlFoto?: string | null;
  presenca: boolean;
  faltaJustificada: boolean;
  situacao?: string;
  temDiscipulado?: boolean;
  discipulado?: boolean;
}

export interface PerguntaRespostaPG {
  codQuestionario: number;
  codPergunta: number;
  descPergunta: string;
  /** The kind of answer: 1 a text, 2 a number, 3 a participant of the group, 4 one of the options in `selecao`. */
  tipoResposta: number;
  codPessoaResposta?: number | null;
  descResposta?: string | null;
  descRespostaInt?: number | null;
  selecao?: string | null;
}

export interface OfertaPG {
  /** The code of the offering; 0 or less when none was recorded for the date. */
  codLcto: number;
  /** A number of the service, or the text of the field. */
  valorOferta: string | number | null;
  botaoExcluir: boolean;
}

/** The record of a meeting that did not take place. */
export interface OcorrenciaPG {
  /** 0 when the meeting did take place. */
  codigo: number;
  motivo?: string | null;
}

export interface NovaOcorrenciaPG {
  CodPG: number;
  Data: string;
  Motivo: string;
  Situacao: true;
}

export interface LogPG {
  CodPG: number;
  /** What the leader did, in words. */
  Mensagem: string;
  DataEncontro: string;
}

export interface IndicacaoPG {
  CodigoPG: number;
  NomeIndicado: string;
  EmailIndicado: string;
  TelefoneIndicado: string;
}

/** The filters of the search for a group. An empty text, or -1 for the weekday, finds all groups. */
export interface FiltroMapaPG {
  nomeLider: string;
  descPg: string;
  descCidade: string;
  descBairro: string;
  descPerfil: string;
  diaSemana: number;
}

export interface Lugar {
  endereco?: string | null;
  numero?: string | number | null;
  cep?: string | null;
  bairro?: string | null;
  cidade?: string | null;
  uf?: string | null;
}

export interface PontoDoMapaPG extends Lugar {
  codigo: number;
  id: number;
  descricao: string;
  /** Latitude and longitude as a text, such as "[-25.4, -49.2]". */
  posicao: string;
  /** Below 10 it is a group's weekday. 10 marks the church, and 11 the member's own address. */
  diaEncontro?: number | null;
  diaSemana?: string | null;
  horaEncontro?: string | null;
  descPerfil?: string | null;
  jaMatriculado?: boolean;
  nomeIgreja?: string | null;
  funcaoLider?: string | null;
  nome?: string | null;
  email?: string | null;
  celular?: string | null;
}
