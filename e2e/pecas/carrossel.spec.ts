import { campo, expect, test, type Page } from '../base.ts';

test.beforeEach(({ abrir }) => abrir('/amostras/carrossel'));

async function arrastarParaEsquerda(page: Page, alvo: string): Promise<void> {
  // `hover` waits until the page has stopped scrolling. The drag starts above the fields, which would keep it.
  await page.getByTestId(alvo).hover({ position: { x: 320, y: 6 } });
  await page.mouse.down();
  const area = await page.getByTestId(alvo).boundingBox();
  await page.mouse.move(40, (area?.y ?? 0) + 6, { steps: 8 });
  await page.mouse.up();
}

test('walks through the slides of a form by button and by hand', async ({ page }) => {
  await expect(page.getByRole('heading', { name: 'Passo 2' })).toBeVisible();
  await page.getByRole('button', { name: 'Anterior' }).click();
  await expect(page.getByText('Mudanças: 0')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Anterior' })).toBeDisabled();

  await campo(page, 'Nome').click();
  await page.keyboard.type('Ana');
  await page.keyboard.press('Tab');
  await page.keyboard.type('11988887777');
  await expect(campo(page, 'Celular')).toHaveValue('(11) 98888-7777');

  // The next field is on another slide: the keyboard passes it by.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Próximo' })).toBeFocused();

  await arrastarParaEsquerda(page, 'passos');
  await expect(page.getByText('Mudanças: 0 1')).toBeVisible();
  await page.getByRole('button', { name: 'Próximo' }).click();
  await expect(page.getByText('Mudanças: 0 1 2')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Próximo' })).toBeDisabled();
  await expect(campo(page, 'E-mail')).toBeInViewport();
});

test('follows a replaced list of highlights', async ({ page }) => {
  const pontos = page.getByTestId('destaques').getByRole('button', { name: /^Ir para/ });
  await expect(pontos).toHaveCount(4);
  await pontos.last().click();
  await expect(page.getByText('Ceia do Senhor')).toBeInViewport();
  await page.getByRole('button', { name: 'Trocar destaques' }).click();
  await expect(pontos).toHaveCount(2);
  await expect(page.getByText('Coral')).toBeInViewport();
});
