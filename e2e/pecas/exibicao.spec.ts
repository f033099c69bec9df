import { expect, test } from '../base.ts';

test.beforeEach(({ abrir }) => abrir('/amostras/exibicao'));

test('shows the stand-by picture for a photo that is missing or lost', async ({ page }) => {
  const fotos = page.locator('app-avatar img');
  await expect(fotos.first()).toHaveAttribute('src', /pessoa-01\.jpg$/);
  await expect(fotos.last()).toHaveAttribute('src', '/assets/orvalia.png');
  await expect(page.locator('app-avatar').first()).toHaveText(/Cod\. 101\s*Iniciou\s*05\/03\/2021/);
  await expect(page.locator('app-avatar').last()).toHaveText('');

  await page.getByRole('button', { name: 'Perder a foto' }).click();
  await expect(fotos.first()).toHaveAttribute('src', '/assets/orvalia.png');
});

test('the picture header shrinks to the bar and stretches', async ({ page }) => {
  const camada = page.locator('ion-header > div');
  const imagem = camada.locator('> div');
  const acao = page.getByRole('button', { name: 'Ação' });
  const rolar = (posicao: number) =>
    page.locator('ion-content .inner-scroll').evaluate((area, y) => area.scrollTo(0, y), posicao);

  await expect(camada).toHaveCSS('height', '230px');
  await expect(camada.locator('ion-button')).toHaveCount(1);
  await rolar(87);
  await expect(camada).toHaveCSS('height', '143px');
  await expect(imagem).toHaveCSS('opacity', '0.5');
  await rolar(200);
  await expect(camada).toHaveCSS('opacity', '0');
  await expect(page.locator('ion-toolbar ion-button')).toHaveCount(1);
  await acao.click();
  await rolar(0);
  await expect(camada).toHaveCSS('height', '230px');
  await acao.click();

  await page.getByRole('button', { name: 'Chegar campanha' }).click();
  await expect(imagem).toHaveCSS('background-image', /orvalia\.png/);
  await expect(imagem).toContainText('Campanha do telhado');
});
