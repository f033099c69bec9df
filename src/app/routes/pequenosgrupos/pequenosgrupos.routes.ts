import { Routes } from '@angular/router';
import { features_pequenosgrupos as features } from '@app/shared/infra/features/pequenosgrupos';

export default [
  {
    path: features.lista.path,
    loadComponent: () =>
      import('./lista-pequenos-grupos/lista-pequenos-grupos.component').then((m) => m.ListaPequenosGruposComponent),
  },
  {
    path: features.relatorioEncontro.path,
    loadComponent: () =>
      import('./relatorio-encontro/relatorio-encontro.component').then((m) => m.RelatorioEncontroComponent),
  },
  {
    path: features.dataSelecionada.path,
    loadComponent: () =>
      import('./relatorio-encontro/data-selecionada/data-selecionada.component').then(
        (m) => m.DataSelecionadaComponent,
      ),
  },
  {
    path: features.visitantes.path,
    loadComponent: () => import('./visitantes/visitantes.component').then((m) => m.VisitantesComponent),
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
    path: features.lideranca.path,
    loadComponent: () => import('./lideranca/lideranca.component').then((m) => m.LiderancaComponent),
  },
  {
    path: features.exParticipantes.path,
    loadComponent: () =>
      import('./ex-participantes/ex-participantes.component').then((m) => m.ExParticipantesComponent),
  },
  {
    path: features.recusados.path,
    loadComponent: () => import('./ex-participantes/recusados.component').then((m) => m.RecusadosComponent),
  },
  {
    path: features.cadastroVisitante.path,
    loadComponent: () =>
      import('./visitantes/cadastro-visitante/cadastro-visitante.component').then((m) => m.CadastroVisitanteComponent),
  },
  {
    path: features.registrarContato.path,
    loadComponent: () =>
      import('./registrar-contato/registrar-contato.component').then((m) => m.RegistrarContatoComponent),
  },
  {
    path: features.procurar.path,
    loadComponent: () => import('./procurar/procurar-pg.component').then((m) => m.ProcurarPgComponent),
  },
  {
    path: features.mapa.path,
    loadComponent: () => import('./procurar/procurar-pg-mapa.component').then((m) => m.ProcurarPgMapaComponent),
  },
  {
    path: features.material.path,
    loadComponent: () => import('./material/material.component').then((m) => m.MaterialComponent),
  },
  {
    path: features.envioEmail.path,
    loadComponent: () => import('./envio-email/envio-email.component').then((m) => m.EnvioEmailComponent),
  },
  {
    path: features.multiplicacao.path,
    loadComponent: () => import('./multiplicacao/multiplicacao.component').then((m) => m.MultiplicacaoComponent),
  },
  {
    path: features.enderecoEncontro.path,
    loadComponent: () =>
      import('./endereco-encontro/endereco-encontro.component').then((m) => m.EnderecoEncontroComponent),
  },
  {
    path: features.pessoasProximas.path,
    loadComponent: () =>
      import('./pessoas-proximas/pessoas-proximas.component').then((m) => m.PessoasProximasComponent),
  },
] satisfies Routes;
