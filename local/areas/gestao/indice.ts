/*
 * Gathers the management areas into one list, to be spread into the full one.
 */
import type { Area } from '../../pedido.ts';
import { compromissos } from './compromissos.ts';
import { estatistica } from './estatistica.ts';
import { presencas } from './presencas.ts';

export const gestao: Area[] = [compromissos, estatistica, presencas];
