import type { Tela } from '../telas.ts';

export const comunidade: Tela[] = [
  { nome: 'Aniversários', endereco: '/Home.Aniversariantes' },
  { nome: 'Aniversários, ações', endereco: '/Home.Aniversariantes', passos: ['Cod.'] },
  { nome: 'Aniversários, felicitações', endereco: '/Home.Aniversariantes', passos: ['Cod.', 'Enviar felicitações'] },
  { nome: 'Devocionais', endereco: '/membresiadevocionais' },
  { nome: 'Devocional', endereco: '/membresiadevocionais/devocionais/detalhes/1' },
  { nome: 'Devocional, leitura', endereco: '/membresiadevocionais/devocionais/detalhes/1', passos: ['DIA 2'] },
  { nome: 'Visitantes', endereco: '/visitantesTotalizacao', quem: 'lider' },
  { nome: 'Visitantes de um mês', endereco: '/visitantesTotalizacao', quem: 'lider', passos: ['Células'] },
  { nome: 'Visitantes, celebração', endereco: '/visitantesTotalizacao', quem: 'lider', passos: ['Novo'] },
];
