import { tipoDeRegistro } from '@app/shared/infra/navegacao/data-temp-storage.service';

/** What the details of an event or a course are opened with. */
export interface DadosPaginaEvento {
  ehEvento: boolean;
  /** Of the event, or of the course's class. */
  codigo: number;
}

export const EVENTO = tipoDeRegistro<DadosPaginaEvento>();
