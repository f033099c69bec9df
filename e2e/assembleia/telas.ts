import type { Tela } from '../telas.ts';

export const assembleia: Tela[] = [
  { nome: 'Assembleias', endereco: '/assembleialista' },
  { nome: 'Assembleia', endereco: '/assembleialista', passos: ['Assembleia ordinária', 'Sim'] },
];
