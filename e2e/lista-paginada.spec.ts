import { expect, test } from './base.ts';

const PAGINA = 'AmostraParticipantes';
const linhas = '.linha';

test('brings all rows while a person scrolls', async ({ page, servico, abrir }) => {
  await abrir('/amostras/lista');
  await expect(page.locator(linhas)).toHaveCount(20);
  expect(servico.pedidosDe(PAGINA).map(({ endereco }) => endereco)).toEqual([`${PAGINA}?pesquisa=&skip=0&limit=20`]);

  await page.mouse.move(200, 500);
  while ((await page.locator(linhas).count()) < 2000) {
    await page.mouse.wheel(0, 4000);
  }
  await expect(page.getByText('Carregando...')).toBeHidden();
  const codigos = await page.locator(`${linhas} app-avatar`).allInnerTexts();
  expect(new Set(codigos).size).toBe(2000);
});

test('keeps the rows when a later page fails, and goes on afterwards', async ({ page, servico, abrir }) => {
  await abrir('/amostras/lista');
  await expect(page.locator(linhas)).toHaveCount(20);
  const rolar = () => page.locator(linhas).last().scrollIntoViewIfNeeded();
  await rolar();
  await expect(page.locator(linhas)).toHaveCount(50);

  servico.mudar(PAGINA, { status: 500, corpo: 'Falha' });
  await rolar();
  await expect.poll(() => servico.pedidosDe(PAGINA).length).toBe(3);
  await expect(page.getByText('Carregando...')).toBeHidden();
  await expect(page.locator(linhas)).toHaveCount(50);

  servico.restaurar();
  await page.locator(linhas).first().scrollIntoViewIfNeeded();
  await rolar();
  await expect(page.locator(linhas)).toHaveCount(80);
});

test('never shows a late answer to a former search', async ({ page, servico, abrir }) => {
  await abrir('/amostras/lista');
  await expect(page.locator(linhas)).toHaveCount(20);
  servico.mudar(PAGINA, { corpo: [{ codigo: 1, nome: 'Resposta atrasada' }], demora: 600, vezes: 1 });
  await page.getByLabel('Pesquisa').fill('ana');
  await expect.poll(() => servico.pedidosDe(PAGINA).length).toBe(2);
  const atrasada = page.waitForEvent('requestfailed');
  await page.getByLabel('Pesquisa').fill('ester');
  await atrasada;
  await expect(page.locator(linhas).first()).toContainText('Ester');
  await expect(page.getByText('Resposta atrasada')).toBeHidden();

  await page.getByLabel('Pesquisa').fill('ninguém assim');
  await expect(page.getByText('Nenhum resultado encontrado!')).toBeVisible();
  await expect(page.getByText('Carregando...')).toBeHidden();
});
