import { Description, EnumClass, OrvEnum } from '@core/enums/orv-enum';

/** The steps in which a passage is chosen. */
@EnumClass
export class BibliaReferencias extends OrvEnum {
  @Description('Livro') static readonly Livro = 0;
  @Description('Capítulo') static readonly Capitulo = 1;
  @Description('Versículo') static readonly Versiculo = 2;
}
