import type { Area } from '../../pedido.ts';
import { contatos } from './contatos.ts';
import { grupos } from './grupos.ts';
import { lugares } from './lugares.ts';
import { participantes } from './participantes.ts';
import { procura } from './procura.ts';
import { visitantes } from './visitantes.ts';

export const pequenosgrupos: Area[] = [contatos, grupos, lugares, participantes, procura, visitantes];
