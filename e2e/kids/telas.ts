import type { Tela } from '../telas.ts';

const HUB = '/Home.EventosKidsParticipante';

export const kids: Tela[] = [
  { nome: 'Kids', endereco: HUB },
  { nome: 'Kids, legenda', endereco: HUB, passos: ['Legenda dos ícones'] },
  { nome: 'Kids, ações', endereco: HUB, passos: ['Ações'] },
  { nome: 'Kids, voluntário', endereco: HUB, quem: 'lider', passos: ['Voluntário'] },
  { nome: 'Autorizados', endereco: '/Home.EventosKidsAutorizado' },
];
