import type { Tela } from '../telas.ts';

export const financeiro: Tela[] = [
  { nome: 'Contribuições', endereco: '/Home.Pagamentos' },
  { nome: 'Campanhas', endereco: '/campanhas' },
  { nome: 'Campanhas, ações', endereco: '/campanhas', passos: ['Ações de Campanha'] },
  {
    nome: 'Campanha, encerrar participação',
    endereco: '/campanhas/detalhes',
    entrega: { codigo: 2 },
    tipo: 'CAMPANHA',
    passos: ['Encerrar Participação'],
  },
  {
    nome: 'Campanha, participar',
    endereco: '/campanhas/pagamentos',
    entrega: { codigo: 3 },
    tipo: 'CAMPANHA',
    passos: ['Participar'],
  },
  {
    nome: 'Campanha, pagamentos',
    endereco: '/campanhas/pagamentoHistorico',
    entrega: { codigo: 2 },
    tipo: 'CAMPANHA',
    passos: ['Ações de parcela'],
  },
];
