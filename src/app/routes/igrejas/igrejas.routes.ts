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
  {
    path: features.reservaVagas.path,
    loadComponent: () => import('./presenca-culto/presenca-culto.component').then((m) => m.PresencaCultoComponent),
  },
  {
    path: features.cultoSelecionado.path,
    loadComponent: () =>
      import('./culto-selecionado/culto-selecionado.component').then((m) => m.CultoSelecionadoComponent),
  },
] satisfies Routes;
