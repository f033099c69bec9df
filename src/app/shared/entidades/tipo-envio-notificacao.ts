import { EnumClass, OrvEnum } from '@core/enums/orv-enum';

/** What the message modal sends. */
@EnumClass
export class TipoEnvioNotificacao extends OrvEnum {
  /** A note to one person. */
  static readonly Geral = 1;
  /** A notice to every student of a class. */
  static readonly Ensino = 2;
  /** A notice to everybody enrolled in an event. */
  static readonly Evento = 3;
}
