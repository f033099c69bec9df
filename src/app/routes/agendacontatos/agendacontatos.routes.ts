import { Routes } from '@angular/router';
import { features_agendacontato as features } from '@app/shared/infra/features/agendacontato';

export default [
  { path: features.membros.path, loadComponent: () => import('./membros/membros.component') },
  { path: features.profissionais.path, loadComponent: () => import('./profissionais/profissionais.component') },
] satisfies Routes;
