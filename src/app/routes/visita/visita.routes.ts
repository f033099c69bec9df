import { Routes } from '@angular/router';
import { features_visita as features } from '@app/shared/infra/features/visita';

export default [
  { path: features.visita.path, loadComponent: () => import('./visita.component') },
  { path: features.registro.path, loadComponent: () => import('./registro.component') },
] satisfies Routes;
