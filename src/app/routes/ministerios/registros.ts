import { tipoDeSelecao } from '@app/shared/infra/navegacao/data-temp-storage.service';

/** A row of the person's ministries. */
export interface Ministerio {
  codMinisterio: number;
  descMinisterio: string;
  /** The signed-in person leads this ministry. */
  lider?: boolean;
  qtParticipante: number;
  /** Enrolments that wait for a leader's release. */
  qtInscricao: number;
  /** Its place in the church's structure. */
  hierarquia?: string | null;
  /** The picture. */
  linkImagem?: string | null;
}

/** The ministry on which all screens of the area work: `AcoesService` chooses it. */
export const MINISTERIO = tipoDeSelecao<Ministerio>();

export enum SituacaoMinisterio {
  Participante = 'P',
  AguardandoLiberacao = 'I',
  ExParticipante = 'N',
}

/** A person of a ministry, whatever their situation in it. */
export interface ParticipanteMinisterio {
  /** The person's code; `codMinParticipante` is that of their place in the ministry. */
  codigo: number;
  codMinParticipante: number;
  nome: string;
  nomeAbreviado: string;
  urlFoto?: string | null;
  dataInicio?: string | null;
  /** As it is to be shown. */
  dataNascimento?: string | null;
  idade?: number | null;
  celular?: string | null;
  telefone?: string | null;
  isMembro?: boolean;
  descArrolamento?: string | null;
  nomeDiscipulador?: string | null;
  /** Came to the church less than 180 days ago. */
  isNeofito?: boolean;
  /** The ministry demands a signed volunteer contract. */
  contratoObrigatorio?: boolean;
  /** Until when the person's signed contract holds; none without one. */
  dataVencimento?: string | null;
  /** The small group to which the person belongs. */
  pgDescricao?: string | null;
  pgLider?: string | null;
  /** Attendance there, in per cent. */
  pgFrequencia?: number | null;
  motivoDesligamento?: string | null;
}

/** The enrolments that wait for a leader's release. */
export interface Pendencias {
  quantidadeAguardandoLiberacao: number;
  /** How long the first of them has waited. */
  diasAguardando: number;
}

/** How the person stands to the contract that volunteers sign. */
export interface SituacaoContrato {
  contratoObrigatorio: boolean;
  assinaturaContrato: boolean;
  participaMinisterio: boolean;
  dataVencimento?: string | null;
}

export interface ContratoValido {
  nomeDocumento: string;
  /** The stored file; none when the church has made no contract available. */
  nomeInternoDocumento?: string | null;
  validade: unknown;
}

export interface AssinaturaContrato {
  descricao: 'CONTRATO DE VOLUNTARIADO';
  nomeDocumento: string;
  nomeInternoDocumento: string;
  contratoVoluntariado: true;
  validade: unknown;
}

export interface DiaDoCalendario {
  /** The day in words, of which the beginning is shown. */
  descData?: string | null;
  data: string;
  hora: string;
  descricao: string;
}
