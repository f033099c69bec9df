import { Routes } from '@angular/router';
import { features_igrejas as features } from '@app/shared/infra/features/igrejas';

export default [
  { path: features.agenda.path, loadComponent: () => import('./agenda/agenda.component') },
  { path: features.institucional.path, loadComponent: () => import('./institucional/institucional.component') },
  { path: features.reservaVagas.path, loadComponent: () => import('./presenca-culto/presenca-culto.component') },
  {
    path: features.cultoSelecionado.path,
    loadComponent: () => import('./culto-selecionado/culto-selecionado.component'),
  },
] satisfies Routes;
