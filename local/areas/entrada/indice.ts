/*
 * Gathers the registration and session areas into one exported list.
 */
import type { Area } from '../../pedido.ts';
import { cadastro } from './cadastro.ts';
import { sessao } from './sessao.ts';

export const entrada: Area[] = [cadastro, sessao];
