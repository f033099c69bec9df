import { abrirAba, type Page } from '../base.ts';
import type { Tela } from '../telas.ts';

const ministerio = {
  codMinisterio: 21,
  descMinisterio: 'Música e Adoração',
  lider: true,
  qtParticipante: 14,
  qtInscricao: 3,
};

/** A screen about a ministry, as its leader sees it. */
const doMinisterio = (nome: string, endereco: string, passos: Tela['passos'] = []): Tela => ({
  nome: `Ministério, ${nome}`,
  endereco,
  quem: 'lider',
  entrega: ministerio,
  tipo: 'MINISTERIO',
  passos,
});

const LIBERACAO = '/Home.MinisterioLiberacao';
const PARTICIPANTES = '/Home.MinisterioParticipante';
const NOVO = '/Home.MinisterioMatriculas/adicionarParticipante';
const ABERTOS = '/Home.MinisterioInscricao';
const todos = (page: Page) => abrirAba(page, 'Todos');
const celebracao = (page: Page) => page.locator('app-celebracao').first().click();
const dialogo = (page: Page) => page.locator('ion-modal .linha').first();
const procurar = (page: Page) => page.getByRole('searchbox').fill('Maria');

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
  doMinisterio('participantes', PARTICIPANTES),
  doMinisterio('participante, ações', PARTICIPANTES, ['Cod. 101']),
  doMinisterio('participante, informações', PARTICIPANTES, ['Cod. 101', 'Mais informações']),
  doMinisterio('participante, saída', PARTICIPANTES, ['Cod. 101', 'Retirar do Grupo']),
  doMinisterio('liberação', LIBERACAO),
  doMinisterio('ex-participantes', '/Home.MinisterioExParticipante'),
  doMinisterio('líderes', '/Home.MinisterioLideres'),
  doMinisterio('material', '/Home.MinisterioMaterial'),
  doMinisterio('novo participante', NOVO, [procurar]),
  doMinisterio('confirmar inscrição', NOVO, [procurar, 'Cod.']),
  doMinisterio('agendamento', '/Home.MinisterioChamadaAgendamento'),
  doMinisterio('encontros', '/Home.MinisterioChamada'),
  doMinisterio('relato', '/Home.MinisterioChamada', ['Ensaio geral', 'Registrar relato']),
  doMinisterio('chamada', '/Home.MinisterioChamada', ['Ensaio geral', 'Presença manual']),
  doMinisterio('chamada por código', '/Home.MinisterioChamada', ['Ensaio geral', 'Presença por código']),
  doMinisterio('calendário', '/Home.MinisterioCalendario'),
  doMinisterio('escala', '/Home.MinisterioEscala/true'),
  doMinisterio('escala de uma celebração', '/Home.MinisterioEscala/true', [todos, celebracao]),
  { nome: 'Minhas escalas', endereco: '/ministeriominhaEscala' },
  {
    nome: 'Minhas disponibilidades',
    endereco: '/ministeriominhaEscala',
    passos: [(page) => abrirAba(page, 'Disponibilidades')],
  },
  doMinisterio('disponibilidade', '/ministeriominhaEscala', ['Informar', (page) => dialogo(page).click()]),
  { nome: 'Ministérios abertos', endereco: ABERTOS },
  { nome: 'Ministérios abertos, informações', endereco: ABERTOS, passos: ['Música e Adoração', 'Informações'] },
];
