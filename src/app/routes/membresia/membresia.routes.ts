import { Routes } from '@angular/router';
import { features_membresia as features } from '@app/shared/infra/features/membresia';
import { FICA } from '@app/shared/infra/navegacao/paginas-novas';

export default [
  {
    path: features.perfil.alterarFoto.path,
    loadComponent: () => import('./perfil/foto/alterar-foto.component').then((m) => m.AlterarFotoComponent),
  },
  {
    path: features.privacidade.path,
    loadComponent: () => import('./privacidade/privacidade.component').then((m) => m.PrivacidadeComponent),
  },
  {
    path: features.alterarsenha.path,
    loadComponent: () => import('./alterarsenha/alterarsenha.component').then((m) => m.AlterarsenhaComponent),
  },
  {
    path: features.pessoaDados.path,
    loadComponent: () => import('./dados-pessoais/dados-pessoais.component').then((m) => m.DadosPessoaisComponent),
  },
  {
    path: features.profissional.path,
    loadComponent: () => import('./profissional/profissional.component').then((m) => m.ProfissionalComponent),
  },
  {
    path: features.familia.path,
    loadComponent: () => import('./familia/familia.component').then((m) => m.FamiliaComponent),
  },
  {
    path: features.veiculo.path,
    loadComponent: () => import('./veiculo/veiculo.component').then((m) => m.VeiculoComponent),
  },
  {
    path: features.fichaMedica.path,
    loadComponent: () => import('./ficha-medica/ficha-medica.component').then((m) => m.FichaMedicaComponent),
  },
  {
    path: features.aniversariantes.path,
    loadComponent: () => import('./aniversariantes/aniversariantes.component').then((m) => m.AniversariantesComponent),
  },
  {
    path: features.devocionais.path,
    data: FICA,
    loadComponent: () => import('./devocionais/devocionais.component').then((m) => m.DevocionaisComponent),
  },
  {
    path: features.devocionais.detalhes.path,
    loadComponent: () =>
      import('./devocionais/devocionais-detalhe.component').then((m) => m.DevocionaisDetalheComponent),
  },
  // A day is read in a modal of its plan, so its former address leads to the plans.
  { path: features.devocionais.leitura.path, redirectTo: features.devocionais.path },
  {
    path: features.visitantesTotal.path,
    loadComponent: () =>
      import('./visitantes/visitantes-totalizacao.component').then((m) => m.VisitantesTotalizacaoComponent),
  },
  {
    path: features.aconselhamento.path,
    loadComponent: () => import('./aconselhamento/aconselhamento.component').then((m) => m.AconselhamentoComponent),
  },
  {
    path: features.entrevista.path,
    loadComponent: () => import('./entrevista/entrevista.component').then((m) => m.EntrevistaComponent),
  },
  {
    path: features.timelineUsuario.path,
    loadComponent: () => import('./timeline/timeline.component').then((m) => m.TimelineComponent),
  },
  {
    path: features.timeline.path,
    loadComponent: () => import('./timeline/timeline.component').then((m) => m.TimelineComponent),
  },
] satisfies Routes;
