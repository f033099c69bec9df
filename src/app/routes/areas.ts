import { Routes } from '@angular/router';
import home from '../home/home.routes';
import agendacontatos from './agendacontatos/agendacontatos.routes';
import areaspastorais from './areaspastorais/areaspastorais.routes';
import assembleia from './assembleia/assembleia.routes';
import biblioteca from './biblioteca/biblioteca.routes';
import comunicacoes from './comunicacoes/comunicacoes.routes';
import discipulados from './discipulados/discipulados.routes';
import ensino from './ensino/ensino.routes';
import eventos from './eventos/eventos.routes';
import financeiro from './financeiro/financeiro.routes';
import gestao from './gestao/gestao.routes';
import igrejas from './igrejas/igrejas.routes';
import kids from './kids/kids.routes';
import membresia from './membresia/membresia.routes';
import ministerios from './ministerios/ministerios.routes';
import partners from './partners/partners.routes';
import pequenosgrupos from './pequenosgrupos/pequenosgrupos.routes';
import visita from './visita/visita.routes';

/**
 * The areas below the tabs page, in the order in which their routes are tried. The router has to know every table
 * before it can match an address, so they come in one piece; each screen is loaded when it is first opened.
 */
export default [
  ...membresia,
  ...agendacontatos,
  ...partners,
  ...igrejas,
  ...ensino,
  ...eventos,
  ...discipulados,
  ...biblioteca,
  ...home,
  ...areaspastorais,
  ...gestao,
  ...pequenosgrupos,
  ...comunicacoes,
  ...financeiro,
  ...kids,
  ...ministerios,
  ...visita,
  ...assembleia,
] satisfies Routes;
