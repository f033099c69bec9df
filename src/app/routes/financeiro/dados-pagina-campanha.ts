import { tipoDeRegistro } from '@app/shared/infra/navegacao/data-temp-storage.service';
import { Campanha } from './campanhas/campanha.service';

/** What the screens of a campaign are opened with; without the record they read it by its code. */
export interface DadosPaginaCampanha {
  codigo: number;
  campanha?: Campanha;
  /** The details of the campaign have opened the screen, and lie below it. */
  dosDetalhes?: boolean;
}

export const CAMPANHA = tipoDeRegistro<DadosPaginaCampanha>();
