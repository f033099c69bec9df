import { tipoDeSelecao } from '@app/shared/infra/navegacao/data-temp-storage.service';

/** A ministry in which the signed-in person serves. */
export interface Ministerio {
  codMinisterio: number;
  descMinisterio: string;
  /** True when the signed-in person leads this ministry. */
  lider?: boolean;
  qtParticipante: number;
  /** How many enrolments wait for a leader's release. */
  qtInscricao: number;
  /** The ministry's place in the structure of the church. */
  hierarquia?: string | null;
  /** The address of the picture. */
  linkImagem?: string | null;
}

/** The kind of record under which the chosen ministry is kept. `AcoesService` chooses it for the whole area. */
export const MINISTERIO = tipoDeSelecao<Ministerio>();

export enum SituacaoMinisterio {
  Participante = 'P',
  AguardandoLiberacao = 'I',
  ExParticipante = 'N',
}

/** A person of a ministry, whatever their situation in it. */
export interface ParticipanteMinisterio {
  /** The code of the person; `codMinParticipante` is the code of their membership in this ministry. */
  codigo: number;
  codMinParticipante: number;
  nome: string;
  nomeAbreviado: string;
  urlFoto?: string | null;
  dataInicio?: string | null;
  /** The birthday as a text that is shown unchanged. */
  dataNascimento?: string | null;
  idade?: number | null;
  celular?: string | null;
  telefone?: string | null;
  isMembro?: boolean;
  descArrolamento?: string | null;
  nomeDiscipulador?: string | null;
  /** True for somebody who came to the church less than 180 days ago. */
  isNeofito?: boolean;
  /** True when the ministry demands a signed volunteer contract. */
  contratoObrigatorio?: boolean;
  /** The day until which the signed contract holds; empty without a signed one. */
  dataVencimento?: string | null;
  /** The small group to which the person belongs. */
  pgDescricao?: string | null;
  pgLider?: string | null;
  /** The person's attendance in that group, in per cent. */
  pgFrequencia?: number | null;
  motivoDesligamento?: string | null;
}

/** Whether the person needs the contract of the volunteers, and has signed it. */
export interface SituacaoContrato {
  contratoObrigatorio: boolean;
  assinaturaContrato: boolean;
  participaMinisterio: boolean;
  dataVencimento?: string | null;
}

export interface ContratoValido {
  nomeDocumento: string;
  /** The name of the stored file; empty when the church offers no contract. */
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
  /** The day in words, of which the screen shows the first three letters. */
  descData?: string | null;
  data: string;
  hora: string;
  descricao: string;
}
