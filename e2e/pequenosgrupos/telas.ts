/*
 * Describes the small-group screens as data: each entry gives an address, in most cases who is
 * viewing, and the steps that lead from that address to the state wanted. A step is either a plain
 * string or a function that drives the page, and the steps of an entry build on one another, so
 * their order matters. Screens about one group go through a helper that fills in the same viewer,
 * type and group object; the others are written out in full. The functions above the list handle
 * what a plain string cannot, such as sliding steps and map markers.
 */
import { campo, expect, type Page, responder } from '../base.ts';
import type { Tela } from '../telas.ts';

/**
 * One object shared by every screen built with doGrupo, so changing it changes them all. Its codPG
 * also appears at the end of VIZINHOS, and the two have to agree.
 */
const grupo = {
  codPG: 11,
  descPG: 'Monte das Oliveiras',
  lider: true,
  qtParticipante: 12,
  qtVisitante: 3,
  qtInscricao: 3,
  multiplicacaoApp: true,
};

/** A screen about a group, as its leader sees it. */
const doGrupo = (nome: string, endereco: string, passos?: Tela['passos']): Tela => ({
  nome: `Grupo, ${nome}`,
  endereco,
  quem: 'lider',
  entrega: grupo,
  tipo: 'PG',
  passos,
});

const LIBERACAO = '/Home.PequenosGruposLiberacao/liberacao';
const LIDERES = '/Home.PequenosGruposLideres/lideranca';
const PARTICIPANTES = '/Home.PequenosGruposParticipante/participantes';
const INSCRICAO = '/Home.PequenosGruposMatriculas/adicionarParticipante';
const VISITANTES = '/Home.PequenosGrupos/visitantes';
const TOTAIS = '/visitantesTotalizacao';
const HUB = '/Home.EventosKidsParticipante';

/**
 * Leaves the choice unconfirmed: the 'Confirmar' step that follows in the list does that. The
 * radios are looked up only after the select has been clicked.
 */
const escolherCelebracao = (page: Page) =>
  page
    .locator('ion-select')
    .click()
    .then(() => page.getByRole('radio').first().click());
const procurar = async (page: Page) => {
  await page.getByRole('switch').click();
  await page.getByRole('searchbox').fill('Mari');
};

const MATERIAL = '/Home.PequenosGruposMaterial/material';
const MULTIPLICACAO = '/Home.PequenosGruposMultiplicacao/multiplicacao';
/**
 * Only opens the select, so the screen is left with its choices showing.
 */
const escolherNovoLider = (page: Page) => page.locator('ion-select').first().click();

const RELATORIO = '/Home.PequenosGrupos/relatorioEncontro';
const semana = (page: Page) => page.getByRole('button', { name: 'Semana de' }).first().click();
const semanasPreenchidas = async (page: Page) => {
  // Without exact, names match by substring and ignore case, so both tabs would match and the
  // click would be refused as ambiguous.
  await page.getByRole('button', { name: 'Preenchidos', exact: true }).click(); // the other tab is "Não preenchidos"
  await page.getByText('Semanas com relatórios preenchidos.').waitFor();
};
/** Goes to the next step of the report. A tap does not count while the former one is still moving into view. */
const avancarPara = (passo: string) => (page: Page) =>
  expect(async () => {
    await page.getByRole('button', { name: 'Próximo' }).click();
    // Being visible would not be enough, since a step waiting outside the view can count as
    // visible too. The short timeout lets toPass press the button again soon after a lost tap.
    await expect(page.getByRole('heading', { name: passo })).toBeInViewport({ timeout: 1000 });
  }).toPass();

/**
 * The slash before the name keeps the suffix match exact: '6' finds "/6.png" but not "/16.png".
 */
const marcador = (page: Page, icone: string) =>
  page.locator('.leaflet-marker-icon', { has: page.locator(`[src$="/${icone}.png"]`) });
const tocarNoGrupo = (page: Page) => marcador(page, '6').first().click();
/** Opens the last group of markers, and then the window of one of its people. Markers out of view stay in the page. */
const tocarNosVizinhos = async (page: Page) => {
  const grupo = page.locator('app-mapa').getByRole('button', { name: 'lugares próximos' }).last();
  // Holds this very element. The locator would be resolved again after the zoom and could find
  // another group, so it cannot tell when the old one is gone.
  const tocado = await grupo.elementHandle();
  await grupo.click();
  await page.waitForFunction((marca) => !marca?.isConnected, tocado); // the map has zoomed in
  const pessoas = marcador(page, '20-pessoas');
  await expect(async () => {
    // Recomputed on each try, because markers may still be moving. With none in view findIndex
    // gives -1, which nth reads as the last marker; a click that fails within its second starts
    // the search over.
    const aVista = await pessoas.evaluateAll((marcas) =>
      marcas.findIndex((marca) => {
        const { left, top, right, bottom } = marca.getBoundingClientRect();
        // Tests the marker's centre: a box from 100 to 140 across and 200 to 240 down is probed at
        // (120, 220). Outside the viewport elementFromPoint gives null, and contains(null) is
        // false, so hidden or covered markers are passed over.
        return marca.contains(document.elementFromPoint((left + right) / 2, (top + bottom) / 2));
      }),
    );
    await pessoas.nth(aVista).click({ timeout: 1000 });
  }).toPass();
};
const procurarAnfitriao = (page: Page) => campo(page, 'Obter endereço de um participante do grupo.').fill('ma');
const ENDERECO = '/Home.PequenosGruposEndereco/encontro';
/**
 * Ends in the codPG of grupo.
 */
const VIZINHOS = '/Home.PequenosGruposMapaPessoasProximas/pessoasProximas/11';
const PROCURA = '/Home.PequenosGrupos/procurar';

/**
 * Each entry repeats its whole path from the address. The offer screen, for instance, goes through
 * the week, 'Sim' and the questionnaire again, so a change to an early step of the report must be
 * made in every entry that passes through it.
 */
export const pequenosgrupos: Tela[] = [
  { nome: 'Meus grupos', endereco: '/Home.PequenosGrupos', quem: 'lider' },
  { nome: 'Meus grupos, ações', endereco: '/Home.PequenosGrupos', quem: 'lider', passos: ['Monte das Oliveiras'] },
  doGrupo('liberação', LIBERACAO),
  doGrupo('recusar', LIBERACAO, ['Cod. 150', 'Recusar']),
  doGrupo('líderes', LIDERES),
  doGrupo('recado a um líder', LIDERES, ['Deixar um recado']),
  doGrupo('participantes', PARTICIPANTES),
  doGrupo('participantes, ações', PARTICIPANTES, ['Cod. 112']),
  doGrupo('adicionar participante', INSCRICAO, [(page) => page.getByRole('searchbox').fill('ma')]),
  doGrupo('visitantes', VISITANTES),
  doGrupo('visitantes, ações', VISITANTES, ['Cod. 132']),
  doGrupo('ex-participantes', '/Home.PequenosGruposExParticipante/exparticipantes'),
  doGrupo('recusados', '/Home.PequenosGruposRecusado/recusados'),
  {
    nome: 'Cadastro de visitante, celebração',
    endereco: TOTAIS,
    quem: 'lider',
    passos: ['Novo', escolherCelebracao, 'Confirmar', 'Cadastrar Visitante', 'Dados complementares'],
  },
  { nome: 'Cadastro de visitante, kids', endereco: HUB, quem: 'lider', passos: ['Voluntário', 'Cadastrar visitante'] },
  {
    nome: 'Cadastro de visitante, criança',
    endereco: HUB,
    quem: 'lider',
    passos: ['Voluntário', 'Cadastrar visitante', '+ Crianças'],
  },
  doGrupo('cadastro de visitante', '/Home.PequenosGruposVisitante/cadastroVisitante'),
  doGrupo('cadastro de visitante, pessoa existente', '/Home.PequenosGruposVisitante/cadastroVisitante', [procurar]),
  {
    nome: 'Registrar contato',
    endereco: '/Home.PgParticipanteContato/registrarContato/101/Marina%20Duarte%20Prado',
    quem: 'lider',
  },
  doGrupo('semanas do relatório', RELATORIO),
  doGrupo('semanas com relatório', RELATORIO, [semanasPreenchidas]),
  doGrupo('motivo de não haver encontro', RELATORIO, [semana, (page) => responder(page, 'Não')]),
  doGrupo('relatório, presenças', RELATORIO, [semana, 'Sim']),
  doGrupo('relatório, questionário', RELATORIO, [semana, 'Sim', avancarPara('Questionário')]),
  doGrupo('relatório, oferta', RELATORIO, [semana, 'Sim', avancarPara('Questionário'), avancarPara('Ofertas')]),
  doGrupo('material', MATERIAL),
  doGrupo('material, ações', MATERIAL, ['Estudo da semana']),
  doGrupo('envio de notificações', '/Home.PequenosGruposEmail/envioEmail'),
  doGrupo('multiplicação', MULTIPLICACAO),
  doGrupo('multiplicação, novo líder', MULTIPLICACAO, [escolherNovoLider]),
  doGrupo('endereço', ENDERECO, [procurarAnfitriao]),
  doGrupo('como chegar', ENDERECO, ['Como Chegar']),
  doGrupo('pessoas próximas', VIZINHOS),
  doGrupo('pessoas próximas, escolha ou janela', VIZINHOS, [tocarNosVizinhos]),
  { nome: 'Procurar grupo', endereco: PROCURA },
  { nome: 'Procurar grupo, filtros', endereco: PROCURA, passos: ['Selecionar Filtros'] },
  { nome: 'Procurar grupo, indicar', endereco: PROCURA, passos: ['Ações de', 'Indicar Participante'] },
  { nome: 'Grupos no mapa', endereco: '/Home.PequenosGruposMapa' },
  { nome: 'Grupos no mapa, janela', endereco: '/Home.PequenosGruposMapa', passos: [tocarNoGrupo] },
];
