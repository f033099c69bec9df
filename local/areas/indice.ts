import type { Area } from '../pedido.ts';
import { amostras } from './amostras.ts';
import { home } from './home.ts';
import { familia } from './familia.ts';
import { fichaMedica } from './ficha-medica.ts';
import { profissional } from './profissional.ts';
import { cadastroPessoal } from './cadastro-pessoal.ts';
import { cadastro } from './cadastro.ts';
import { recados } from './recados.ts';
import { sessao } from './sessao.ts';
import { veiculo } from './veiculo.ts';

/** One file per area of the application. */
export const areas: Area[] = [
  amostras,
  sessao,
  cadastroPessoal,
  familia,
  fichaMedica,
  profissional,
  veiculo,
  home,
  cadastro,
  recados,
];
