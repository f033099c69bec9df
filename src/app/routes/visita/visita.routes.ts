import { Routes } from '@angular/router';
import { features_visita as features } from '@app/shared/infra/features/visita';

export default [
  {
    path: features.visita.path,
    loadComponent: () => import('./visita.component').then((m) => m.VisitaComponent),
  },
  {
    path: features.registro.path,
    loadComponent: () => import('./registro.component').then((m) => m.RegistroComponent),
  },
] satisfies Routes;
