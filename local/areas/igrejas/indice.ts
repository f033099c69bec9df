/*
 * Gathers the church areas into one list for the full one.
 */
import type { Area } from '../../pedido.ts';
import { agenda } from './agenda.ts';
import { reservas } from './reservas.ts';

export const igrejas: Area[] = [agenda, reservas];
