import { item, preProccess } from './feature-item';

export const prefix = 'ministerio';

export const features_ministerio = {
  participacoes: item({
    title: 'Ministérios - Participações',
    path: 'Home.Ministerios',
    icon: 'las la-puzzle-piece',
    claimsOr: 'podeMinisterios',
    translatedFromConfiguracaoPortalKey: 'descMinisterio',
    skipModulePrefix: true,
  }),
  procurar: item({
    title: 'Ministérios',
    path: 'Home.MinisterioInscricao',
    icon: 'las la-puzzle-piece',
    claimsOr: 'podeMinisterios',
    translatedFromConfiguracaoPortalKey: 'descMinisterio',
    skipModulePrefix: true,
    prefix: 'Procurar',
  }),
  participantes: item({ title: 'Participantes', path: 'Home.MinisterioParticipante', skipModulePrefix: true }),
  adicionarParticipante: item({
    title: 'Adicionar Participante',
    path: 'Home.MinisterioMatriculas/adicionarParticipante',
    skipModulePrefix: true,
  }),
  liberacao: item({ title: 'Liberação', path: 'Home.MinisterioLiberacao', skipModulePrefix: true }),
  material: item({ title: 'Material', path: 'Home.MinisterioMaterial', skipModulePrefix: true }),
  lideranca: item({ title: 'Liderança', path: 'Home.MinisterioLideres', skipModulePrefix: true }),
  exParticipantes: item({ title: 'Ex-Participantes', path: 'Home.MinisterioExParticipante', skipModulePrefix: true }),
  escala: item({
    title: 'Escalas - Planejar para Celebração',
    path: 'Home.MinisterioEscala/:escala',
    skipModulePrefix: true,
  }),
  cultoSelecionado: item({ title: 'Culto Selecionado', path: 'cultoSelecionado/:escala', icon: 'las la-bible' }),
  chamada: item({ title: 'Encontro - Registrar presença', path: 'Home.MinisterioChamada', skipModulePrefix: true }),
  presencaManual: item({ title: 'Presença Manual', path: 'presencaManual' }),
  agendamento: item({ title: 'Agendamento', path: 'Home.MinisterioChamadaAgendamento', skipModulePrefix: true }),
  calendario: item({ title: 'Encontro - Calendário', path: 'Home.MinisterioCalendario', skipModulePrefix: true }),
  minhaEscala: item({ title: 'Minhas Escalas', path: 'minhaEscala' }),
  celebracaoSelecionada: item({ title: 'Celebração Selecionada', path: 'celebracaoSelecionada' }),
};

preProccess(prefix, features_ministerio);
