import { Description, EnumClass, OrvEnum } from '@core/enums/orv-enum';

/** The service counts the days from Sunday, but lists on the screen begin with Monday. */
@EnumClass
export class DiaSemana extends OrvEnum {
  @Description('Segunda-Feira') static readonly Segunda = 1;
  @Description('Terça-Feira') static readonly Terca = 2;
  @Description('Quarta-Feira') static readonly Quarta = 3;
  @Description('Quinta-Feira') static readonly Quinta = 4;
  @Description('Sexta-Feira') static readonly Sexta = 5;
  @Description('Sábado') static readonly Sabado = 6;
  @Description('Domingo') static readonly Domingo = 0;
}
