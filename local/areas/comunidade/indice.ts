import type { Area } from '../../pedido.ts';
import { aconselhamento } from './aconselhamento.ts';
import { aniversariantes } from './aniversariantes.ts';
import { devocionais } from './devocionais.ts';
import { entrevista } from './entrevista.ts';
import { timeline } from './timeline.ts';
import { visitantes } from './visitantes.ts';

export const comunidade: Area[] = [aconselhamento, aniversariantes, devocionais, entrevista, timeline, visitantes];
