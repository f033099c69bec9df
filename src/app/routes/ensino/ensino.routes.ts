import { Routes } from '@angular/router';
import { features_ensino as features } from '@app/shared/infra/features/ensino';

const registroNota = () =>
  import('./notas/ensino-turma-registro-nota.component').then((m) => m.EnsinoTurmaRegistroNotaComponent);

export default [
  {
    path: features.participacoes.path,
    loadComponent: () => import('./turmas/ensino-inscritos.component').then((m) => m.EnsinoInscritosComponent),
  },
  {
    path: features.ead.path,
    loadComponent: () => import('./ead/ead-lista.component').then((m) => m.EadListaComponent),
  },
  {
    path: features.eadAula.path,
    loadComponent: () => import('./ead/ead-aula.component').then((m) => m.EadAulaComponent),
  },
  {
    path: features.participantes.path,
    loadComponent: () => import('./alunos/ensino-turma-aluno.component').then((m) => m.EnsinoTurmaAlunoComponent),
  },
  {
    path: features.registroAlunoNotas.path,
    loadComponent: () =>
      import('./notas/ensino-turma-aluno-nota.component').then((m) => m.EnsinoTurmaAlunoNotaComponent),
  },
  { path: features.professorRegistroNota.path, loadComponent: registroNota },
  {
    path: features.registroAlunoPresencas.path,
    loadComponent: () =>
      import('./presencas/ensino-turma-aluno-presenca.component').then((m) => m.EnsinoTurmaAlunoPresencaComponent),
  },
  {
    path: features.registroPresenca.path,
    loadComponent: () =>
      import('./presencas/ensino-turma-registro-presenca.component').then(
        (m) => m.EnsinoTurmaRegistroPresencaComponent,
      ),
  },
  {
    path: features.material.path,
    loadComponent: () =>
      import('./material/ensino-turma-material.component').then((m) => m.EnsinoTurmaMaterialComponent),
  },
  { path: 'check-in/:evento', loadComponent: registroNota },
] satisfies Routes;
