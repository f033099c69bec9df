import type { Area } from '../../pedido.ts';
import { assembleias } from './assembleias.ts';

export const assembleia: Area[] = [assembleias];
