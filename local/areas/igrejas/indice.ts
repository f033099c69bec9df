import type { Area } from '../../pedido.ts';
import { agenda } from './agenda.ts';

export const igrejas: Area[] = [agenda];
