import { abrirAba, type Page } from '../base.ts';
import type { Tela } from '../telas.ts';

const reserva = [
  'Fechar',
  (page: Page) => abrirAba(page, 'Todos'),
  'Celebração da noite',
  (page: Page) => page.getByRole('switch', { name: 'Presença de Marina' }).click(),
];

export const igrejas: Tela[] = [
  { nome: 'Agenda', endereco: '/igrejasagenda' },
  { nome: 'Agenda, ações', endereco: '/igrejasagenda', passos: ['Noite dos jovens'] },
  { nome: 'Agenda, informações', endereco: '/igrejasagenda', passos: ['Noite dos jovens', 'Informações'] },
  { nome: 'Nossa Igreja', endereco: '/Home.Institucional', quem: 'visitante' },
  { nome: 'Reserva de vagas', endereco: '/Home.ConfirmacaoPresencaCulto', passos: ['Fechar'] },
  { nome: 'Reserva de vagas, sobre', endereco: '/Home.ConfirmacaoPresencaCulto' },
  {
    nome: 'Reserva de vagas, data',
    endereco: '/Home.ConfirmacaoPresencaCulto',
    passos: ['Fechar', (page) => abrirAba(page, 'Outro')],
  },
  { nome: 'Reserva', endereco: '/Home.ConfirmacaoPresencaCulto', passos: reserva },
  {
    nome: 'Reserva, acompanhantes',
    endereco: '/Home.ConfirmacaoPresencaCulto',
    passos: [...reserva, '0 Acompanhantes'],
  },
];
