import { Description, EnumClass, OrvEnum } from '@core/enums/orv-enum';

/** The tabs of the rooms, in their order. */
@EnumClass
export class TipoListaSala extends OrvEnum {
  @Description('Passadas') static readonly Passadas = 0;
  @Description('Disponiveis') static readonly Disponiveis = 1;
  @Description('Futuras') static readonly Futuras = 2;
}
