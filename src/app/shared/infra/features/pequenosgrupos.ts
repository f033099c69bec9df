import { item, preProccess } from './feature-item';

export const prefix = 'pequenogrupo';

export const features_pequenosgrupos = {
  lista: item({
    title: 'Pequenos Grupos',
    path: 'Home.PequenosGrupos',
    icon: 'las la-user-friends',
    claimsOr: 'podeCelulas',
    translatedFromConfiguracaoPortalKey: 'descPequenosGrupos',
    skipModulePrefix: true,
  }),
  indicadores: item({ title: 'Indicadores', url: '/Home.PequenosGruposIndicadores', claimsOr: 'podeCelulas' }),
  relatorioEncontro: item({
    title: 'Relatório Encontro',
    path: 'Home.PequenosGrupos/relatorioEncontro',
    skipModulePrefix: true,
  }),
  dataSelecionada: item({
    title: 'Data Selecionada',
    path: 'Home.PequenosGrupos/relatorioEncontro/dataSelecionada/:dataInicialPG',
    skipModulePrefix: true,
  }),
  visitantes: item({ title: 'Visitantes', path: 'Home.PequenosGrupos/visitantes', skipModulePrefix: true }),
  participantes: item({
    title: 'Participantes',
    path: 'Home.PequenosGruposParticipante/participantes',
    skipModulePrefix: true,
  }),
  liberacao: item({ title: 'Liberação', path: 'Home.PequenosGruposLiberacao/liberacao', skipModulePrefix: true }),
  lideranca: item({ title: 'Liderança', path: 'Home.PequenosGruposLideres/lideranca', skipModulePrefix: true }),
  exParticipantes: item({
    title: 'Ex-Participantes',
    path: 'Home.PequenosGruposExParticipante/exparticipantes',
    skipModulePrefix: true,
  }),
  recusados: item({ title: 'Recusados', path: 'Home.PequenosGruposRecusado/recusados', skipModulePrefix: true }),
  material: item({ title: 'Material', path: 'Home.PequenosGruposMaterial/material', skipModulePrefix: true }),
  envioEmail: item({
    title: 'Envio de Notificações',
    path: 'Home.PequenosGruposEmail/envioEmail',
    skipModulePrefix: true,
  }),
  multiplicacao: item({
    title: 'Multiplicação',
    path: 'Home.PequenosGruposMultiplicacao/multiplicacao',
    skipModulePrefix: true,
  }),
  enderecoEncontro: item({
    title: 'Endereço Encontro',
    path: 'Home.PequenosGruposEndereco/encontro',
    skipModulePrefix: true,
  }),
  pessoasProximas: item({
    title: 'Pessoas Próximas',
    path: 'Home.PequenosGruposMapaPessoasProximas/pessoasProximas/:codigoPG',
    skipModulePrefix: true,
  }),
  cadastroVisitante: item({
    title: 'Cadastro Visitante',
    path: 'Home.PequenosGruposVisitante/cadastroVisitante',
    skipModulePrefix: true,
  }),
  registrarContato: item({
    title: 'Cadastro Visitante',
    path: 'Home.PgParticipanteContato/registrarContato/:codigoParticipante/:nomeParticipante',
    skipModulePrefix: true,
  }),
  adicionarParticipante: item({
    title: 'Adicionar Participante',
    path: 'Home.PequenosGruposMatriculas/adicionarParticipante',
    skipModulePrefix: true,
  }),
  procurar: item({ title: 'Por Listagem', path: 'Home.PequenosGrupos/procurar', skipModulePrefix: true }),
  mapa: item({ title: 'Por Geolocalização', path: 'Home.PequenosGruposMapa', skipModulePrefix: true }),
};

preProccess(prefix, features_pequenosgrupos);
