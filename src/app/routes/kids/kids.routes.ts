import { Routes } from '@angular/router';
import { features_kids as features } from '@app/shared/infra/features/kids';

export default [
  { path: features.participante.path, loadComponent: () => import('./participante/participante.component') },
  { path: features.autorizados.path, loadComponent: () => import('./autorizados/autorizados.component') },
  { path: features.cadastro.path, loadComponent: () => import('./cadastro/cadastro.component') },
  { path: features.reserva.path, loadComponent: () => import('./reserva/reserva.component') },
  {
    path: features.dataReservaSelecionada.path,
    loadComponent: () => import('./data-selecionada/data-selecionada.component'),
  },
  { path: features.reservaEfetuada.path, loadComponent: () => import('./reserva-efetuada/reserva-efetuada.component') },
  { path: features.ocorrencia.path, loadComponent: () => import('./ocorrencia/ocorrencia.component') },
  { path: features.material.path, loadComponent: () => import('./material/material.component') },
  { path: features.sala.path, loadComponent: () => import('./salas/salas.component') },
  { path: features.listaKids.path, loadComponent: () => import('./lista-kids/lista-kids.component') },
  { path: features.fichaMedica.path, loadComponent: () => import('./ficha-medica/ficha-medica.component') },
  { path: features.listaKidsCheckOut.path, loadComponent: () => import('./check-out/check-out.component') },
  {
    path: features.voluntarioCheckinManual.path,
    loadComponent: () => import('./checkin-manual/checkin-manual.component'),
  },
  {
    path: features.voluntarioListaCheckinManual.path,
    loadComponent: () => import('./lista-checkin-manual/lista-checkin-manual.component'),
  },
  {
    path: features.voluntarioCheckoutManual.path,
    loadComponent: () => import('./checkout-manual/checkout-manual.component'),
  },
  {
    path: features.voluntarioListaCheckoutManual.path,
    loadComponent: () => import('./lista-checkout-manual/lista-checkout-manual.component'),
  },
] satisfies Routes;
