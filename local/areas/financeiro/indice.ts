import type { Area } from '../../pedido.ts';
import { campanhas } from './campanhas.ts';
import { extrato } from './extrato.ts';

export const financeiro: Area[] = [campanhas, extrato];
