import { Routes } from '@angular/router';

/** Pages that hold the shared pieces in their states, for the browser tests. */
export const rotasDeTeste: Routes = [
  {
    path: 'amostras/campos',
    loadComponent: () => import('./amostras/campos.component').then((m) => m.AmostraCamposComponent),
  },
  {
    path: 'amostras/carrossel',
    loadComponent: () => import('./amostras/carrossel.component').then((m) => m.AmostraCarrosselComponent),
  },
  {
    path: 'amostras/lista',
    loadComponent: () => import('./amostras/lista.component').then((m) => m.AmostraListaComponent),
  },
];
