/*
 * Gathers the enrolment and participation areas into one exported list.
 */
import type { Area } from '../../pedido.ts';
import { inscricoes } from './inscricoes.ts';
import { participacao } from './participacao.ts';

export const eventos: Area[] = [inscricoes, participacao];
