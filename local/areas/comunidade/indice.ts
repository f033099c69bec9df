import type { Area } from '../../pedido.ts';

export const comunidade: Area[] = [];
