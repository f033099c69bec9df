/*
 * Gathers the kids' areas into one list, to be spread into the full one.
 */
import type { Area } from '../../pedido.ts';
import { recepcao } from './recepcao.ts';
import { reservas } from './reservas.ts';
import { responsavel } from './responsavel.ts';
import { salas } from './salas.ts';

export const kids: Area[] = [recepcao, reservas, responsavel, salas];
