import type { Tela } from '../telas.ts';

export const igrejas: Tela[] = [];
