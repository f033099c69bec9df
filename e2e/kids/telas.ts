import type { Tela } from '../telas.ts';

export const kids: Tela[] = [];
