import { Description, EnumClass, OrvEnum } from '@core/enums/orv-enum';

/** What a QR code is read for: it holds the guardian's code, the child's code or the printer's name. */
@EnumClass
export class QrCode extends OrvEnum {
  @Description('Checkin') static readonly Checkin = 1;
  @Description('Checkout') static readonly Checkout = 2;
  @Description('Etiqueta') static readonly Etiqueta = 3;
}
