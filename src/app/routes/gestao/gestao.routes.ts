import { Routes } from '@angular/router';
import { features_gestao as features } from '@app/shared/infra/features/gestao';

export default [
  {
    path: features.presencaCelebracao.path,
    loadComponent: () =>
      import('./presencaCelebracao/presenca-celebracao.component').then((m) => m.PresencaCelebracaoComponent),
  },
  {
    path: features.agenda.path,
    loadComponent: () => import('./compromisso/compromisso.component').then((m) => m.CompromissoComponent),
  },
  {
    path: features.estatistica.path,
    loadComponent: () => import('./estatistica/estatistica.component').then((m) => m.EstatisticaComponent),
  },
] satisfies Routes;
