import { Routes } from '@angular/router';
import { features_kids as features } from '@app/shared/infra/features/kids';

export default [
  {
    path: features.participante.path,
    loadComponent: () => import('./participante/participante.component').then((m) => m.ParticipanteComponent),
  },
  {
    path: features.autorizados.path,
    loadComponent: () => import('./autorizados/autorizados.component').then((m) => m.AutorizadosComponent),
  },
] satisfies Routes;
