import { tipoDeRegistro } from '@app/shared/infra/navegacao/data-temp-storage.service';

/** A row of the person's events. */
export interface MeuEvento {
  codigo: number;
  descricao?: string | null;
  /** The signed-in person leads the event. */
  responsavel?: boolean;
  /** The event charges for enrolment. */
  eventoPago?: boolean;
  descricaoSituacaoPagamento?: string | null;
  situacaoPagamento?: number;
  linkBoleto?: string | null;
}

export interface DadosPaginaEventoParticipacao {
  codigoEvento: number;
  descricao: string;
  lider: boolean;
}

/** The event that the screens of its leader and its participants are about. */
export const MEU_EVENTO = tipoDeRegistro<DadosPaginaEventoParticipacao>();
