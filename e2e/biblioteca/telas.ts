import type { Tela } from '../telas.ts';

export const biblioteca: Tela[] = [
  { nome: 'Bíblia, referências', endereco: '/bibliotecabiblia' },
  { nome: 'Bíblia', endereco: '/bibliotecabiblia', quem: 'visitante', passos: ['Rute', 'Concluir'] },
  { nome: 'Hinário', endereco: '/hinario', quem: 'visitante' },
  { nome: 'Hinário, canção', endereco: '/hinario', passos: ['Luz do caminho'] },
  { nome: 'Reserva de livros', endereco: '/bibliotecaacervos' },
  { nome: 'Reserva de um livro', endereco: '/bibliotecaacervos/reserva/2' },
];
