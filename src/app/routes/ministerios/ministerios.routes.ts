import { Routes } from '@angular/router';
import { features_ministerio as features } from '@app/shared/infra/features/ministerio';

export default [
  {
    path: features.participacoes.path,
    loadComponent: () =>
      import('./lista-ministerios/lista-ministerios.component').then((m) => m.ListaMinisteriosComponent),
  },
  {
    path: features.participantes.path,
    loadComponent: () => import('./participantes/participantes.component').then((m) => m.ParticipantesComponent),
  },
  {
    path: features.adicionarParticipante.path,
    loadComponent: () =>
      import('./adicionar-participante/adicionar-participante.component').then((m) => m.AdicionarParticipanteComponent),
  },
  {
    path: features.liberacao.path,
    loadComponent: () => import('./liberacao/liberacao.component').then((m) => m.LiberacaoComponent),
  },
  {
    path: features.material.path,
    loadComponent: () => import('./material/material.component').then((m) => m.MaterialComponent),
  },
  {
    path: features.lideranca.path,
    loadComponent: () => import('./lideranca/lideranca.component').then((m) => m.LiderancaComponent),
  },
  {
    path: features.exParticipantes.path,
    loadComponent: () =>
      import('./ex-participantes/ex-participantes.component').then((m) => m.ExParticipantesComponent),
  },
  {
    path: features.procurar.path,
    loadComponent: () => import('./inscricao/inscricao.component').then((m) => m.InscricaoComponent),
  },
  {
    path: features.escala.path,
    loadComponent: () => import('./escala/escala.component').then((m) => m.EscalaComponent),
  },
  {
    path: features.cultoSelecionado.path,
    loadComponent: () => import('./escala/culto-selecionado.component').then((m) => m.CultoSelecionadoComponent),
  },
  {
    path: features.chamada.path,
    loadComponent: () => import('./chamada/chamada.component').then((m) => m.ChamadaComponent),
  },
  {
    path: features.presencaManual.path,
    loadComponent: () => import('./chamada/presenca-manual.component').then((m) => m.PresencaManualComponent),
  },
  {
    path: features.agendamento.path,
    loadComponent: () => import('./chamada/agendamento.component').then((m) => m.AgendamentoComponent),
  },
  {
    path: features.calendario.path,
    loadComponent: () => import('./calendario/calendario.component').then((m) => m.CalendarioComponent),
  },
  {
    path: features.minhaEscala.path,
    loadComponent: () => import('./minha-escala/minha-escala.component').then((m) => m.MinhaEscalaComponent),
  },
  {
    path: features.celebracaoSelecionada.path,
    loadComponent: () =>
      import('./minha-escala/celebracao-selecionada.component').then((m) => m.CelebracaoSelecionadaComponent),
  },
] satisfies Routes;
