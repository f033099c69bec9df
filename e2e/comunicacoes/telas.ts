import type { Tela } from '../telas.ts';

export const comunicacoes: Tela[] = [
  { nome: 'Mural', endereco: '/Home.Publicacao' },
  { nome: 'Mural, comentários', endereco: '/Home.Publicacao', passos: ['Ver 2 comentários'] },
  { nome: 'Mural, destinatários', endereco: '/Home.Publicacao', passos: ['e mais'] },
  { nome: 'Mural, mensagem', endereco: '/Home.Publicacao', passos: ['Carona'] },
  { nome: 'Mural, escrever', endereco: '/Home.Publicacao', passos: ['Escrever uma publicação'] },
];
