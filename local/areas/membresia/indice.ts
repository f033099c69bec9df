/*
 * Gathers the membership areas into one array, so a new area has to be added here to belong to
 * membresia.
 */
import type { Area } from '../../pedido.ts';
import { cadastroPessoal } from './cadastro-pessoal.ts';
import { familia } from './familia.ts';
import { fichaMedica } from './ficha-medica.ts';
import { profissional } from './profissional.ts';
import { veiculo } from './veiculo.ts';

export const membresia: Area[] = [cadastroPessoal, familia, fichaMedica, profissional, veiculo];
