import { abrirPerfil, campo, comecou, expect, type Page, perderCodigo, test, toast } from '../base.ts';

const falha = (page: Page) => toast(page, 'Verifique a sua conexão', 'danger');
const pergunta = (page: Page) => page.locator('ion-alert', { hasText: 'Você perde o que não salvou se reiniciar' });
const meuPerfil = (page: Page) => page.getByRole('button', { name: 'Meu perfil', exact: true });
const abrirHinario = async (page: Page) => {
  await page.getByRole('button', { name: 'Abrir o menu' }).click();
  await page.getByRole('link', { name: 'Hinário' }).click();
};

/** Puts a new release on the church's server, where the code with this element is then gone. */
async function publicar(page: Page, elemento: string): Promise<void> {
  await perderCodigo(page, elemento);
  await page.route('/', async (rota) => {
    const pagina = await (await rota.fetch()).text();
    await rota.fulfill({ contentType: 'text/html', body: pagina.replace(/main-\w+\.js/, 'main-NOVA.js') });
  });
  await page.route('/main-NOVA.js', (rota) => rota.fulfill({ contentType: 'text/javascript' }));
}

test.beforeEach(({ entrar }) => entrar());

test('without a connection a window says that it can’t open, and a date can still be chosen', async ({
  page,
  context,
  abrir,
}) => {
  await abrir('/Home.PessoaDados');
  await perderCodigo(page, 'app-menu-usuario');
  await page.route('/', () => undefined); // no answer comes
  await meuPerfil(page).click();
  await expect(falha(page)).toBeVisible();
  await page.waitForLoadState('networkidle');
  await context.setOffline(true);
  await page.getByRole('button', { name: /^Data nascimento/ }).click();
  await expect(page.locator('ion-datetime')).toBeVisible();
});

test('code that doesn’t come a second time, though the server answers, may come with a reload', async ({
  page,
  abrir,
}) => {
  await abrir('/home');
  await perderCodigo(page, 'app-hinario');
  await abrirHinario(page);
  await expect(falha(page)).toBeVisible();
  await abrirHinario(page);
  const recarregada = page.waitForEvent('load');
  await page
    .locator('ion-alert', { hasText: 'Reiniciar o aplicativo costuma resolver' })
    .getByRole('button', { name: 'Reiniciar' })
    .click();
  await recarregada;
});

test('a new release starts by itself, and only once', async ({ page, abrir }) => {
  await abrir('/home');
  await publicar(page, 'app-hinario');
  const recarregada = page.waitForEvent('load');
  await abrirHinario(page);
  await recarregada;
  await comecou(page);
  // Something between still gives the old one.
  await abrirHinario(page);
  await expect(falha(page)).toBeVisible();
});

test('a new release asks first when something is typed, be it on a page below', async ({ page, abrir }) => {
  await abrir('/Home.PessoaDados');
  await campo(page, 'Apelido').fill('Má');
  await abrirPerfil(page, 'Veículos');
  await publicar(page, 'app-hinario');
  await abrirHinario(page);
  await pergunta(page).getByRole('button', { name: 'Ficar' }).click();
  await pergunta(page).waitFor({ state: 'detached' });
  await page.goBack();
  await expect(campo(page, 'Apelido')).toHaveValue('Má');

  await abrirHinario(page);
  const recarregada = page.waitForEvent('load');
  await pergunta(page).getByRole('button', { name: 'Reiniciar' }).click();
  await recarregada;
});
