import { Routes } from '@angular/router';
import { features_financeiro as features } from '@app/shared/infra/features/financeiro';

const { campanha } = features;

export default [
  {
    path: features.contribuicoes.path,
    loadComponent: () => import('./pagamentos/contribuicoes.component').then((m) => m.ContribuicoesComponent),
  },
  {
    path: campanha.path,
    loadComponent: () => import('./campanhas/campanhas-listagem.component').then((m) => m.CampanhasListagemComponent),
  },
  {
    path: campanha.detalhes.path,
    loadComponent: () => import('./campanhas/campanhas-detalhes.component').then((m) => m.CampanhasDetalhesComponent),
  },
  {
    path: campanha.pagamentos.path,
    loadComponent: () =>
      import('./campanhas/campanhas-pagamentos.component').then((m) => m.CampanhasPagamentosComponent),
  },
  {
    path: campanha.pagamentoHistorico.path,
    loadComponent: () =>
      import('./campanhas/campanhas-pagamento-historico.component').then((m) => m.CampanhasPagamentoHistoricoComponent),
  },
] satisfies Routes;
