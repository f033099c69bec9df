import { Routes } from '@angular/router';
import { features_gestao as features } from '@app/shared/infra/features/gestao';
import { FICA } from '@app/shared/infra/navegacao/paginas.component';

export default [
  {
    path: features.presencaCelebracao.path,
    data: FICA,
    loadComponent: () => import('./presencaCelebracao/presenca-celebracao.component'),
  },
  { path: features.agenda.path, loadComponent: () => import('./compromisso/compromisso.component') },
  { path: features.estatistica.path, data: FICA, loadComponent: () => import('./estatistica/estatistica.component') },
] satisfies Routes;
