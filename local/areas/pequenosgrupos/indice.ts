import type { Area } from '../../pedido.ts';
import { grupos } from './grupos.ts';
import { participantes } from './participantes.ts';
import { procura } from './procura.ts';
import { visitantes } from './visitantes.ts';

export const pequenosgrupos: Area[] = [grupos, participantes, procura, visitantes];
