import { Routes } from '@angular/router';
import { features_comunicacoes as features } from '@app/shared/infra/features/comunicacoes';

export default [
  { path: features.muralRecados.path, loadComponent: () => import('./mural-recados.component') },
] satisfies Routes;
