import { tipoDeRegistro } from '@app/shared/infra/navegacao/data-temp-storage.service';
import { ChamadaPG } from '../encontros';
import { LeituraDoPasso } from './passo';
import { PassosDoRelatorio } from './passos';

/** The meeting that a leader reports. */
export interface EncontroPG {
  codPG: number;
  dataEncontro: string;
  /** The report was complete before. */
  preenchido: boolean;
  /** The roll, as the week was tapped. */
  chamada: LeituraDoPasso<ChamadaPG>;
  passos: PassosDoRelatorio;
}

export const ENCONTRO_PG = tipoDeRegistro<EncontroPG>();
