import { ParenteMoraJunto } from '../presenca-culto/presenta-culto.service';

/** Somebody for whom places can be reserved. */
export interface PessoaDaCasa extends ParenteMoraJunto {
  presenca: boolean;
  /** The companions whom this person brings. */
  qtdeVisitantes: number;
}
