import { Routes } from '@angular/router';

/** Pages that hold the shared pieces in their states, for the browser tests. */
export const rotasDeTeste: Routes = [
  { path: 'amostras/abas', loadComponent: () => import('./amostras/abas.component') },
  { path: 'amostras/campos', loadComponent: () => import('./amostras/campos.component') },
  { path: 'amostras/carrossel', loadComponent: () => import('./amostras/carrossel.component') },
  { path: 'amostras/dialogos', loadComponent: () => import('./amostras/dialogos.component') },
  { path: 'amostras/lista', loadComponent: () => import('./amostras/lista.component') },
  { path: 'amostras/exibicao', loadComponent: () => import('./amostras/exibicao.component') },
  { path: 'amostras/links', loadComponent: () => import('./amostras/links.component') },
  { path: 'amostras/valores', loadComponent: () => import('./amostras/valores.component') },
  { path: 'amostras/documento', loadComponent: () => import('./amostras/documento.component') },
  { path: 'amostras/presenca', loadComponent: () => import('./amostras/presenca.component') },
  { path: 'amostras/recado', loadComponent: () => import('./amostras/recado.component') },
  { path: 'amostras/lista-agrupada', loadComponent: () => import('./amostras/lista-agrupada.component') },
  {
    path: 'amostras/ensino-inscricoes',
    loadComponent: () => import('./routes/eventos/ofertas/ensino-inscricoes.component'),
  },
  { path: 'amostras/publicacao', loadComponent: () => import('./amostras/publicacao.component') },
];

/** Lists, and the screen of one of their records, as the areas have them. */
export const telasDeTeste: Routes = [
  { path: 'amostras/entrega', loadComponent: () => import('./amostras/entrega.component') },
  { path: 'amostras/registros', loadComponent: () => import('./amostras/registros.component') },
  { path: 'amostras/registro', loadComponent: () => import('./amostras/registro.component') },
];
