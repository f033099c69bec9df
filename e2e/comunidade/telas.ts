import type { Tela } from '../telas.ts';

export const comunidade: Tela[] = [];
