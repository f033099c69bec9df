import { Description, EnumClass, OrvEnum } from '@core/enums/orv-enum';

/** The alternatives of an assembly's question. */
@EnumClass
export class NumeroResposta extends OrvEnum {
  @Description('Resposta1') static readonly Resposta1 = 1;
  @Description('Resposta2') static readonly Resposta2 = 2;
  @Description('Resposta3') static readonly Resposta3 = 3;
  @Description('Resposta4') static readonly Resposta4 = 4;
  @Description('Resposta5') static readonly Resposta5 = 5;
}
