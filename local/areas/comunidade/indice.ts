/*
 * Gathers the eight areas of this folder into one exported list.
 */
import type { Area } from '../../pedido.ts';
import { aconselhamento } from './aconselhamento.ts';
import { aniversariantes } from './aniversariantes.ts';
import { contatos } from './contatos.ts';
import { devocionais } from './devocionais.ts';
import { entrevista } from './entrevista.ts';
import { parceiros } from './parceiros.ts';
import { timeline } from './timeline.ts';
import { visitantes } from './visitantes.ts';

/**
 * Importing an area above isn't enough: it has to stand here to be exported with the others.
 */
export const comunidade: Area[] = [
  aconselhamento,
  aniversariantes,
  contatos,
  devocionais,
  entrevista,
  parceiros,
  timeline,
  visitantes,
];
