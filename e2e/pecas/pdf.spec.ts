import { expect, perderCodigo, test, type Page } from '../base.ts';

const pagina = (page: Page, numero: number) => page.locator(`.page[data-page-number="${numero}"]`);

/** Records the addresses that the application opens outside, without opening them. */
async function ouvirJanelas(page: Page): Promise<() => Promise<string[]>> {
  await page.addInitScript(() => {
    const abertas: string[] = [];
    Object.assign(window, { abertas, open: (url: string) => void abertas.push(url) });
  });
  return () => page.evaluate(() => (window as unknown as { abertas: string[] }).abertas);
}

const abrirDocumento = async (page: Page, file: string, back = '') => {
  await page.goto(`/viewPdf?${new URLSearchParams({ file, back })}`);
  await page.locator('.preloader').waitFor({ state: 'hidden' });
};

test('shows a document with selectable text, zoom and links that open outside', async ({ page, servico }) => {
  const janelas = await ouvirJanelas(page);
  const documento = `${servico.endereco}/arquivos/documentos/boletim.pdf?versao=2&assinatura=a%2Bb%23c`;
  await abrirDocumento(page, documento);
  await expect(page.locator('.page')).toHaveCount(4);
  await expect(pagina(page, 1).getByText('Caminhando juntos')).toBeVisible();
  const largura = () => pagina(page, 1).evaluate((elemento) => elemento.clientWidth);
  expect(Math.abs((await largura()) - 390)).toBeLessThan(3);

  await pagina(page, 4).scrollIntoViewIfNeeded();
  const titulo = (await pagina(page, 4).getByText('Retiro de inverno').boundingBox()) ?? { x: 0, y: 0, width: 0 };
  await page.mouse.move(titulo.x + 1, titulo.y + 5);
  await page.mouse.down();
  await page.mouse.move(titulo.x + titulo.width - 1, titulo.y + 5, { steps: 4 });
  await page.mouse.up();
  expect(await page.evaluate(() => String(getSelection()))).toBe('Retiro de inverno');

  const inscricao = 'https://example.org/inscricao?evento=retiro&origem=boletim#vagas';
  await pagina(page, 4).locator(`a[title="${inscricao}"]`).click();
  await expect.poll(janelas).toEqual([inscricao]);

  await page.mouse.move(200, 400);
  await page.keyboard.down('Control');
  await page.mouse.wheel(0, -100);
  await expect.poll(largura).toBeGreaterThan(500);
  await expect(pagina(page, 4).locator('canvas')).toBeVisible();
  await pagina(page, 4).locator(`a[title="${inscricao}"]`).click();
  // Pages that are zoomed back to the width of the screen follow that width when the phone is turned.
  await page.mouse.wheel(0, 400);
  await page.keyboard.up('Control');
  await page.setViewportSize({ width: 844, height: 390 });
  await expect.poll(largura).toBeGreaterThan(840);

  await page.getByRole('button', { name: 'Download' }).click();
  await expect.poll(janelas).toEqual([inscricao, inscricao, documento]);
  await expect(page).toHaveURL(/viewPdf/);
});

test('goes back to the screen that asked, else to the address it was given', async ({ page, servico, abrir }) => {
  await abrir('/amostras/documento');
  await page.getByRole('button', { name: 'Boletim' }).click();
  await expect(page.locator('.page')).toHaveCount(4);
  await expect(page.getByRole('heading', { name: 'Documento' })).toBeFocused();
  await expect(pagina(page, 1).getByText('Caminhando juntos')).toBeVisible();
  await page.keyboard.press('PageDown');
  await expect(pagina(page, 1).getByText('Caminhando juntos')).not.toBeInViewport();
  const folha = await pagina(page, 1).evaluateHandle((elemento) => new WeakRef(elemento));
  await page.getByRole('button', { name: 'Voltar' }).click();
  await expect(page).toHaveURL('/amostras/documento');
  await expect(page.locator('app-view-pdf')).toHaveCount(0);
  // The phone gets the memory of the pages back.
  const naMemoria = async () => {
    await page.requestGC();
    return folha.evaluate((referencia) => !!referencia.deref());
  };
  await expect.poll(naMemoria).toBe(false);

  // A file that does not exist leaves the area empty and the way back open.
  await abrirDocumento(page, `${servico.endereco}/arquivos/documentos/nenhum.pdf`, '/ajuda?x=1');
  await expect(page.getByRole('button', { name: 'Download' })).toBeVisible();
  await page.getByRole('button', { name: 'Voltar' }).click();
  await expect(page).toHaveURL('/ajuda?x=1');
});

test('hides the modal from which it was opened, and brings it back as it was', async ({ page, abrir }) => {
  await abrir('/amostras/documento');
  for (const voltar of [
    () => page.goBack(),
    () => page.locator('app-view-pdf').getByRole('button', { name: 'Voltar' }).click(),
  ]) {
    await page.getByRole('button', { name: 'Contrato' }).click();
    await page.getByLabel('Observação').fill('li tudo');
    await page.getByRole('button', { name: 'Ver arquivo' }).click();
    await pagina(page, 1).click(); // the click would fail if the modal covered the page
    await expect(page.locator('ion-modal')).toBeHidden();

    await voltar();
    await expect(page.getByRole('button', { name: 'Ver arquivo' })).toBeInViewport(); // scrolled down as before
    await expect(page.getByLabel('Observação')).toHaveValue('li tudo');
    await page.keyboard.press('Escape');
    await expect(page.locator('ion-modal')).toHaveCount(0);
  }
});

for (const [parte, perder] of [
  ['reader', (page: Page) => perderCodigo(page, 'GetDocRequest')],
  ['reader’s worker', (page: Page) => page.route(/\/worker-/, (rota) => rota.abort())],
] as const) {
  test(`says so when the code of the ${parte} can’t be had`, async ({ page, abrir }) => {
    await abrir('/amostras/documento');
    await perder(page);
    await page.getByRole('button', { name: 'Boletim' }).click();
    await expect(page.getByText('Verifique a sua conexão')).toBeVisible();
  });
}

test('opens the start page without a document', async ({ page, servico }) => {
  servico.dados.portal['paginaInicial'] = '/ajuda';
  await abrirDocumento(page, '');
  await expect(page).toHaveURL('/ajuda');
});

/** Opens a document of one page, 200 points wide and high, with these annotations and further objects. */
async function abrirFolha(page: Page, anotacoes: string[], objetos = ''): Promise<void> {
  const corpo = `%PDF-1.4
1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj
2 0 obj<</Type/Pages/Kids[3 0 R]/Count 1>>endobj
3 0 obj<</Type/Page/Parent 2 0 R/MediaBox[0 0 200 200]/Contents 4 0 R/Resources 5 0 R/Annots[${anotacoes.join('')}]>>endobj
${objetos}
trailer<</Root 1 0 R>>`;
  await page.route('**/folha.pdf', (rota) => rota.fulfill({ contentType: 'application/pdf', body: corpo }));
  await abrirDocumento(page, '/folha.pdf');
}

const link = (y: number, acao: string) =>
  `<</Type/Annot/Subtype/Link/Rect[0 ${y} 200 ${y + 50}]/Border[0 0 0]/A<<${acao}>>>>`;
const desenho = (numero: number, dados: string, corpo: string) =>
  `${numero} 0 obj<<${dados}/Length ${corpo.length}>>stream\n${corpo}\nendstream\nendobj\n`;

test('shows what a form and a note hold as a part of the page, with nothing but links on top', async ({ page }) => {
  const anotacoes = [
    '<</Type/Annot/Subtype/Widget/FT/Tx/T(nome)/V(Marina)/F 4/Rect[0 0 100 50]/AP<</N 6 0 R>>>>',
    '<</Type/Annot/Subtype/Text/Contents(Conferir)/F 28/Rect[100 0 150 50]/AP<</N 6 0 R>>>>',
    link(150, '/S/URI/URI(https://example.org/)'),
  ];
  const vermelho = desenho(6, '/Type/XObject/Subtype/Form/BBox[0 0 100 50]', '1 0 0 rg 0 0 100 50 re f');
  await abrirFolha(page, anotacoes, vermelho);
  const folha = pagina(page, 1);
  await expect(folha.locator('.annotationLayer').locator('a, input, img').filter({ visible: true })).toHaveCount(1);
  // The field is drawn on the page itself. The note has a canvas of its own, a quarter as wide.
  const telas = folha.locator('canvas').filter({ visible: true });
  const desenhadas = await telas.evaluateAll((todas: HTMLCanvasElement[]) =>
    todas.map((tela) => {
      const ponto = tela.getContext('2d')?.getImageData(tela.width / 8, tela.height - 9, 1, 1);
      return `${tela.clientWidth}: ${ponto?.data.join()}`;
    }),
  );
  expect(desenhadas).toEqual(['390: 255,0,0,255', '98: 255,0,0,255']);

  await page.mouse.move(200, 300);
  await page.keyboard.down('Control');
  await page.mouse.wheel(0, -300);
  const nota = folha.locator('.textAnnotation canvas');
  // The note is now over 400 pixels wide, and so must be its picture.
  await expect.poll(() => nota.evaluate((tela: HTMLCanvasElement) => tela.width)).toBeGreaterThan(400);
});

test('brings the fonts that a text lacks where the phone has none that fit', async ({ page }) => {
  const fontes: string[] = [];
  page.on('request', (pedido) => pedido.url().includes('/standard_fonts/') && fontes.push(pedido.url()));
  const objetos =
    desenho(4, '', 'BT /F 20 Tf 10 90 Td (Culto) Tj ET') +
    '5 0 obj<</Font<</F<</Type/Font/Subtype/Type1/BaseFont/Times-Roman>>>>>>endobj';
  await abrirFolha(page, [], objetos);
  await expect.poll(() => fontes).toEqual([expect.stringMatching(/FoxitSerif\.pfb$/)]);

  await page.addInitScript(() => Object.defineProperty(navigator, 'userAgent', { value: 'iPhone' }));
  await page.reload();
  await expect(pagina(page, 1).getByText('Culto')).toBeVisible();
  expect(fontes).toHaveLength(1);
});

test('does nothing for script addresses', async ({ page }) => {
  const janelas = await ouvirJanelas(page);
  await abrirFolha(page, [
    link(0, '/S/URI/URI(javascript:document.title="invadida")'),
    link(50, '/S/JavaScript/JS(app.launchURL\\("javascript:document.title=1"\\))'),
    link(150, '/S/URI/URI(https://example.org/)'),
  ]);
  await expect(pagina(page, 1).locator('a[title="https://example.org/"]')).toBeVisible();
  const titulo = await page.title();
  for (const parte of [0.9, 0.6, 0.1]) {
    const { x, y, height } = (await pagina(page, 1).boundingBox()) ?? { x: 0, y: 0, height: 0 };
    await page.mouse.click(x + 100, y + height * parte);
  }
  await expect.poll(janelas).toEqual(['https://example.org/']);
  expect(await page.title()).toBe(titulo);

  await abrirDocumento(page, 'javascript:document.title="invadida"');
  await page.getByRole('button', { name: 'Download' }).click();
  expect(await janelas()).toEqual([]);
  expect(await page.title()).toBe(titulo);
});
