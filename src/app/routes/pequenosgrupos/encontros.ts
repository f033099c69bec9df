/** A week in which the group meets. */
export interface SemanaPG {
  dataInicial: string;
  descSemana: string;
  relatorioPreenchido: boolean;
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
  /** 1 text, 2 number, 3 a participant of the group, 4 one of `selecao`. */
  tipoResposta: number;
  codPessoaResposta?: number | null;
  descResposta?: string | null;
  descRespostaInt?: number | null;
  selecao?: string | null;
}

export interface OfertaPG {
  /** 0 or less: none was recorded for the date. */
  codLcto: number;
  valorOferta: number;
  botaoExcluir: boolean;
}

/** Why a meeting did not take place. */
export interface OcorrenciaPG {
  /** 0: it did. */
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
  /** Which step the leader took. */
  Mensagem: string;
  DataEncontro: string;
}

export interface IndicacaoPG {
  CodigoPG: number;
  NomeIndicado: string;
  EmailIndicado: string;
  TelefoneIndicado: string;
}

/** What the finder looks for; an empty text does not narrow the search. */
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
  /** A text that holds latitude and longitude as a JSON list. */
  posicao: string;
  /** Below 10 a group's weekday; 10 marks the church, 11 the member's own address. */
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
