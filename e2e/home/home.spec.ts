import type { ServicoLocal } from '../../local/servico.ts';
import { escolher, expect, segurar, test, type Page } from '../base.ts';

const MINUTO = 60_000;
const AGENDA = 'ObterAgendamentoDeTransmissaoAoVivo';

/** What the home screen asks, in the order in which it asks. */
const agora = (igreja: number | '') => [`${AGENDA}?codIgreja=${igreja}`, `ExisteAssembleiaAtiva?codIgreja=${igreja}`];
const tudo = (igreja: number | '', convencao = false) => [
  ...agora(igreja),
  `ObterListaBoletimEletronico?skip=0&limit=9&codIgreja=${igreja}&somenteConvencao=${convencao}`,
  `ObterMedia?tipo=Video&codIgreja=${igreja}&skip=0&limit=9&somenteConvencao=${convencao}`,
  `ObterMediaDestaques?codIgreja=${igreja}&somenteConvencao=${convencao}`,
];

const doFeed = (servico: ServicoLocal) =>
  servico.pedidos.map(({ endereco }) => endereco).filter((endereco) => /codIgreja=/.test(endereco));

async function esperarPedidos(servico: ServicoLocal, esperados: string[]): Promise<void> {
  // Requests travel side by side, so they may arrive in another order.
  await expect.poll(() => doFeed(servico).sort()).toEqual([...esperados].sort());
  servico.pedidos.length = 0;
}

const destaques = (page: Page) => page.getByRole('region', { name: 'Destaques' });

async function irEVoltar(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Ver mais notícias' }).click();
  await expect(page).toHaveURL(/\/r\/homenoticias$/);
  await page.goBack();
  await expect(destaques(page)).toBeVisible();
}

test('asks again what a member may have missed', async ({ page, servico, entrar, abrir }) => {
  const inicio = new Date('2026-03-08T10:00:00-03:00');
  await page.clock.setFixedTime(inicio);
  servico.dados.feed.aoVivo = [1];
  await entrar();
  await abrir('/home');
  await expect(destaques(page).getByRole('button', { name: 'Conferência de jovens' })).toBeVisible();
  await esperarPedidos(servico, tudo(''));
  const aoVivo = page.getByRole('button', { name: 'Estamos Ao Vivo' });
  await expect(aoVivo).toBeVisible();

  const lista = 'ObterListaBoletimEletronico?codIgreja=1&somenteConvencao=false&skip=0&limit=20';
  await page.clock.setFixedTime(inicio.getTime() + MINUTO);
  servico.mudar(AGENDA, { status: 500, vezes: 1 });
  await irEVoltar(page);
  await esperarPedidos(servico, [lista, ...agora('')]);
  await expect(aoVivo).toBeVisible();

  await page.clock.setFixedTime(inicio.getTime() + 3 * MINUTO);
  servico.dados.feed.aoVivo = [];
  await irEVoltar(page);
  await esperarPedidos(servico, [lista, ...tudo('')]);
  await expect(aoVivo).toHaveCount(0);
});

test('shows a visitor the church that they choose', async ({ page, servico, abrir }) => {
  const soltarIgrejas = await segurar(page, /ListarIgrejasAtivas/);
  await abrir('/home');
  await expect(page.getByRole('status', { name: 'Carregando' })).toHaveCount(3);
  expect(doFeed(servico)).toEqual([]);
  await soltarIgrejas();
  await esperarPedidos(servico, tudo(1));

  // The highlights of one church arrive only after the person has chosen another.
  const [destaque] = servico.dados.feed.destaques.filter(({ codIgreja }) => codIgreja === 3);
  destaque.titulo = 'Só na Vila Esperança';
  const soltarAtrasada = await segurar(page, /ObterMediaDestaques\?codIgreja=3/);
  await escolher(page, 'Igreja', 'Igreja Vereda Viva - Vila Esperança e Região do Alto da Serra');
  await esperarPedidos(servico, tudo(3).slice(0, -1));
  await escolher(page, 'Igreja', 'Igreja Vereda Viva - Jardim das Flores');
  await esperarPedidos(servico, tudo(2));
  await soltarAtrasada();
  await expect(page.getByRole('button', { name: 'Estamos Ao Vivo' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Assembleia em andamento' })).toBeVisible();
  await expect(destaques(page).getByRole('button', { name: 'A semente' })).toBeVisible();
  await expect(page.getByText(destaque.titulo)).toHaveCount(0);
  await page.getByRole('button', { name: 'Estamos Ao Vivo' }).click();
  await expect(page).toHaveURL(/\/homeaovivo$/);
  servico.mudar(AGENDA, { corpo: null }); // the broadcast is over, and no other is planned
  await page.goBack();
  await expect(destaques(page)).toBeVisible();
  await expect(page.getByRole('button', { name: 'Estamos Ao Vivo' })).toHaveCount(0);
  await page.getByRole('button', { name: 'Ver mais notícias' }).click();
  await expect(page.getByLabel('Igreja, Igreja Vereda Viva - Jardim das Flores')).toBeVisible();
});

test("shows the convention's content beside the church's own", async ({ page, servico, abrir }) => {
  await abrir('/homeconvencao');
  await esperarPedidos(servico, tudo(1, true));
  await expect(page.getByLabel('Igreja')).toHaveCount(0);
  for (const [tipo, detalhe, endpoint] of [
    ['video', 'video', 'ObterMediaPorCodigo'],
    ['noticia', 'boletim', 'ObterBoletimEletronico'],
  ]) {
    await page.locator(`app-home button.${tipo}`).first().click();
    await expect(page).toHaveURL(new RegExp(`detalhe=${detalhe}&codIgreja=1&origem=2$`));
    await expect.poll(() => servico.pedidosDe(endpoint).at(-1)?.endereco).toMatch(/codigo=\d+.*&origem=2$/);
    await page.goBack();
  }
  await page.getByRole('button', { name: 'Ver mais vídeos' }).click();
  await expect(page).toHaveURL(/\/r\/homevideos\?codIgreja=1$/);
});

test('says what could not be read and what is empty, and tries again', async ({ page, servico, entrar, abrir }) => {
  const VAZIA = 'Nenhum destaque foi encontrado.';
  servico.mudar('ObterMediaDestaques', { queda: true });
  servico.mudar('ObterMedia', { queda: true });
  servico.mudar(AGENDA, { corpo: null });
  await entrar();
  await abrir('/home');
  const deNovo = page.getByRole('button', { name: 'Tentar novamente' });
  await expect(deNovo).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Notícias' })).toBeVisible();
  await expect(page.getByRole('status', { name: 'Carregando' })).toHaveCount(0);
  await expect(page.getByText(VAZIA)).toHaveCount(0);

  servico.restaurar();
  servico.mudar('ObterMediaDestaques', { corpo: [] });
  await deNovo.click();
  await expect(page.getByRole('heading', { name: 'Vídeos' })).toBeVisible();
  await expect(page.getByText(VAZIA)).toBeVisible();
  await expect(deNovo).toHaveCount(0);
});

test('opens the devotional plan of a highlight', async ({ page, entrar, abrir, servico }) => {
  servico.mudar('ObterMediaDestaques', {
    corpo: [{ codigo: 4, tipo: 'Devocional', titulo: 'Água no deserto', origem: 1 }],
  });
  await entrar();
  await abrir('/home');
  await page.getByRole('button', { name: 'Água no deserto' }).click();
  await expect(page).toHaveURL(/\/r\/membresiadevocionais\/devocionais\/detalhes\/4$/);
  await expect(page.getByRole('heading', { name: 'Uma palavra por dia' })).toBeVisible();
});

test('opens the web page of an event, which knows the person', async ({ page, servico, abertos, entrar, abrir }) => {
  servico.dados.portal['inscricaoApp'] = false;
  await entrar();
  await abrir('/home');
  await page.getByRole('button', { name: 'Conferência de jovens' }).click();
  await expect
    .poll(() => abertos)
    .toEqual([expect.stringMatching(/^https:\/\/inscricoes\.veredaviva\.example\/1\?t=\w/)]);
});

test('opens the user menu over the feed', async ({ page, entrar, abrir }) => {
  await entrar();
  await abrir('/homeusuario');
  await expect(page.locator('ion-modal app-menu-usuario')).toBeVisible();
  await expect(page.locator('app-home')).toContainText('Conferência de jovens');
});
