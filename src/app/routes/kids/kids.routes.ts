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
  {
    path: features.cadastro.path,
    loadComponent: () => import('./cadastro/cadastro.component').then((m) => m.CadastroComponent),
  },
  {
    path: features.reserva.path,
    loadComponent: () => import('./reserva/reserva.component').then((m) => m.ReservaComponent),
  },
  {
    path: features.dataReservaSelecionada.path,
    loadComponent: () =>
      import('./data-selecionada/data-selecionada.component').then((m) => m.DataSelecionadaComponent),
  },
  {
    path: features.reservaEfetuada.path,
    loadComponent: () =>
      import('./reserva-efetuada/reserva-efetuada.component').then((m) => m.ReservaEfetuadaComponent),
  },
  {
    path: features.ocorrencia.path,
    loadComponent: () => import('./ocorrencia/ocorrencia.component').then((m) => m.OcorrenciaComponent),
  },
  {
    path: features.material.path,
    loadComponent: () => import('./material/material.component').then((m) => m.MaterialComponent),
  },
  {
    path: features.sala.path,
    loadComponent: () => import('./salas/salas.component').then((m) => m.SalasComponent),
  },
  {
    path: features.listaKids.path,
    loadComponent: () => import('./lista-kids/lista-kids.component').then((m) => m.ListaKidsComponent),
  },
  {
    path: features.fichaMedica.path,
    loadComponent: () => import('./ficha-medica/ficha-medica.component').then((m) => m.FichaMedicaComponent),
  },
  {
    path: features.listaKidsCheckOut.path,
    loadComponent: () => import('./check-out/check-out.component').then((m) => m.CheckOutComponent),
  },
  {
    path: features.voluntarioCheckinManual.path,
    loadComponent: () => import('./checkin-manual/checkin-manual.component').then((m) => m.CheckinManualComponent),
  },
  {
    path: features.voluntarioListaCheckinManual.path,
    loadComponent: () =>
      import('./lista-checkin-manual/lista-checkin-manual.component').then((m) => m.ListaCheckinManualComponent),
  },
  {
    path: features.voluntarioCheckoutManual.path,
    loadComponent: () => import('./checkout-manual/checkout-manual.component').then((m) => m.CheckoutManualComponent),
  },
  {
    path: features.voluntarioListaCheckoutManual.path,
    loadComponent: () =>
      import('./lista-checkout-manual/lista-checkout-manual.component').then((m) => m.ListaCheckoutManualComponent),
  },
] satisfies Routes;
