import { Routes } from '@angular/router';
import { features_ensino } from '@app/shared/infra/features/ensino';
import { features_eventos as features } from '@app/shared/infra/features/eventos';

const doEvento = (tela: string) => `${features.participo.path}/${tela}/:evento`;

export default [
  {
    path: features.inscricoes.path,
    loadComponent: () => import('./ofertas/eventos-inscricao.component').then((m) => m.EventosInscricaoComponent),
  },
  {
    path: features_ensino.inscricoes.path,
    loadComponent: () => import('./ofertas/eventos-inscricao.component').then((m) => m.EventosInscricaoComponent),
  },
  {
    path: features.detalhes.path,
    loadComponent: () => import('./ofertas/detalhes.component').then((m) => m.DetalhesComponent),
  },
  {
    path: features.inscricao.path,
    loadComponent: () => import('./inscricao/inscricao.component').then((m) => m.InscricaoComponent),
  },
  {
    path: features.formulario.path,
    loadComponent: () => import('./inscricao/formulario.component').then((m) => m.FormularioComponent),
  },
  {
    path: features.pagamento.path,
    loadComponent: () => import('./pagamento/pagamento.component').then((m) => m.PagamentoComponent),
  },
  {
    path: features.participo.path,
    loadComponent: () =>
      import('./participacao/eventos-participacao.component').then((m) => m.EventosParticipacaoComponent),
  },
  {
    path: doEvento('dashboard'),
    loadComponent: () => import('./participacao/eventos-dashboard.component').then((m) => m.EventosDashboardComponent),
  },
  {
    path: doEvento('inscritos'),
    loadComponent: () => import('./participacao/eventos-inscritos.component').then((m) => m.EventsInscritosComponent),
  },
  {
    path: doEvento('material'),
    loadComponent: () => import('./participacao/eventos-material.component').then((m) => m.EventosMaterialComponent),
  },
  {
    path: doEvento('check-in'),
    loadComponent: () => import('./participacao/eventos-check-in.component').then((m) => m.EventosCheckInComponent),
  },
] satisfies Routes;
