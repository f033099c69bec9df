/*
 * These tests drive the church's agenda in a browser, against answers that each test can replace.
 * A shared list of five items, dated relative to today, gives every kind of item its own case, and
 * the tests tap an item and follow the action sheet to a reservation, a detail page or an outside
 * page. Requests are counted as well as screens, because going back must reuse the list while the
 * menu must read it anew. A test changes the service before the step that reads from it, since an
 * answer already on the page would not change.
 */
import { abrirAba, escolherAcao, expect, test, type Page } from '../base.ts';

/**
 * One day in milliseconds: 24 × 60 × 60 × 1000.
 */
const DIA = 86_400_000;
/**
 * The Swedish locale writes dates as YYYY-MM-DD, the form the service uses. The zone is fixed so
 * that the day does not depend on the machine: at 01:00 UTC on 6 March it is still 22:00 on 5
 * March in São Paulo, and daqui(0) gives the 5th.
 */
const daqui = (dias: number) =>
  new Date(Date.now() + dias * DIA).toLocaleDateString('sv-SE', { timeZone: 'America/Sao_Paulo' });

/**
 * Only `data` follows `dias`; the day, month and weekday shown are fixed texts and may disagree
 * with it. `outros` is spread last, so it can replace a default such as codCulto 12 as well as add
 * fields.
 */
const item = (tipoAgenda: number | string, titulo: string, dias = 0, outros: object = {}) => ({
  tipoAgenda,
  titulo,
  data: `${daqui(dias)}T00:00:00`,
  dia: 10,
  mesAbreviado: 'mar',
  diaSemana: 'terça',
  hora: '19:30',
  descricao: 'Templo',
  largeimage: '',
  codCulto: 12,
  ...outros,
});
/** The service writes some of its numbers as texts. */
const AGENDA = [
  item(1, 'Celebração de hoje', 0, { texto: '<p>Traga <b>um amigo</b></p>' }),
  item(1, 'Celebração distante', 9),
  item('2', 'Retiro', 3, { linkPaginaWeb: 'https://retiro.example/inscricao' }),
  item(3, 'Recepção'),
  item(5, 'Escola de líderes', 3, { codCulto: 31 }),
];

/**
 * A name given as a string matches any part of a button's name, so the title is enough even if the
 * button also shows the hour or place. It must fit a single button, or the click fails.
 */
const tocar = (page: Page, titulo: string) => page.getByRole('button', { name: titulo }).click();

test.beforeEach(({ servico }) => {
  // With 2 days of notice, the item 9 days ahead is too early to reserve and today's is open.
  Object.assign(servico.dados.portal, { qtDiasDivulgarCulto: 2, horaLiberacaoReserva: '' });
  servico.mudar('ListarAgendaIgreja', { corpo: AGENDA });
});

test('leads to the reservation of the celebration that was tapped, when its days have come', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  await entrar();
  await abrir('/igrejasagenda');
  await tocar(page, 'Celebração distante');
  await expect(page.locator('ion-action-sheet')).toContainText('Celebração distante');
  // This celebration has no `texto`, hence no information to offer. The sheet's title is awaited
  // first, because a hidden check also passes while the sheet has not opened yet.
  await expect(page.getByRole('button', { name: 'Informações' })).toBeHidden();
  await page.getByRole('button', { name: 'Reservar Vagas' }).click();
  await expect(page.getByText('Reservas liberadas apenas com 2 dias de antecedência.')).toBeVisible();
  await expect(page).toHaveURL(/igrejasagenda/);

  await tocar(page, 'Celebração de hoje');
  await page.getByRole('button', { name: 'Informações' }).click();
  await expect(page.locator('ion-modal').getByText('um amigo')).toBeVisible();
  await page.getByRole('button', { name: 'Fechar' }).click();
  // The modal must be gone from the page before the next tap, or it could still cover the list.
  await page.locator('ion-modal').waitFor({ state: 'detached' });

  await tocar(page, 'Celebração de hoje');
  await page.getByRole('button', { name: 'Reservar Vagas' }).click();
  const celebracao = page.locator('app-culto-selecionado .culto');
  // The text arrives as HTML but shows without its tags: "Traga <b>um amigo</b>" reads "Traga um
  // amigo".
  await expect(celebracao).toHaveText(/19:30.*Celebração de hoje.*Traga um amigo/);
  await expect(page.getByText('Indique quem irá na celebração')).toBeVisible();
  // The key joins codCulto and the day with "#", sent as %23 because a bare "#" would cut the
  // address there. The single entry also shows that the celebration refused above asked for no
  // places.
  expect(servico.pedidosDe('ObterQtdeConfirmacoesCulto').map(({ endereco }) => endereco)).toEqual([
    `ObterQtdeConfirmacoesCulto?informacoesCulto=12%23${daqui(0)}`,
  ]);
});

test('shows one kind at a time, as it was left on the way back, and anew from the menu', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  await entrar();
  await abrir('/igrejasagenda');
  await abrirAba(page, 'Escalas');
  await tocar(page, 'Recepção');
  await expect(page.getByText('Não existem ações para o item selecionado.')).toBeVisible();
  await abrirAba(page, 'Ministérios');
  // No item in the list belongs to this tab, so the message has to name the kind that is empty.
  await expect(page.getByText('Não existem eventos na agenda da Igreja para apresentação: Ministérios')).toBeVisible();

  // The event's kind is the text '2', so finding it here shows that texts and numbers are sorted
  // alike.
  await abrirAba(page, 'Eventos');
  await tocar(page, 'Retiro');
  await page.getByRole('button', { name: 'Ver Detalhes' }).click();
  await expect(page).toHaveURL(/eventosdetalhes/);
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Retiro' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Recepção' })).toBeHidden();
  // Still one request: the way back showed the list, with its tab, without reading it again.
  expect(servico.pedidosDe('ListarAgendaIgreja')).toHaveLength(1);
  await abrirAba(page, 'Cursos');
  await tocar(page, 'Escola de líderes');
  await page.getByRole('button', { name: 'Ver Detalhes' }).click();
  // The request leaves some time after the tap and the record of requests does not wait, so it is
  // polled. The class number 31 is the item's codCulto.
  await expect
    .poll(() => servico.pedidosDe('ConsultarDetalhesEnsinoInscricao').map(({ endereco }) => endereco))
    .toEqual(['ConsultarDetalhesEnsinoInscricao?codTurma=31']);
  await page.goBack();
  await abrirAba(page, 'Celebrações');
  await expect(page.getByRole('button', { name: 'Celebração de hoje' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Recepção' })).toBeHidden();

  await page.getByRole('button', { name: 'Abrir o menu' }).click();
  await page.getByRole('link', { name: 'Agenda Igreja' }).click();
  // An item of another kind is on view again, so the menu dropped the "Celebrações" filter; the
  // second request shows the list was read anew.
  await expect(page.getByRole('button', { name: 'Recepção' })).toBeVisible();
  expect(servico.pedidosDe('ListarAgendaIgreja')).toHaveLength(2);
});

test('offers no reservation where the church takes none, and an event’s own page where it enrols there', async ({
  page,
  context,
  servico,
  entrar,
  abrir,
}) => {
  Object.assign(servico.dados.portal, { inscricaoApp: false, podeConfirmacaoPresencaCulto: false });
  // The route belongs to the context because the address opens in a new window, whose first
  // request a route on the page would not catch.
  await context.route('https://retiro.example/**', (rota) => rota.fulfill({ body: 'Inscrição' }));
  await entrar();
  await abrir('/igrejasagenda');
  await tocar(page, 'Celebração de hoje');
  // A locator is looked up at each use, so this one serves every sheet opened below.
  const acoes = page.locator('ion-action-sheet').getByRole('button');
  // A list of texts must match in number and order, which also proves that no reservation is
  // offered.
  await expect(acoes).toHaveText(['Fechar', 'Informações']);
  await escolherAcao(page, 'Fechar');
  await tocar(page, 'Escola de líderes');
  await expect(acoes).toHaveText(['Fechar']); // it has no page
  await escolherAcao(page, 'Fechar');
  await tocar(page, 'Retiro');
  // The wait for the window starts before the tap; started afterwards, it could miss the event.
  const [janela] = await Promise.all([
    page.waitForEvent('popup'),
    page.getByRole('button', { name: 'Ver Detalhes' }).click(),
  ]);
  await expect(janela).toHaveURL('https://retiro.example/inscricao');
});

test('tells a failed agenda from an empty one; a visitor only reads it, and signs in to reserve', async ({
  page,
  servico,
  abrir,
}) => {
  // Nobody signs in here, so the whole test runs as a visitor.
  servico.mudar('ListarAgendaIgreja', { queda: true });
  await abrir('/igrejasagenda');
  await expect(page.getByText('Verifique a sua conexão')).toBeVisible();
  await expect(page.getByText('Não existem eventos na agenda')).toBeHidden();
  servico.mudar('ListarAgendaIgreja', { corpo: AGENDA });
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  // The visitor sees the item but cannot tap it.
  await expect(page.getByRole('button', { name: 'Celebração de hoje' })).toBeDisabled();

  await abrir('/Home.ConfirmacaoPresencaCulto');
  await page.getByRole('button', { name: 'Fechar' }).click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  await abrirAba(page, 'Todos');
  await page.getByRole('button', { name: 'Noite dos jovens' }).first().click();
  await expect(page.getByText('Entre para reservar a sua presença.')).toBeVisible();
});
