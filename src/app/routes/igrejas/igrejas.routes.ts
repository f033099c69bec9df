import { Routes } from '@angular/router';
import { features_igrejas as features } from '@app/shared/infra/features/igrejas';

export default [
  {
    path: features.agenda.path,
    loadComponent: () => import('./agenda/agenda.component').then((m) => m.AgendaComponent),
  },
  {
    path: features.institucional.path,
    loadComponent: () => import('./institucional/institucional.component').then((m) => m.InstitucionalComponent),
  },
] satisfies Routes;
