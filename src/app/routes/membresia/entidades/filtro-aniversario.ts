import { Description, EnumClass, OrvEnum } from '@core/enums/orv-enum';

/** The periods of the birthday lists. */
@EnumClass
export class FiltroAniversario extends OrvEnum {
  @Description('HOJE') static readonly HOJE = 0;
  @Description('SEMANA') static readonly SEMANA = 1;
  @Description('MÊS') static readonly MES = 2;
}

/** The words for each period at the end of the heading of its list. */
@EnumClass
export class FiltroAniversarioDesc extends OrvEnum {
  @Description('HOJE') static readonly HOJE = 'de hoje';
  @Description('SEMANA') static readonly SEMANA = 'da semana';
  @Description('MÊS') static readonly MES = 'do mês';
}
