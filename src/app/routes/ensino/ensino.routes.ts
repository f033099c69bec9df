import { Routes } from '@angular/router';
import { features_ensino as features } from '@app/shared/infra/features/ensino';

const registroNota = () => import('./notas/ensino-turma-registro-nota.component');

export default [
  { path: features.participacoes.path, loadComponent: () => import('./turmas/ensino-inscritos.component') },
  { path: features.ead.path, loadComponent: () => import('./ead/ead-lista.component') },
  { path: features.eadAula.path, loadComponent: () => import('./ead/ead-aula.component') },
  { path: features.participantes.path, loadComponent: () => import('./alunos/ensino-turma-aluno.component') },
  { path: features.registroAlunoNotas.path, loadComponent: () => import('./notas/ensino-turma-aluno-nota.component') },
  { path: features.professorRegistroNota.path, loadComponent: registroNota },
  {
    path: features.registroAlunoPresencas.path,
    loadComponent: () => import('./presencas/ensino-turma-aluno-presenca.component'),
  },
  {
    path: features.registroPresenca.path,
    loadComponent: () => import('./presencas/ensino-turma-registro-presenca.component'),
  },
  { path: features.material.path, loadComponent: () => import('./material/ensino-turma-material.component') },
  { path: 'check-in/:evento', loadComponent: registroNota },
] satisfies Routes;
