import { escolher, expect, segurar, test } from '../base.ts';

const VAZIA = 'Ainda não temos nenhum conteúdo na categoria selecionada!';

test("pages a member's videos and keeps their place", async ({ page, servico, entrar, abrir }) => {
  await entrar();
  await abrir('/homevideosconvencao');
  const pedidos = () => servico.pedidosDe('ObterMedia').map(({ endereco }) => endereco.replace(/.*&skip/, 'skip'));
  await expect.poll(pedidos).toEqual(['skip=0&limit=20']);
  expect(servico.pedidos.at(-1)?.endereco).toContain('ObterMedia?tipo=Video&codIgreja=1&somenteConvencao=true&');

  const cartoes = page.locator('app-lista').getByRole('button');
  await expect(cartoes).toHaveCount(20);
  await cartoes.last().scrollIntoViewIfNeeded();
  await expect(cartoes).toHaveCount(50);
  const cartao = cartoes.nth(30);
  await cartao.scrollIntoViewIfNeeded();
  const lugar = await cartao.boundingBox();
  await cartao.click();
  await expect(page).toHaveURL(/homedetalhe\/\d+\?detalhe=video&origem=2$/);
  await expect(page.locator('app-detalhe h1')).toBeVisible();
  await page.goBack();
  await expect.poll(() => cartao.boundingBox()).toEqual(lugar);
  expect(pedidos()).toEqual(['skip=0&limit=20', 'skip=20&limit=30']);
});

test("starts again with the first church at a visitor's return", async ({ page, servico, abrir }) => {
  const igrejas = () =>
    servico.pedidosDe('ObterListaBoletimEletronico').map(({ endereco }) => /codIgreja=(\d*)/.exec(endereco)?.[1]);
  await abrir('/homelista?detalhe=noticias&codIgreja=2');
  await expect(page.getByLabel('Igreja, Igreja Vereda Viva - Jardim das Flores')).toBeAttached();
  await expect.poll(igrejas).toEqual(['2']);

  await abrir('/homenoticias');
  await expect.poll(() => igrejas().at(-1)).toBe('1');
  servico.pedidos.length = 0;
  await escolher(page, 'Igreja', 'Igreja Vereda Viva - Jardim das Flores');
  await expect.poll(igrejas).toEqual(['2']);
  await page.getByRole('button', { name: 'Campanha de' }).first().click();
  await expect(page).toHaveURL(/homedetalhe\/\d+\?detalhe=boletim&origem=1$/);
  // The churches come late, when the person has already chosen again.
  const soltar = await segurar(page, /ListarIgrejasAtivas/);
  await page.goBack();
  await escolher(page, 'Igreja', 'Igreja Vereda Viva - Vila Esperança e Região do Alto da Serra');
  await expect.poll(igrejas).toEqual(['2', '3']);
  await soltar();
  await page.getByRole('button', { name: 'Campanha de' }).first().click();
  await expect(page.locator('app-detalhe h1')).toBeVisible();
  expect(igrejas()).toEqual(['2', '3']);
  await page.goBack();
  await expect.poll(igrejas).toEqual(['2', '3', '1']);
});

test('lists what its address asks for, under the name that the church uses', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  servico.dados.portal['descBoletimEletronico'] = 'Boletins';
  await entrar();
  await abrir('/homelista?detalhe=videos');
  const cartoes = page.locator('app-lista').getByRole('button');
  await expect(page.getByRole('heading', { name: 'Vídeos' })).toBeVisible();
  await expect(cartoes).toHaveCount(20);
  await abrir('/homelista?detalhe=noticias&codIgreja=2');
  await expect(page.getByRole('heading', { name: 'Boletins' })).toBeVisible();
  await expect(cartoes.first()).toContainText(/\d\d\/\d\d\/\d{4}/);
  expect(servico.pedidosDe('ObterListaBoletimEletronico').at(-1)?.endereco).toContain('codIgreja=2');
});

test('says that a category is empty only once that is known', async ({ page, servico, entrar, abrir }) => {
  servico.mudar('ObterMedia', { corpo: [] });
  const soltar = await segurar(page, /ObterMedia\?/);
  await entrar();
  await abrir('/homeaudio');
  await expect(page.getByRole('status', { name: 'Carregando' })).toBeVisible();
  await expect(page.getByText(VAZIA)).toHaveCount(0);
  await soltar();
  await expect(page.getByText(VAZIA)).toBeVisible();

  const item = (codigo: number, tipo: string) => ({ codigo, tipo, titulo: `Item ${codigo}`, origem: 1 });
  servico.mudar('ObterMedia', { corpo: [item(1, 'Audio'), item(2, 'Outro'), item(3, 'Audio')] });
  await abrir('/homeaudio');
  await expect(page.locator('app-lista').getByRole('button')).toHaveText(['Item 1', 'Item 3']);
});

test('tries again when the churches of a visitor did not come', async ({ page, servico, abrir }) => {
  servico.mudar('ListarIgrejasAtivas', { queda: true });
  await abrir('/homenoticias');
  const deNovo = page.getByRole('button', { name: 'Tentar novamente' });
  await expect(deNovo).toBeVisible();
  servico.restaurar();
  await deNovo.click();
  await expect(page.getByRole('button', { name: 'Campanha de' }).first()).toBeVisible();
  await page.getByRole('button', { name: 'Agenda de' }).first().click();
  await expect(page).toHaveURL(/\/viewPdf\?file=.*boletim\.pdf/);
});
