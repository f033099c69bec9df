import { tipoDeSelecao } from '@app/shared/infra/navegacao/data-temp-storage.service';

/** A row of the person's groups. */
export interface PequenoGrupo {
  codPG: number;
  descPG: string;
  /** The signed-in person leads this group. */
  lider?: boolean;
  qtParticipante: number;
  qtVisitante: number;
  /** Enrolments that wait for a leader's release. */
  qtInscricao: number;
  /** The group may be multiplied from the application. */
  multiplicacaoApp?: boolean;
  descDiaEncontro?: string | null;
  horaEncontro?: string | null;
  funcaoLider?: string | null;
  nomeLider?: string | null;
  descNivelSuperior?: string | null;
  frequencia?: number | null;
  descFrequencia?: string | null;
}

/** The group on which all screens of the area work: `ActionSheetAcoesService` chooses it. */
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
  /** The person's code; `codPGParticipante` is that of their place in the group. */
  codigo: number;
  codPGParticipante: number;
  nome: string;
  nomeAbreviado: string;
  /** The photo. */
  url?: string | null;
  dataInicio?: string | null;
  idade?: number | null;
  isMembro?: boolean;
  /** Came to the church less than 180 days ago. */
  isNeofito?: boolean;
  isResponsavel?: boolean;
  isTreinamento?: boolean;
  descLider?: string | null;
  descArrolamento?: string | null;
  nomeDiscipulador?: string | null;
  /** Attendance in per cent. */
  frequencia?: number | null;
  tipoParticipante?: number | null;
  motivoDesligamento?: string | null;
  dataConvite?: string | null;
  dataAceite?: string | null;
  dataRecusa?: string | null;
}

export interface LiderPG {
  codigo: number;
  nome: string;
  descFuncao: string;
  email?: string | null;
  celular?: string | null;
}

export interface ConfiguracaoPG {
  /** The meeting report has an offering step. */
  receberOferta: boolean;
  /** Leaders may only look at a participant's record, and not change the photo. */
  bloquearLiderAlterarCadastro: boolean;
}

export interface PendenciasPG {
  quantidadeAguardandoLiberacao: number;
  /** Since the oldest enrolment. */
  diasAguardando: number;
}
