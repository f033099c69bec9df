import { Description, EnumClass, OrvEnum } from '@core/enums/orv-enum';

/** Why a child was not checked in; 0 or nothing stands for a child who was. */
@EnumClass
export class KidsTipoProblema extends OrvEnum {
  @Description('Multiplas Salas') static readonly MultiplasSalas = 1;
  @Description('Sala não encontrada') static readonly SalaNaoEncontrada = 2;
  @Description('Criança sem reserva') static readonly SemReserva = 3;
}
