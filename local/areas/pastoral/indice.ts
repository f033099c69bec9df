/*
 * Gathers the three pastoral areas into one array, exported as `pastoral`.
 */
import type { Area } from '../../pedido.ts';
import { discipulados } from './discipulados.ts';
import { pedidos } from './pedidos.ts';
import { visitas } from './visitas.ts';

export const pastoral: Area[] = [discipulados, pedidos, visitas];
