import { Description, EnumClass, OrvEnum } from '@core/enums/orv-enum';

/** The ways to call the roll of a meeting. */
@EnumClass
export class TipoPresenca extends OrvEnum {
  @Description('Manual') static readonly Manual = 1;
  @Description('Código') static readonly Codigo = 2;
  @Description('QRCode') static readonly QRCode = 3;
}
