import { tipoDeRegistro } from '@app/shared/infra/navegacao/data-temp-storage.service';
import { Campanha } from './campanhas/campanha.service';

/** What the screens of a campaign are opened with; without the record they read it by its code. */
export interface DadosPaginaCampanha {
  codigo: number;
  campanha?: Campanha;
}

export const CAMPANHA = tipoDeRegistro<DadosPaginaCampanha>();
