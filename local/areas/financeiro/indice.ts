/*
 * Gathers the finance areas into one list, to be spread into the full one.
 */
import type { Area } from '../../pedido.ts';
import { campanhas } from './campanhas.ts';
import { extrato } from './extrato.ts';
import { ofertas } from './ofertas.ts';

export const financeiro: Area[] = [campanhas, extrato, ofertas];
