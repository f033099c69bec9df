import { abrirAba, expect, test } from '../base.ts';

test('the tabs show the one that the screen holds, also after a refusal', async ({ page, abrir }) => {
  await abrir('/amostras/abas');
  const escolhida = page.locator('.segment-button-checked');
  await abrirAba(page, 'Relato');
  await expect(escolhida).toHaveText('Dados');
  await page.getByRole('button', { name: 'Liberar' }).click();
  await abrirAba(page, 'Relato');
  await expect(escolhida).toHaveText('Relato');
});

test('a tap on a tab chooses it, also where a switch has scrolled below it', async ({ page, entrar, abrir }) => {
  await page.setViewportSize({ width: 390, height: 500 });
  await entrar();
  await abrir('/Home.PessoaFichaMedica');
  await abrirAba(page, 'Problemas');
  const chave = page.getByRole('switch').first();
  await chave.hover(); // the page stands
  const daChave = await chave.boundingBox();
  const ultima = await page.locator('ion-segment-button').last().boundingBox();
  const [x, y] = [(ultima?.x ?? 0) + (ultima?.width ?? 0) - 30, (ultima?.y ?? 0) + 20];
  await page.mouse.wheel(0, (daChave?.y ?? 0) + 10 - y);
  await expect.poll(async () => (await chave.boundingBox())?.y).toBeLessThan(y);
  await page.mouse.click(x, y);
  await expect(page.locator('.segment-button-checked')).toContainText('Saúde');
});

test('each tab begins at its top, and the bar stays under the finger', async ({ page, entrar, abrir }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await entrar();
  await abrir('/Home.PessoaProfissional');
  const contato = page.locator('ion-segment-button', { hasText: 'Contato' });
  const lugar = () => contato.boundingBox();
  await contato.hover(); // the page stands
  const solta = await lugar();
  await page.mouse.wheel(0, 400);
  await expect.poll(lugar).not.toEqual(solta);
  const presa = await lugar();
  await page.mouse.click((presa?.x ?? 0) + 20, (presa?.y ?? 0) + 20); // Playwright's own click would scroll the page
  await expect(page.getByText('Telefone', { exact: true })).toBeInViewport();
  expect(await lugar()).toEqual(presa);
});
