import type { Tela } from '../telas.ts';

const grupo = {
  codPG: 11,
  descPG: 'Monte das Oliveiras',
  lider: true,
  qtParticipante: 12,
  qtVisitante: 3,
  qtInscricao: 3,
  multiplicacaoApp: true,
};

/** A screen of the group that the leader has chosen. */
const doGrupo = (nome: string, endereco: string, passos: Tela['passos'] = []): Tela => ({
  nome: `Grupo, ${nome}`,
  endereco,
  quem: 'lider',
  entrega: grupo,
  tipo: 'PG',
  passos,
});

const LIBERACAO = '/Home.PequenosGruposLiberacao/liberacao';
const LIDERES = '/Home.PequenosGruposLideres/lideranca';

export const pequenosgrupos: Tela[] = [
  { nome: 'Meus grupos', endereco: '/Home.PequenosGrupos', quem: 'lider' },
  { nome: 'Meus grupos, ações', endereco: '/Home.PequenosGrupos', quem: 'lider', passos: ['Monte das Oliveiras'] },
  doGrupo('liberação', LIBERACAO),
  doGrupo('recusar', LIBERACAO, ['Cod. 150', 'Recusar']),
  doGrupo('líderes', LIDERES),
  doGrupo('recado a um líder', LIDERES, ['Deixar um recado']),
  doGrupo('ex-participantes', '/Home.PequenosGruposExParticipante/exparticipantes'),
  doGrupo('recusados', '/Home.PequenosGruposRecusado/recusados'),
];
