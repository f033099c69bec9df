/*
 * Collects this folder's two areas into one exported list.
 */
import type { Area } from '../../pedido.ts';
import { acervos } from './acervos.ts';
import { hinario } from './hinario.ts';

export const biblioteca: Area[] = [acervos, hinario];
