import type { Area } from '../pedido.ts';
import { amostras } from './amostras.ts';
import { assembleia } from './assembleia/indice.ts';
import { biblioteca } from './biblioteca/indice.ts';
import { comunidade } from './comunidade/indice.ts';
import { ensino } from './ensino/indice.ts';
import { entrada } from './entrada/indice.ts';
import { eventos } from './eventos/indice.ts';
import { financeiro } from './financeiro/indice.ts';
import { gestao } from './gestao/indice.ts';
import { home } from './home.ts';
import { igrejas } from './igrejas/indice.ts';
import { kids } from './kids/indice.ts';
import { membresia } from './membresia/indice.ts';
import { ministerios } from './ministerios/indice.ts';
import { mural } from './mural.ts';
import { pastoral } from './pastoral/indice.ts';
import { pequenosgrupos } from './pequenosgrupos/indice.ts';
import { recados } from './recados.ts';

/** One folder per area of the application, laid out like its screens. */
export const areas: Area[] = [
  amostras,
  home,
  mural,
  recados,
  ...assembleia,
  ...biblioteca,
  ...comunidade,
  ...ensino,
  ...entrada,
  ...eventos,
  ...financeiro,
  ...gestao,
  ...igrejas,
  ...kids,
  ...membresia,
  ...ministerios,
  ...pastoral,
  ...pequenosgrupos,
];
