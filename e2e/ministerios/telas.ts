import type { Tela } from '../telas.ts';

const ministerio = {
  codMinisterio: 21,
  descMinisterio: 'Música e Adoração',
  lider: true,
  qtParticipante: 14,
  qtInscricao: 3,
};

/** A screen of the ministry that the leader has chosen. */
export const doMinisterio = (nome: string, endereco: string, passos: Tela['passos'] = []): Tela => ({
  nome: `Ministério, ${nome}`,
  endereco,
  quem: 'lider',
  entrega: ministerio,
  tipo: 'MINISTERIO',
  passos,
});

const MEUS = '/Home.Ministerios';

export const ministerios: Tela[] = [
  { nome: 'Meus ministérios', endereco: MEUS },
  { nome: 'Meus ministérios, ações', endereco: MEUS, quem: 'lider', passos: ['Música e Adoração'] },
  { nome: 'Contrato de voluntariado', endereco: MEUS, passos: ['Assinar Contrato', 'Ler contrato'] },
  {
    nome: 'Ministério, aviso de pendências',
    endereco: MEUS,
    quem: 'lider',
    passos: ['Música e Adoração', 'Notificar Líder das pendências'],
  },
  {
    nome: 'Ministério, notificações',
    endereco: MEUS,
    quem: 'lider',
    passos: ['Música e Adoração', 'Envio de Notificações'],
  },
];
