import { tipoDeRegistro } from '@app/shared/infra/navegacao/data-temp-storage.service';

/** One celebration on its day: what the reservation of places is opened with. */
export interface DadosPaginaCulto {
  /** The worship service's code, "#" and the day: "12#2026-03-01". */
  codigo: string;
  cultoDescricao: string;
  dataCelebracao: string;
  horaInicial: string;
  /** HTML that the church wrote. */
  informacao?: string | null;
}

export const CULTO = tipoDeRegistro<DadosPaginaCulto>();
