import { campo, escolher, expect, test } from './base.ts';

test.beforeEach(({ abrir }) => abrir('/amostras/campos'));

test('masks what a person types, pastes and deletes', async ({ page }) => {
  const celular = campo(page, 'Celular');
  await celular.pressSequentially('11988887777');
  await expect(celular).toHaveValue('(11) 98888-7777');
  await celular.press('Backspace');
  await expect(celular).toHaveValue('(11) 9888-8777');

  const oferta = campo(page, 'Oferta');
  await oferta.pressSequentially('1234,5');
  await expect(oferta).toHaveValue('R$ 1.234,5');

  await page.getByLabel('Nome completo').fill('Ana');
  await page.getByLabel('Número').fill('42');
  await page.getByRole('button', { name: 'Salvar' }).click();
  await expect(page.getByTestId('enviado')).toContainText('"celular": "(11) 9888-8777"');
  await expect(page.getByTestId('enviado')).toContainText('"numero": 42');
  await expect(page.getByTestId('enviado')).toContainText('"valor": "R$ 12,50"');
});

test('masks what the screen writes', async ({ page }) => {
  await page.getByRole('button', { name: 'Escrever valores' }).click();
  await expect(page.getByLabel('Celular')).toHaveValue('(11) 98888-7777');
  await expect(page.getByLabel('CPF')).toHaveValue('529.982.247-25');
  await expect(page.getByLabel('Oferta')).toHaveValue('R$ 1.234,50');
  await expect(page.getByRole('button', { name: 'Data de nascimento: 14/08/1991' })).toBeVisible();
  await page.getByRole('button', { name: 'Data de nascimento' }).click();
  await page.getByText('Confirmar').click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  await escolher(page, 'Sexo', 'FEMININO');
  await expect(page.getByLabel('Sexo, FEMININO')).toBeAttached();
});
