import { Description, EnumClass, OrvEnum } from '@core/enums/orv-enum';

/** What an item of the church's agenda stands for. */
@EnumClass
export class TipoAgenda extends OrvEnum {
  @Description('Culto') static readonly Culto = 1;
  @Description('Evento') static readonly Evento = 2;
  @Description('Escala') static readonly Escala = 3;
  @Description('Ministerio') static readonly Ministerio = 4;
  @Description('Ensino') static readonly Ensino = 5;
}
