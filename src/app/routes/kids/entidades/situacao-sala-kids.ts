import { Description, EnumClass, OrvEnum } from '@core/enums/orv-enum';

@EnumClass
export class SituacaoSalaKids extends OrvEnum {
  @Description('Aberto') static readonly Aberto = 1;
  @Description('Fechado') static readonly Fechado = 2;
  @Description('Não aberto check-in') static readonly NaoAbertoCheckin = 3;
}
