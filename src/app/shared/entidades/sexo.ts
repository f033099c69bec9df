import { Description, EnumClass, OrvEnum } from '@core/enums/orv-enum';

@EnumClass
export class Sexo extends OrvEnum {
  @Description('MASCULINO') static readonly MASCULINO = 'MASCULINO';
  @Description('FEMININO') static readonly FEMININO = 'FEMININO';
}

/** For lists that also admit both sexes. */
@EnumClass
export class SexoAmbos extends OrvEnum {
  @Description('MASCULINO') static readonly MASCULINO = 'MASCULINO';
  @Description('FEMININO') static readonly FEMININO = 'FEMININO';
  @Description('AMBOS') static readonly AMBOS = 'AMBOS';
}

@EnumClass
export class SexoAmbosNumerico extends OrvEnum {
  @Description('MASCULINO') static readonly MASCULINO = 1;
  @Description('FEMININO') static readonly FEMININO = 2;
  @Description('AMBOS') static readonly AMBOS = 0;
}
