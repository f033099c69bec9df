import { Description, EnumClass, OrvEnum } from '@core/enums/orv-enum';

/** How a volunteer has answered to a duty. */
@EnumClass
export class SituacaoEscala extends OrvEnum {
  @Description('Não Confirmado') static readonly NaoConfirmado = 0;
  @Description('Confirmado') static readonly Confirmado = 1;
  @Description('Recusado') static readonly Recusado = 2;
}
