import { Routes } from '@angular/router';
import { features_eventos as features } from '@app/shared/infra/features/eventos';

const doEvento = (tela: string) => `${features.participo.path}/${tela}/:evento`;

export default [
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
