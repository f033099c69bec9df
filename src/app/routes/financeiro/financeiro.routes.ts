import { Routes } from '@angular/router';
import { features_financeiro as features } from '@app/shared/infra/features/financeiro';

const { campanha } = features;

export default [
  { path: features.contribuicoes.path, loadComponent: () => import('./pagamentos/contribuicoes.component') },
  { path: campanha.path, loadComponent: () => import('./campanhas/campanhas-listagem.component') },
  { path: campanha.detalhes.path, loadComponent: () => import('./campanhas/campanhas-detalhes.component') },
  { path: campanha.pagamentos.path, loadComponent: () => import('./campanhas/campanhas-pagamentos.component') },
  {
    path: campanha.pagamentoHistorico.path,
    loadComponent: () => import('./campanhas/campanhas-pagamento-historico.component'),
  },
] satisfies Routes;
