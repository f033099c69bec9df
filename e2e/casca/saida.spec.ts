import { abrirPerfil, campo, comecou, expect, type Page, segurar, test } from '../base.ts';

/** Leaves as a person does in the browser itself, and stays when it asks. */
async function desistirDeSair(page: Page, sair: () => Promise<unknown>): Promise<void> {
  const pergunta = page.waitForEvent('dialog');
  void sair().catch(() => undefined); // it doesn't end when the person stays
  await (await pergunta).dismiss();
}

/** Notes the questions of the browser, and leaves all the same. */
function anotarPerguntas(page: Page): string[] {
  const perguntas: string[] = [];
  page.on('dialog', (pergunta) => {
    perguntas.push(pergunta.type());
    void pergunta.accept();
  });
  return perguntas;
}

const digitarPlaca = async (page: Page) => {
  await page.getByRole('button', { name: 'Incluir Veículo' }).click();
  await campo(page, 'Placa').fill('NOV4A11');
  await page.locator('.ng-dirty').first().waitFor(); // nobody leaves as fast as a test
};

// A busy browser swallows a second question that comes right after the first.
const SAIDAS: [string, (page: Page) => Promise<unknown>][] = [
  ['a reload', (page) => page.reload()],
  ['a closed tab', (page) => page.close({ runBeforeUnload: true })],
];
for (const [saida, sair] of SAIDAS) {
  test(`the browser asks before ${saida} takes what is typed`, async ({ page, entrar, abrir }) => {
    await entrar();
    await abrir('/Home.PessoaVeiculo');
    await digitarPlaca(page);
    await desistirDeSair(page, () => sair(page));
    await expect(campo(page, 'Placa')).toHaveValue('NOV4A11');
  });
}

test('the browser asks before a reload cuts off what is being sent', async ({ page, entrar, abrir }) => {
  await entrar();
  await abrir('/Home.PessoaVeiculo');
  await digitarPlaca(page);
  const soltar = await segurar(page, /SalvarVeiculo/);
  await page.getByRole('button', { name: 'Salvar' }).click();
  await page.getByRole('button', { name: 'Fechar' }).click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  await desistirDeSair(page, () => page.reload());
  await soltar();
  await expect(page.getByText('NOV4A11')).toBeVisible();
});

test('the browser does not ask at what the application begins itself', async ({ page, entrar, abrir }) => {
  await entrar();
  await abrir('/Home.PessoaVeiculo');
  await digitarPlaca(page);
  const perguntas = anotarPerguntas(page);
  await page.evaluate(() => Object.assign(document.createElement('a'), { href: 'tel:1130001234' }).click());
  const recarregada = page.waitForEvent('load');
  await page.evaluate(() => location.reload()); // as for a new release, once the person has agreed
  await recarregada;
  await comecou(page);
  expect(perguntas).toEqual([]);
});

test('what was saved after its page was left is worth no question', async ({ page, entrar, abrir }) => {
  await entrar();
  await abrir('/Home.PessoaDados');
  await campo(page, 'Apelido').fill('Má');
  const soltar = await segurar(page, /SalvarDadosPessoais/);
  await page.getByRole('button', { name: 'Salvar alterações' }).click();
  await abrirPerfil(page, 'Veículos');
  await page.getByRole('heading', { name: 'Veículos' }).waitFor();
  await soltar();
  await expect(page.getByText('Sucesso! Dados salvos.')).toBeVisible();
  const perguntas = anotarPerguntas(page);
  await page.reload();
  expect(perguntas).toEqual([]);
});

test('what is typed at the sign-in is worth no question', async ({ page, abrir }) => {
  const perguntas = anotarPerguntas(page);
  await abrir('/login');
  await campo(page, 'Usuário').fill('marina');
  await page.reload();
  expect(perguntas).toEqual([]);
});
