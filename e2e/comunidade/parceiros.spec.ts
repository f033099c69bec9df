import { expect, test } from '../base.ts';

test('finds partners by name and shows their details, to visitors too', async ({ page, abrir, abertos, servico }) => {
  const nomes = page.locator('.linha-topo');
  await abrir('/fornecedorfornecedores');
  await expect(page.getByRole('heading', { name: 'Parceiros' })).toBeVisible();
  await expect(nomes.first()).toBeVisible();
  const todos = await nomes.count();
  for (const [texto, achados] of [
    ['ana', ['Casa Banana Hortifruti', 'ANA Modas']],
    ['(materiais +', [/^Construtora/]],
    ['zzz', []],
  ] as const) {
    await page.getByRole('searchbox').fill(texto);
    await expect(nomes).toHaveText([...achados]);
  }
  await expect(page.getByText('Nenhum resultado encontrado.')).toBeVisible();
  await page.getByRole('searchbox').fill('');
  await expect(nomes).toHaveCount(todos);
  await expect(page.getByText('Rua das Palmeiras 120 Santa Cecília São Paulo SP')).toBeVisible();

  await page.getByRole('button', { name: '(11) 98765-4321' }).click();
  await page.getByRole('link', { name: '(11) 3251-5644' }).click();
  await page.getByRole('button', { name: 'https://cafedapraca.example' }).click();
  await expect
    .poll(() => abertos)
    .toEqual([expect.stringContaining('5511987654321'), 'tel:1132515644', 'https://cafedapraca.example/']);
  await expect(page.locator('ion-modal')).toHaveCount(0);

  await page.getByRole('button', { name: 'Café da Praça' }).click();
  await page.getByRole('link', { name: 'cardápio' }).click();
  await expect.poll(() => abertos).toContain('https://cafedapraca.example/cardapio');
  await page.getByRole('button', { name: 'Fechar' }).click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  expect(servico.pedidosDe('ObterFornecedoreParceiros')).toHaveLength(1);
});

test('tells a failed read from an empty list, and tries again', async ({ page, abrir, servico }) => {
  servico.mudar('ObterFornecedoreParceiros', { status: 500 });
  await abrir('/fornecedorfornecedores');
  await expect(page.getByText('Nenhum resultado encontrado.')).toBeHidden();
  servico.mudar('ObterFornecedoreParceiros', { corpo: [] });
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByText('Nenhum resultado encontrado.')).toBeVisible();
});
