import type { Area } from '../../pedido.ts';
import { participacao } from './participacao.ts';

export const eventos: Area[] = [participacao];
