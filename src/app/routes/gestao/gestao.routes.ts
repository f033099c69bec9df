import { Routes } from '@angular/router';
import { features_gestao as features } from '@app/shared/infra/features/gestao';
import { FICA } from '@app/shared/infra/navegacao/paginas-novas';

export default [
  {
    path: features.presencaCelebracao.path,
    data: FICA,
    loadComponent: () =>
      import('./presencaCelebracao/presenca-celebracao.component').then((m) => m.PresencaCelebracaoComponent),
  },
  {
    path: features.agenda.path,
    loadComponent: () => import('./compromisso/compromisso.component').then((m) => m.CompromissoComponent),
  },
  {
    path: features.estatistica.path,
    data: FICA,
    loadComponent: () => import('./estatistica/estatistica.component').then((m) => m.EstatisticaComponent),
  },
] satisfies Routes;
