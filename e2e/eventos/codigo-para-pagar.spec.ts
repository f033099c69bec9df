import { botao, expect, type Page, responder, test, toast } from '../base.ts';

const pergunta = (page: Page) => page.locator('ion-alert', { hasText: 'não poderá vê-lo de novo' });

async function abrirPeloMenu(page: Page, entrada: string): Promise<void> {
  await botao(page, 'Abrir o menu').click();
  await page.locator('ion-menu').getByText(entrada).first().click();
  await expect(page).toHaveURL(/ParaInscricao/);
}

const botaoInscrever = (page: Page, oferta: string) =>
  page.locator('article', { hasText: oferta }).getByRole('button', { name: 'Inscrever' });

/** Two "back"s, the second while the page still slides: the first one alone leads back to the code. */
const voltarDuasVezes = (page: Page) =>
  page.evaluate(async () => {
    history.back();
    await new Promise((pronto) => setTimeout(pronto, 60));
    history.back();
  });

test.use({ contextOptions: { reducedMotion: 'no-preference' } });

test.beforeEach(async ({ page, context, entrar, abrir }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await entrar();
  await abrir('/home');
  await abrirPeloMenu(page, 'Eventos');
  await botaoInscrever(page, 'Encontro de casais').click();
  await botao(page, 'Confirmar').click();
  await page.getByRole('radio', { name: 'Pix' }).click();
  await botao(page, 'Confirmar').click();
  await expect(botao(page, 'Copiar código')).toBeVisible();
});

test('the code to pay with comes back to whoever left it, until they leave without it', async ({ page }) => {
  await abrirPeloMenu(page, 'Cursos');
  await botaoInscrever(page, 'turma da noite').click(); // another enrolment takes the place of this one
  await responder(page, 'Voltar ao pagamento');
  await expect(botao(page, 'Copiar código')).toBeVisible();
  await expect(page.locator('app-pagamento')).toContainText('Encontro de casais');
  await abrirPeloMenu(page, 'Eventos');
  await responder(page, 'Sair');
  await page.goBack();
  await expect(page).toHaveURL(/ParaInscricao/);
  await expect(page.locator('app-pagamento')).toHaveCount(0);
});

test('a question that came before its page gives the focus to that page in the end', async ({ page }) => {
  await voltarDuasVezes(page);
  await responder(page, 'Sair');
  await expect(botaoInscrever(page, 'Encontro de casais')).toBeFocused();
});

for (const reducedMotion of ['no-preference', 'reduce'] as const) {
  test.describe(`with the motion that the phone asks for, ${reducedMotion},`, () => {
    test.use({ contextOptions: { reducedMotion } });

    test('quick "back"s ask once, and one more, which closes the question, loses no code', async ({ page }) => {
      await voltarDuasVezes(page);
      await expect(page).toHaveURL(/EventosParaInscricao/);
      await expect(pergunta(page).getByRole('button', { name: 'Sair' })).toBeVisible();
      await page.waitForTimeout(500); // a second question would come up by then
      await expect(pergunta(page)).toHaveCount(1);
      await expect(page.locator('.alert-wrapper')).toBeFocused(); // not the page, which came after the question
      await page.goBack();
      await expect(pergunta(page)).toHaveCount(0);
      await expect(botao(page, 'Copiar código')).toBeVisible();
    });
  });
}

for (const [quem, sair] of [
  [
    'has copied the code',
    async (page: Page) => {
      await botao(page, 'Copiar código').click();
      await expect(toast(page, 'Código copiado.')).toBeVisible();
      await abrirPeloMenu(page, 'Eventos');
    },
  ],
  [
    'signs out',
    async (page: Page) => {
      await botao(page, 'Meu perfil').click();
      await botao(page, 'sair').click();
      await responder(page, 'Sim');
      await expect(page.locator('app-login')).toBeVisible();
    },
  ],
] as const) {
  test(`nobody is asked who ${quem}`, async ({ page }) => {
    await sair(page);
    await expect(page.locator('app-pagamento')).toHaveCount(0);
    await page.waitForTimeout(1000); // the question would come up by then
    await expect(pergunta(page)).toHaveCount(0);
  });
}
