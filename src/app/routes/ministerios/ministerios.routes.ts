import { Routes } from '@angular/router';
import { features_ministerio as features } from '@app/shared/infra/features/ministerio';

export default [
  {
    path: features.participacoes.path,
    loadComponent: () =>
      import('./lista-ministerios/lista-ministerios.component').then((m) => m.ListaMinisteriosComponent),
  },
] satisfies Routes;
