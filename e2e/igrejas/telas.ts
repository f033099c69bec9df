import type { Tela } from '../telas.ts';

export const igrejas: Tela[] = [
  { nome: 'Agenda', endereco: '/igrejasagenda' },
  { nome: 'Agenda, ações', endereco: '/igrejasagenda', passos: ['Noite dos jovens'] },
  { nome: 'Agenda, informações', endereco: '/igrejasagenda', passos: ['Noite dos jovens', 'Informações'] },
  { nome: 'Nossa Igreja', endereco: '/Home.Institucional', quem: 'visitante' },
];
