import { Routes } from '@angular/router';
import { features_ensino } from '@app/shared/infra/features/ensino';
import { features_eventos as features } from '@app/shared/infra/features/eventos';

const doEvento = (tela: string) => `${features.participo.path}/${tela}/:evento`;

export default [
  { path: features.inscricoes.path, loadComponent: () => import('./ofertas/eventos-inscricao.component') },
  { path: features_ensino.inscricoes.path, loadComponent: () => import('./ofertas/eventos-inscricao.component') },
  { path: features.detalhes.path, loadComponent: () => import('./ofertas/detalhes.component') },
  { path: features.inscricao.path, loadComponent: () => import('./inscricao/inscricao.component') },
  { path: features.formulario.path, loadComponent: () => import('./inscricao/formulario.component') },
  { path: features.pagamento.path, loadComponent: () => import('./pagamento/pagamento.component') },
  { path: features.participo.path, loadComponent: () => import('./participacao/eventos-participacao.component') },
  { path: doEvento('dashboard'), loadComponent: () => import('./participacao/eventos-dashboard.component') },
  { path: doEvento('inscritos'), loadComponent: () => import('./participacao/eventos-inscritos.component') },
  { path: doEvento('material'), loadComponent: () => import('./participacao/eventos-material.component') },
  { path: doEvento('check-in'), loadComponent: () => import('./participacao/eventos-check-in.component') },
] satisfies Routes;
