import { Routes } from '@angular/router';
import { features_biblioteca as features } from '@app/shared/infra/features/biblioteca';
import { FICA } from '@app/shared/infra/navegacao/paginas.component';

export default [
  { path: features.bibliotecaReserva.path, loadComponent: () => import('./acervos/lista-acervos.component') },
  { path: features.bibliotecaReserva.reservar.path, loadComponent: () => import('./acervos/reserva.component') },
  { path: features.biblia.path, data: FICA, loadComponent: () => import('./biblia/biblia.component') },
  { path: features.hinario.path, loadComponent: () => import('./hinario/hinario.component') },
] satisfies Routes;
