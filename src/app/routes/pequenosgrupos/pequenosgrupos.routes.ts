import { Routes } from '@angular/router';
import { features_pequenosgrupos as features } from '@app/shared/infra/features/pequenosgrupos';

export default [
  { path: features.lista.path, loadComponent: () => import('./lista-pequenos-grupos/lista-pequenos-grupos.component') },
  {
    path: features.relatorioEncontro.path,
    loadComponent: () => import('./relatorio-encontro/relatorio-encontro.component'),
  },
  {
    path: features.dataSelecionada.path,
    loadComponent: () => import('./relatorio-encontro/data-selecionada/data-selecionada.component'),
  },
  { path: features.visitantes.path, loadComponent: () => import('./visitantes/visitantes.component') },
  { path: features.participantes.path, loadComponent: () => import('./participantes/participantes.component') },
  {
    path: features.adicionarParticipante.path,
    loadComponent: () => import('./adicionar-participante/adicionar-participante.component'),
  },
  { path: features.liberacao.path, loadComponent: () => import('./liberacao/liberacao.component') },
  { path: features.lideranca.path, loadComponent: () => import('./lideranca/lideranca.component') },
  { path: features.exParticipantes.path, loadComponent: () => import('./ex-participantes/ex-participantes.component') },
  { path: features.recusados.path, loadComponent: () => import('./ex-participantes/recusados.component') },
  {
    path: features.cadastroVisitante.path,
    loadComponent: () => import('./visitantes/cadastro-visitante/cadastro-visitante.component'),
  },
  {
    path: features.registrarContato.path,
    loadComponent: () => import('./registrar-contato/registrar-contato.component'),
  },
  { path: features.procurar.path, loadComponent: () => import('./procurar/procurar-pg.component') },
  { path: features.mapa.path, loadComponent: () => import('./procurar/procurar-pg-mapa.component') },
  { path: features.material.path, loadComponent: () => import('./material/material.component') },
  { path: features.envioEmail.path, loadComponent: () => import('./envio-email/envio-email.component') },
  { path: features.multiplicacao.path, loadComponent: () => import('./multiplicacao/multiplicacao.component') },
  {
    path: features.enderecoEncontro.path,
    loadComponent: () => import('./endereco-encontro/endereco-encontro.component'),
  },
  { path: features.pessoasProximas.path, loadComponent: () => import('./pessoas-proximas/pessoas-proximas.component') },
] satisfies Routes;
