import { abrirPerfil, botao, campo, expect, segurar, test, type Page } from '../base.ts';

/** Waits until one page shows the title: while one page replaces another, both can show it. */
const titulo = (page: Page, name: string) => expect(page.getByRole('heading', { name, exact: true })).toHaveCount(1);
const observacao = (page: Page) => campo(page, 'Observação');

async function escolher(page: Page, culto: string): Promise<void> {
  await titulo(page, 'Cultos');
  await botao(page, culto).click();
  await titulo(page, culto);
}

test.beforeEach(async ({ entrar }) => entrar());

for (const navegador of ['a browser of today', 'Safari before 26.2']) {
  test.describe(navegador, () => {
    test.beforeEach(async ({ context }) => {
      if (navegador === 'Safari before 26.2') {
        await context.addInitScript(() => Reflect.deleteProperty(window, 'navigation'));
      }
    });

    test('a screen keeps its record until it is opened for another one', async ({ page, abrir }) => {
      await abrir('/amostras/registros');
      await escolher(page, 'Culto da manhã');
      await observacao(page).fill('Duas recepcionistas');

      await abrirPerfil(page, 'Meus Dados');
      await expect(campo(page, 'Apelido')).toBeVisible();
      await page.goBack();
      await titulo(page, 'Culto da manhã');
      await expect(observacao(page)).toHaveValue('Duas recepcionistas');

      await botao(page, 'Voltar').click();
      await escolher(page, 'Culto da noite');
      await expect(observacao(page)).toHaveValue('');
      await botao(page, 'Voltar').click();
      await titulo(page, 'Cultos');
    });

    test('closes its own page only, also after a slow answer', async ({ page, abrir }) => {
      await abrir('/amostras/registros');
      await escolher(page, 'Culto da manhã');
      await botao(page, 'Salvar').click();
      await titulo(page, 'Cultos');

      await escolher(page, 'Culto da noite');
      const soltar = await segurar(page, /ObterToken/);
      await botao(page, 'Salvar').click();
      await abrirPerfil(page, 'Veículos');
      await titulo(page, 'Veículos');
      const resposta = page.waitForResponse(/ObterToken/);
      await soltar();
      await resposta;
      await page.waitForTimeout(500);
      await titulo(page, 'Veículos');
      await page.goBack();
      await titulo(page, 'Cultos');
    });

    test('gives way to the list when it is opened without a record', async ({ page, entregar }) => {
      await entregar('/amostras/registro', { codigo: 7 });
      await titulo(page, 'Cultos');
      await expect(page).toHaveURL(/\/r\/amostras\/registros$/);
      await page.goBack();
      await expect(page.getByLabel('Endereço da tela')).toHaveValue('/amostras/registro'); // as it was left
    });

    test('leaves nothing behind in the browser’s history', async ({ page, entregar }) => {
      await entregar('/amostras/registros', {});
      await escolher(page, 'Culto da manhã');
      await botao(page, 'Voltar').click();
      await titulo(page, 'Cultos');
      await page.goBack();
      await expect(page.getByLabel('Endereço da tela')).toBeVisible();
    });
  });
}

test("shows the same again on the browser's own roads", async ({ page, abrir }) => {
  await abrir('/amostras/registros');
  await escolher(page, 'Culto da manhã');
  await botao(page, 'Cultos').click(); // the list is in the stack, so the screen above it closes
  await escolher(page, 'Culto da noite');
  await page.goBack();
  await titulo(page, 'Cultos');
  await page.goBack();
  await titulo(page, 'Culto da manhã');
  await page.goBack();
  await titulo(page, 'Cultos');
  await page.goForward();
  await titulo(page, 'Culto da manhã');
});

test('a screen that was saved under a window closes, also while something else takes long', async ({ page, abrir }) => {
  await abrir('/amostras/registros');
  await abrirPerfil(page, 'Ficha Médica');
  await page.getByRole('switch', { name: 'Visual' }).click();
  await segurar(page, /SalvarFichaMedica/);
  await botao(page, 'Salvar').click();
  await page.goBack();
  await escolher(page, 'Culto da manhã');
  const soltar = await segurar(page, /ObterToken/);
  await botao(page, 'Salvar').click();
  await botao(page, 'Meu perfil').click();
  await botao(page, /VOLTAR/).waitFor();
  const resposta = page.waitForResponse(/ObterToken/);
  await soltar();
  await resposta;
  await botao(page, /VOLTAR/).click();
  await titulo(page, 'Cultos');
});
