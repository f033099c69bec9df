import { campo, comecou, expect, type Page, test } from '../base.ts';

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

test('the browser asks before a reload or a closed tab takes what is typed, and at nothing else', async ({
  page,
  entrar,
  abrir,
}) => {
  await entrar();
  await abrir('/Home.PessoaVeiculo');
  await page.getByRole('button', { name: 'Incluir Veículo' }).click();
  await campo(page, 'Placa').fill('NOV4A11');
  await desistirDeSair(page, () => page.reload());
  await desistirDeSair(page, () => page.close({ runBeforeUnload: true }));
  await expect(campo(page, 'Placa')).toHaveValue('NOV4A11');

  const perguntas = anotarPerguntas(page);
  await page.evaluate(() => Object.assign(document.createElement('a'), { href: 'tel:1130001234' }).click());
  const recarregada = page.waitForEvent('load');
  await page.evaluate(() => location.reload()); // as for a new release, once the person has agreed
  await recarregada;
  await comecou(page);
  expect(perguntas).toEqual([]);
});

test('what is typed at the sign-in is worth no question', async ({ page, abrir }) => {
  const perguntas = anotarPerguntas(page);
  await abrir('/login');
  await campo(page, 'Usuário').fill('marina');
  await page.reload();
  expect(perguntas).toEqual([]);
});
