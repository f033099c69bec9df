import { tipoDeRegistro } from '@app/shared/infra/navegacao/data-temp-storage.service';
import { EventoParaInscricao, OpcaoInscricao } from '../ofertas/registros';

/** Somebody who may be enrolled; a guest has no code. */
export interface PessoaParaInscricao {
  codigo?: number;
  nome: string;
  urlFoto?: string | null;
  sexo?: string | null;
  email?: string | null;
  dataNascimento?: string | null;
  celular?: string | null;
  temPreRequisito?: boolean;
  mensagemErro?: string | null;
  /** No member of the church. */
  participanteExterno?: boolean;
}

export interface ParticipanteInscricao extends PessoaParaInscricao {
  /** Tells entries apart, also those of guests; it stays on the phone. */
  chave: number;
  /** Of the chosen price; 0 is free. */
  codInscricao: number;
  cupom: string;
  /** Per cent, as long as `cupom` is an accepted one. */
  desconto: number;
  /** Answers for the enrolment and pays, but does not take part. */
  apenasPagamento: boolean;
  listaAcompanhante: PessoaParaInscricao[];
}

/** What the service tells of an enrolment that it made. */
export interface RespostaInscricao {
  /** The bill. */
  urlPrincipal?: string | null;
  /** A code to pay with. */
  chaveParaPagamento?: string | null;
  pagoNaSecretaria?: boolean;
  /** The `FormaPagamentoEnum` with which it was made: another choice comes too late. */
  referencia?: string;
}

export interface RespostaDePergunta {
  resposta?: string | number | null;
  codEventoQuestionarioPergunta?: number;
  codEnsinoCursoQuestionarioPergunta?: number;
}

/**
 * One enrolment on its way through its screens: composed, questions answered, paid. They all hold this same object, so
 * that each of them knows when it has been made.
 */
export interface DadosPaginaInscricao {
  ehEvento: boolean;
  eventoSelecionado: EventoParaInscricao;
  /** The prices. */
  inscricoes: OpcaoInscricao[];
  /** The people. */
  perguntaResposta: ParticipanteInscricao[];
  /** The answers to the event's own questions. */
  respostas?: RespostaDePergunta[];
  /** The service has made the enrolment: it must not be asked for again. */
  realizada?: RespostaInscricao;
  /** Only its payment is left, which the person makes elsewhere. */
  aguardando?: boolean;
  /** Nothing is left to be done: the screens lead to the list. */
  concluida?: boolean;
}

export const INSCRICAO = tipoDeRegistro<DadosPaginaInscricao>();

/** A new object for each road: what is chosen on it must not show on the next. */
export const novaInscricao = (
  ehEvento: boolean,
  evento: EventoParaInscricao,
  inscricoes: OpcaoInscricao[],
): DadosPaginaInscricao => ({ ehEvento, eventoSelecionado: { ...evento }, inscricoes, perguntaResposta: [] });

/** By which the service knows what is enrolled in: an event, or a class of a course. */
export const codigoDaInscricao = ({ ehEvento, eventoSelecionado: { codigo, codEnsinoTurma } }: DadosPaginaInscricao) =>
  (ehEvento ? codigo : codEnsinoTurma) ?? 0;
