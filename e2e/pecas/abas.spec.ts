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
