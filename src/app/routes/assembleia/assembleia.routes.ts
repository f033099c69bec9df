import { Routes } from '@angular/router';
import { features_assembleia as features } from '@app/shared/infra/features/assembleia';

export default [
  { path: features.lista.path, loadComponent: () => import('./assembleia-lista.component') },
  { path: features.dashboard.path, loadComponent: () => import('./dashboard.component') },
] satisfies Routes;
