import { Description, EnumClass, OrvEnum } from '@core/enums/orv-enum';

/** How the payment of an enrolment stands. */
@EnumClass
export class SituacaoInscricaoPagamentoEnum extends OrvEnum {
  @Description('Pendente') static readonly Pendente = 0;
  static readonly Pago = 1;
  static readonly Gratuito = 2;
  static readonly Cupom = 3;
}
