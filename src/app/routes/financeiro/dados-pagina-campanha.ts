import { tipoDeRegistro } from '@app/shared/infra/navegacao/data-temp-storage.service';

/** What the screens of a campaign are opened with. */
export interface DadosPaginaCampanha {
  codigo: number;
}

export const CAMPANHA = tipoDeRegistro<DadosPaginaCampanha>();
