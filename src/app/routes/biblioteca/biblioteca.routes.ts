import { Routes } from '@angular/router';
import { features_biblioteca as features } from '@app/shared/infra/features/biblioteca';
import { FICA } from '@app/shared/infra/navegacao/paginas-novas';

export default [
  {
    path: features.bibliotecaReserva.path,
    loadComponent: () => import('./acervos/lista-acervos.component').then((m) => m.ListaAcervosComponent),
  },
  {
    path: features.bibliotecaReserva.reservar.path,
    loadComponent: () => import('./acervos/reserva.component').then((m) => m.ReservaComponent),
  },
  {
    path: features.biblia.path,
    data: FICA,
    loadComponent: () => import('./biblia/biblia.component').then((m) => m.BibliaComponent),
  },
  {
    path: features.hinario.path,
    loadComponent: () => import('./hinario/hinario.component').then((m) => m.HinarioComponent),
  },
] satisfies Routes;
