import { tipoDeRegistro } from '@app/shared/infra/navegacao/data-temp-storage.service';
import type { EventoParaInscricao } from './ofertas/registros';

/** What the details of an event or a course are opened with. */
export interface DadosPaginaEvento {
  ehEvento: boolean;
  /** Of the event, or of the course's class. */
  codigo: number;
  /** Where the opener has it; else it is read by its code. */
  eventoSelecionado?: EventoParaInscricao;
}

export const EVENTO = tipoDeRegistro<DadosPaginaEvento>();
