import { Description, EnumClass, OrvEnum } from '@core/enums/orv-enum';

/** Where the registration of a visitor was started; one started from a small group carries no origin. */
@EnumClass
export class OrigemCadastroVisitante extends OrvEnum {
  @Description('Pg') static readonly Pg = 1;
  @Description('Culto') static readonly Culto = 2;
  @Description('Auto-cadastro') static readonly AutoCadastro = 3;
  @Description('Kids') static readonly kids = 4;
}
