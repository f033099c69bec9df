import { expect, type Page } from '../base.ts';
import { telas, test } from '../telas.ts';

const HOSTIL = '<img src=x onerror=invadir()>';
/** Texts that steer the application instead of being shown: with another value the screen would stay empty. */
const CHAVES_QUE_GUIAM = /^(codigo|codAtendente|tipo|sexo|moraJunto|banco|paginaInicial|posicao|url.*|.*_?token.*)$/i;
const DATA_OU_ENDERECO = /^(\d{4}-\d\d-\d\d|https?:)/;

/** Finds pictures that a hostile text has created; only texts that the church formats may contain some. */
const lidosComoHtml = (page: Page) =>
  page.evaluate(() => {
    const procurar = (raiz: ParentNode): Element[] => [
      ...raiz.querySelectorAll('img[src=x]'),
      ...[...raiz.querySelectorAll('*')].flatMap(({ shadowRoot }) => (shadowRoot ? procurar(shadowRoot) : [])),
    ];
    return procurar(document)
      .filter((imagem) => !imagem.closest('.html-da-igreja'))
      .map((imagem) => imagem.parentElement?.outerHTML);
  });

let invasoes: string[];

test.beforeEach(async ({ page, servico }) => {
  invasoes = [];
  await page.exposeFunction('invadir', () => invasoes.push(page.url()));
  servico.mudarTexto = (texto, chave) =>
    CHAVES_QUE_GUIAM.test(chave) || DATA_OU_ENDERECO.test(texto) ? texto : texto + HOSTIL;
});

for (const tela of telas) {
  test(`${tela.nome}: no text of the service is read as markup`, async ({ page, mostrar }) => {
    await mostrar(tela);
    expect(await lidosComoHtml(page)).toEqual([]);
    for (const lista of await page.locator('ion-select').all()) {
      await lista.evaluate((select: HTMLElement & { open(): Promise<unknown> }) => select.open().then(() => undefined));
      expect(await lidosComoHtml(page)).toEqual([]);
      await page.keyboard.press('Escape');
      await page.locator('ion-alert').waitFor({ state: 'detached' });
    }
    expect(invasoes).toEqual([]);
  });
}

test('a pick list shows such a text as it is', async ({ page, abrir }) => {
  await abrir('/novoCadastro');
  await page.locator('ion-select').first().click();
  await expect(page.getByRole('radio', { name: HOSTIL }).first()).toBeVisible();
  expect(invasoes).toEqual([]);
});
