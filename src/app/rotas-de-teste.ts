import { Routes } from '@angular/router';

/** Only the test build has some: there this file is replaced by rotas-de-teste.testes.ts. */
export const rotasDeTeste: Routes = [];

/** The same below the tabs page, among the screens. */
export const telasDeTeste: Routes = [];
