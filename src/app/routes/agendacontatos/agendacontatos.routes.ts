import { Routes } from '@angular/router';
import { features_agendacontato as features } from '@app/shared/infra/features/agendacontato';

export default [
  {
    path: features.membros.path,
    loadComponent: () => import('./membros/membros.component').then((m) => m.MembrosComponent),
  },
  {
    path: features.profissionais.path,
    loadComponent: () => import('./profissionais/profissionais.component').then((m) => m.ProfissionaisComponent),
  },
] satisfies Routes;
