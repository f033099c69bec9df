import { KidsCriancaNaSala, KidsPessoa } from './entidades/kids-crianca';
import { KidsHorario, KidsSala } from './entidades/kids-sala';
import { tipoDeRegistro } from '@app/shared/infra/navegacao/data-temp-storage.service';

/** Whose children a volunteer checks in or out. A guardian who was found by QR code has a code only. */
export const RESPONSAVEL = tipoDeRegistro<Pick<KidsPessoa, 'codigo'> & Partial<KidsPessoa>>();

/** The day and time of a reservation. */
export const HORARIO = tipoDeRegistro<KidsHorario>();

export const SALA = tipoDeRegistro<KidsSala>();

/** A child in a room, for its medical record and its check-out. */
export const CRIANCA_NA_SALA = tipoDeRegistro<{ criancaSelecionada: KidsCriancaNaSala; salaSelecionada: KidsSala }>();
