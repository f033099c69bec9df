import { Description, EnumClass, OrvEnum } from '@core/enums/orv-enum';

@EnumClass
export class TipoSanguineo extends OrvEnum {
  @Description('A+') static readonly 'A+' = 'A+';
  @Description('A-') static readonly 'A-' = 'A-';
  @Description('B+') static readonly 'B+' = 'B+';
  @Description('B-') static readonly 'B-' = 'B-';
  @Description('AB+') static readonly 'AB+' = 'AB+';
  @Description('AB-') static readonly 'AB-' = 'AB-';
  @Description('O+') static readonly 'O+' = 'O+';
  @Description('O-') static readonly 'O-' = 'O-';
}
