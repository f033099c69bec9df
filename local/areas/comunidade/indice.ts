import type { Area } from '../../pedido.ts';
import { aniversariantes } from './aniversariantes.ts';
import { devocionais } from './devocionais.ts';
import { visitantes } from './visitantes.ts';

export const comunidade: Area[] = [aniversariantes, devocionais, visitantes];
