import { Description, EnumClass, OrvEnum } from '@core/enums/orv-enum';

/** The application through which a person joins the quorum of an assembly. */
@EnumClass
export class Sistema extends OrvEnum {
  @Description('Portal') static readonly Portal = 1;
  @Description('Gestão') static readonly Gestao = 2;
}
