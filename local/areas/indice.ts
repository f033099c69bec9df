import type { Area } from '../pedido.ts';
import { amostras } from './amostras.ts';
import { home } from './home.ts';
import { sessao } from './sessao.ts';

/** One file per area of the application. */
export const areas: Area[] = [amostras, sessao, home];
