/*
 * Gathers the ministry areas in one array; the alias listas leaves the name ministerios free for
 * the export.
 */
import type { Area } from '../../pedido.ts';
import { encontros } from './encontros.ts';
import { escalas } from './escalas.ts';
import { inscricoes } from './inscricoes.ts';
import { ministerios as listas } from './ministerios.ts';
import { participantes } from './participantes.ts';

export const ministerios: Area[] = [listas, participantes, inscricoes, escalas, encontros];
