import { Routes } from '@angular/router';
import { features_ministerio as features } from '@app/shared/infra/features/ministerio';

export default [
  { path: features.participacoes.path, loadComponent: () => import('./lista-ministerios/lista-ministerios.component') },
  { path: features.participantes.path, loadComponent: () => import('./participantes/participantes.component') },
  {
    path: features.adicionarParticipante.path,
    loadComponent: () => import('./adicionar-participante/adicionar-participante.component'),
  },
  { path: features.liberacao.path, loadComponent: () => import('./liberacao/liberacao.component') },
  { path: features.material.path, loadComponent: () => import('./material/material.component') },
  { path: features.lideranca.path, loadComponent: () => import('./lideranca/lideranca.component') },
  { path: features.exParticipantes.path, loadComponent: () => import('./ex-participantes/ex-participantes.component') },
  { path: features.procurar.path, loadComponent: () => import('./inscricao/inscricao.component') },
  { path: features.escala.path, loadComponent: () => import('./escala/escala.component') },
  { path: features.cultoSelecionado.path, loadComponent: () => import('./escala/culto-selecionado.component') },
  { path: features.chamada.path, loadComponent: () => import('./chamada/chamada.component') },
  { path: features.presencaManual.path, loadComponent: () => import('./chamada/presenca-manual.component') },
  { path: features.agendamento.path, loadComponent: () => import('./chamada/agendamento.component') },
  { path: features.calendario.path, loadComponent: () => import('./calendario/calendario.component') },
  { path: features.minhaEscala.path, loadComponent: () => import('./minha-escala/minha-escala.component') },
  {
    path: features.celebracaoSelecionada.path,
    loadComponent: () => import('./minha-escala/celebracao-selecionada.component'),
  },
] satisfies Routes;
