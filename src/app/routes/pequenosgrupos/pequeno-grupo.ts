import { tipoDeSelecao } from '@app/shared/infra/navegacao/data-temp-storage.service';

/** A group to which the signed-in person belongs. */
export interface PequenoGrupo {
  codPG: number;
  descPG: string;
  /** True when the signed-in person leads this group. */
  lider?: boolean;
  qtParticipante: number;
  qtVisitante: number;
  /** How many enrolments wait for a leader's release. */
  qtInscricao: number;
  /** True when the application may offer to multiply the group. */
  multiplicacaoApp?: boolean;
  descDiaEncontro?: string | null;
  horaEncontro?: string | null;
  funcaoLider?: string | null;
  nomeLider?: string | null;
  descNivelSuperior?: string | null;
  frequencia?: number | null;
  descFrequencia?: string | null;
}

/** The kind of record under which the chosen group is kept. `ActionSheetAcoesService` chooses it for the whole area. */
export const PG = tipoDeSelecao<PequenoGrupo>();

export enum SituacaoPG {
  Participante = 'P',
  Visitante = 'V',
  AguardandoLiberacao = 'I',
  ExParticipante = 'N',
  Recusado = 'R',
}

/** A person of a group, whatever their situation in it. */
export interface ParticipantePG {
  /** The code of the person; `codPGParticipante` is the code of their membership in this group. */
  codigo: number;
  codPGParticipante: number;
  nome: string;
  nomeAbreviado: string;
  /** The address of the photo. */
  url?: string | null;
  dataInicio?: string | null;
  idade?: number | null;
  isMembro?: boolean;
  /** True for somebody who came to the church less than 180 days ago. */
  isNeofito?: boolean;
  isResponsavel?: boolean;
  isTreinamento?: boolean;
  descLider?: string | null;
  descArrolamento?: string | null;
  nomeDiscipulador?: string | null;
  /** The attendance in per cent. */
  frequencia?: number | null;
  tipoParticipante?: number | null;
  motivoDesligamento?: string | null;
  dataConvite?: string | null;
  dataAceite?: string | null;
  dataRecusa?: string | null;
}

export interface ConfiguracaoPG {
  /** True when the meeting report asks for the offering. */
  receberOferta: boolean;
  /** True when leaders may only read a participant's record, and not change the photo. */
  bloquearLiderAlterarCadastro?: boolean;
}
