import { Description, EnumClass, OrvEnum } from '@core/enums/orv-enum';

/** How the payment of an enrolment stands. */
@EnumClass
export class SituacaoInscricaoPagamentoEnum extends OrvEnum {
  @Description('Pendente') static readonly Pendente = 0;
  @Description('Pago') static readonly Pago = 1;
  @Description('Gratuito') static readonly Gratuito = 2;
  @Description('Cupom de desconto') static readonly Cupom = 3;
}
