/*
 * Joins this folder's two areas, classes and lessons, into one list.
 */
import type { Area } from '../../pedido.ts';
import { aulas } from './aulas.ts';
import { turmas } from './turmas.ts';

export const ensino: Area[] = [turmas, aulas];
