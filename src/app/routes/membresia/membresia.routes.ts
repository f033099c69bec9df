import { Routes } from '@angular/router';
import { features_membresia as features } from '@app/shared/infra/features/membresia';
import { FICA } from '@app/shared/infra/navegacao/paginas.component';

export default [
  { path: features.perfil.alterarFoto.path, loadComponent: () => import('./perfil/foto/alterar-foto.component') },
  { path: features.privacidade.path, loadComponent: () => import('./privacidade/privacidade.component') },
  { path: features.alterarsenha.path, loadComponent: () => import('./alterarsenha/alterarsenha.component') },
  { path: features.pessoaDados.path, loadComponent: () => import('./dados-pessoais/dados-pessoais.component') },
  { path: features.profissional.path, loadComponent: () => import('./profissional/profissional.component') },
  { path: features.familia.path, loadComponent: () => import('./familia/familia.component') },
  { path: features.veiculo.path, loadComponent: () => import('./veiculo/veiculo.component') },
  { path: features.fichaMedica.path, loadComponent: () => import('./ficha-medica/ficha-medica.component') },
  { path: features.aniversariantes.path, loadComponent: () => import('./aniversariantes/aniversariantes.component') },
  { path: features.devocionais.path, data: FICA, loadComponent: () => import('./devocionais/devocionais.component') },
  {
    path: features.devocionais.detalhes.path,
    loadComponent: () => import('./devocionais/devocionais-detalhe.component'),
  },
  // A day is read in a modal of its plan, so its former address leads to the plans.
  { path: features.devocionais.leitura.path, redirectTo: features.devocionais.path },
  { path: features.visitantesTotal.path, loadComponent: () => import('./visitantes/visitantes-totalizacao.component') },
  { path: features.aconselhamento.path, loadComponent: () => import('./aconselhamento/aconselhamento.component') },
  { path: features.entrevista.path, loadComponent: () => import('./entrevista/entrevista.component') },
  { path: features.timelineUsuario.path, loadComponent: () => import('./timeline/timeline.component') },
  { path: features.timeline.path, loadComponent: () => import('./timeline/timeline.component') },
] satisfies Routes;
