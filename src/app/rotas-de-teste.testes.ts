import { Routes } from '@angular/router';

/** Pages that hold the shared pieces in their states, for the browser tests. */
export const rotasDeTeste: Routes = [
  {
    path: 'amostras/abas',
    loadComponent: () => import('./amostras/abas.component').then((m) => m.AmostraAbasComponent),
  },
  {
    path: 'amostras/campos',
    loadComponent: () => import('./amostras/campos.component').then((m) => m.AmostraCamposComponent),
  },
  {
    path: 'amostras/carrossel',
    loadComponent: () => import('./amostras/carrossel.component').then((m) => m.AmostraCarrosselComponent),
  },
  {
    path: 'amostras/dialogos',
    loadComponent: () => import('./amostras/dialogos.component').then((m) => m.AmostraDialogosComponent),
  },
  {
    path: 'amostras/lista',
    loadComponent: () => import('./amostras/lista.component').then((m) => m.AmostraListaComponent),
  },
  {
    path: 'amostras/exibicao',
    loadComponent: () => import('./amostras/exibicao.component').then((m) => m.AmostraExibicaoComponent),
  },
  {
    path: 'amostras/links',
    loadComponent: () => import('./amostras/links.component').then((m) => m.AmostraLinksComponent),
  },
  {
    path: 'amostras/valores',
    loadComponent: () => import('./amostras/valores.component').then((m) => m.AmostraValoresComponent),
  },
  {
    path: 'amostras/documento',
    loadComponent: () => import('./amostras/documento.component').then((m) => m.AmostraDocumentoComponent),
  },
  {
    path: 'amostras/presenca',
    loadComponent: () => import('./amostras/presenca.component').then((m) => m.AmostraPresencaComponent),
  },
  {
    path: 'amostras/recado',
    loadComponent: () => import('./amostras/recado.component').then((m) => m.AmostraRecadoComponent),
  },
  {
    path: 'amostras/lista-agrupada',
    loadComponent: () => import('./amostras/lista-agrupada.component').then((m) => m.AmostraListaAgrupadaComponent),
  },
  {
    path: 'amostras/ensino-inscricoes',
    loadComponent: () =>
      import('./routes/eventos/ofertas/ensino-inscricoes.component').then((m) => m.EnsinoInscricoesComponent),
  },
  {
    path: 'amostras/publicacao',
    loadComponent: () => import('./amostras/publicacao.component').then((m) => m.AmostraPublicacaoComponent),
  },
];

/** Lists, and the screen of one of their records, as the areas have them. */
export const telasDeTeste: Routes = [
  {
    path: 'amostras/entrega',
    loadComponent: () => import('./amostras/entrega.component').then((m) => m.AmostraEntregaComponent),
  },
  {
    path: 'amostras/registros',
    loadComponent: () => import('./amostras/registros.component').then((m) => m.AmostraRegistrosComponent),
  },
  {
    path: 'amostras/registro',
    loadComponent: () => import('./amostras/registro.component').then((m) => m.AmostraRegistroComponent),
  },
];
