import { Description, EnumClass, OrvEnum } from '@core/enums/orv-enum';

/** The days by which a list of worship services is narrowed. */
@EnumClass
export class FiltroDataCulto extends OrvEnum {
  @Description('Todos') static readonly Todos = 0;
  @Description('Hoje') static readonly Hoje = 1;
  @Description('Amanhã') static readonly Amanha = 2;
  @Description('Outro') static readonly Outro = 3;
}
