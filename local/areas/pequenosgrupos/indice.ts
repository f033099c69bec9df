/*
 * Gathers the areas of the small groups into one array; a further area has to be imported here and
 * added to that array to be part of what this module exports.
 */
import type { Area } from '../../pedido.ts';
import { contatos } from './contatos.ts';
import { grupos } from './grupos.ts';
import { inscricoes } from './inscricoes.ts';
import { lugares } from './lugares.ts';
import { material } from './material.ts';
import { multiplicacao } from './multiplicacao.ts';
import { participantes } from './participantes.ts';
import { procura } from './procura.ts';
import { relatorio } from './relatorio.ts';
import { visitantes } from './visitantes.ts';

export const pequenosgrupos: Area[] = [
  contatos,
  grupos,
  inscricoes,
  lugares,
  material,
  multiplicacao,
  participantes,
  procura,
  relatorio,
  visitantes,
];
