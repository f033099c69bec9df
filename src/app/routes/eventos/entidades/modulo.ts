import { Description, EnumClass, OrvEnum } from '@core/enums/orv-enum';

/** The areas of the church-management service, with the numbers that it uses for them. */
@EnumClass
export class Modulo extends OrvEnum {
  @Description('Áreas Pastorais') static readonly AreasPastorais = 1;
  @Description('Biblioteca') static readonly Biblioteca = 2;
  @Description('Configurações') static readonly Configuracoes = 3;
  @Description('Discipulados') static readonly Discipulados = 4;
  static readonly Ensino = 14;
  @Description('Eventos') static readonly Eventos = 5;
  @Description('Financeiro') static readonly Financeiro = 6;
  @Description('Igrejas') static readonly Igrejas = 7;
  static readonly Kids = 13;
  @Description('Membresia') static readonly Membresia = 8;
  @Description('Ministérios') static readonly Ministerios = 9;
  @Description('Patrimônio') static readonly Patrimonio = 10;
  @Description('Pequenos Grupos') static readonly PequenosGrupos = 11;
  @Description('Portal') static readonly Portal = 12;
}
