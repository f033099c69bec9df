import { abrirPerfil, expect, fecharMensagem, MEMBRO, perderResposta, test, type Page } from '../base.ts';

const TELA = '/membresiaHome.PessoaDados/perfil/alterarFoto';
const CRIANCA = { codigo: 140, nome: 'Lari', urlFoto: 'pessoas/pessoa-20.jpg', redirecionar: '/Home.PessoaVeiculo' };

/** A JPEG with a red and a blue half; `ruido`, from 0 to 1, is its grain: the more of it, the less it compresses. */
function fotografia(page: Page, largura: number, altura: number, ruido = 0): Promise<Buffer> {
  const desenhar = ([largura, altura, ruido]: number[]) => {
    const novaTela = (width: number, height: number) => {
      const canvas = Object.assign(document.createElement('canvas'), { width, height });
      return { canvas, tela: canvas.getContext('2d') as CanvasRenderingContext2D };
    };
    const grao = novaTela(256, 256);
    const pontos = grao.tela.createImageData(256, 256);
    pontos.data.forEach((_, i) => (pontos.data[i] = i % 4 === 3 ? 255 : Math.random() * 255));
    grao.tela.putImageData(pontos, 0, 0);

    const { canvas, tela } = novaTela(largura, altura);
    tela.fillStyle = 'rgb(200, 60, 40)';
    tela.fillRect(0, 0, largura / 2, altura);
    tela.fillStyle = 'rgb(40, 60, 200)';
    tela.fillRect(largura / 2, 0, largura / 2, altura);
    tela.globalAlpha = ruido;
    tela.fillStyle = tela.createPattern(grao.canvas, 'repeat') as CanvasPattern;
    tela.fillRect(0, 0, largura, altura);
    return canvas.toDataURL('image/jpeg', 1).split(',')[1];
  };
  return page.evaluate(desenhar, [largura, altura, ruido]).then((texto) => Buffer.from(texto, 'base64'));
}

/** Adds the mark (EXIF orientation 6) of a photo that has to be turned, as phones held upright take them. */
function deitada(jpeg: Buffer): Buffer {
  const exif = Buffer.from('ffe100224578696600004d4d002a00000008000101120003000000010006000000000000', 'hex');
  return Buffer.concat([jpeg.subarray(0, 2), exif, jpeg.subarray(2)]);
}

const escolher = (page: Page, buffer: Buffer) =>
  page.locator('input[type=file]').setInputFiles({ name: 'foto.jpg', mimeType: 'image/jpeg', buffer });
const salvar = (page: Page) => page.getByRole('button', { name: 'Salvar' }).click();
const avisoDeSucesso = (page: Page) => expect(page.getByText('Foto alterada com sucesso!')).toBeVisible();

test.beforeEach(({ entrar }) => entrar());

test('sends a large photo small, and the menus show it', async ({ page, abrir, servico }) => {
  await abrir(TELA);
  const original = await fotografia(page, 1800, 1350, 0.4);
  expect(original.length).toBeGreaterThan(5_000_000);
  await escolher(page, original);
  await salvar(page);
  await avisoDeSucesso(page);
  const [{ corpo }] = servico.pedidosDe('SalvarFoto');
  expect(corpo).toEqual({ codigo: MEMBRO.codigo, foto: expect.stringMatching(/^\/9j\//) });
  await page.getByRole('button', { name: /perfil/i }).click();
  await expect(page.locator(`ion-modal img[src$="${servico.dados.pessoas[0].urlFoto}"]`)).toBeVisible();
});

test('turns a photo upright', async ({ page, abrir, servico }) => {
  await abrir(TELA);
  await escolher(page, deitada(await fotografia(page, 400, 200)));
  await salvar(page);
  await avisoDeSucesso(page);
  const { foto } = servico.pedidosDe('SalvarFoto')[0].corpo as { foto: string };
  const vista = await page.evaluate(async (endereco) => {
    const imagem = await createImageBitmap(await (await fetch(endereco)).blob(), { imageOrientation: 'none' });
    const tela = new OffscreenCanvas(imagem.width, imagem.height).getContext('2d');
    tela?.drawImage(imagem, 0, 0);
    const vermelho = tela?.getImageData(100, 20, 1, 1).data[0];
    return { largura: imagem.width, altura: imagem.height, vermelhoEmCima: Number(vermelho) > 150 };
  }, `data:image/jpeg;base64,${foto}`);
  expect(vista).toEqual({ largura: 200, altura: 400, vermelhoEmCima: true });
});

test('refuses what is too large and what is no picture', async ({ page, abrir }) => {
  await abrir(TELA);
  await escolher(page, await fotografia(page, 2048, 2048, 1));
  await expect(page.getByText('Por favor, selecione um arquivo menor que 1mb.')).toBeVisible();
  await escolher(page, Buffer.from('Ata da assembleia'));
  await expect(page.getByText('O arquivo selecionado não é uma imagem.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Salvar' })).toHaveCount(0);
});

test('sends the chosen file itself, up to the limit, where the device compresses none', async ({
  page,
  abrir,
  servico,
}) => {
  await page.addInitScript(() => (HTMLCanvasElement.prototype.toBlob = (pronto) => pronto(null)));
  await abrir(TELA);
  const foto = await fotografia(page, 40, 20);
  const comTamanho = (bytes: number) => Buffer.concat([foto, Buffer.alloc(bytes - foto.length)]);
  await escolher(page, comTamanho(1024 * 1024 + 1));
  await expect(page.getByText('Por favor, selecione um arquivo menor que 1mb.')).toBeVisible();
  await escolher(page, comTamanho(1024 * 1024));
  servico.mudar('SalvarFoto', { status: 500, corpo: 'Servidor de fotos em manutenção.', vezes: 1 });
  await salvar(page);
  await expect(page.getByText('Servidor de fotos em manutenção.')).toBeVisible();
  await salvar(page);
  await avisoDeSucesso(page);
});

for (const [redirecionar, antes] of [
  ['/amostras/entrega', 'about:blank'],
  ['/Home.PessoaVeiculo', /entrega$/],
] as const) {
  test(`goes back to the list ${redirecionar} after the photo of another person, for good`, async ({
    page,
    entregar,
    servico,
  }) => {
    const propria = servico.dados.pessoas[0].urlFoto;
    await entregar(TELA, { ...CRIANCA, redirecionar });
    await expect(page.getByText('Lari')).toBeVisible();
    await expect(page.getByRole('img', { name: 'Foto' })).toHaveAttribute('src', new RegExp(`${CRIANCA.urlFoto}$`));
    await escolher(page, await fotografia(page, 300, 300));
    await salvar(page);
    await expect(page).toHaveURL(new RegExp(`${redirecionar}$`));
    await page.getByRole('button', { name: /perfil/i }).click();
    await expect(page.locator(`ion-modal img[src$="${propria}"]`)).toBeVisible();
    expect(servico.pedidosDe('SalvarFoto')).toMatchObject([{ corpo: { codigo: CRIANCA.codigo } }]);
    await page.goBack(); // not to the photo screen: the next picture would be the member's own
    await expect(page).toHaveURL(antes);
  });
}

test('sends a photo that the browser can not draw as it was chosen', async ({ page, abrir, servico }) => {
  await abrir(TELA);
  const galeria = (bytes: number, mimeType: string) =>
    page.locator('input[type=file]').setInputFiles({ name: 'IMG_0042.HEIC', mimeType, buffer: Buffer.alloc(bytes, 7) });
  await galeria(1024 * 1024 + 1, 'image/heic');
  await expect(page.getByText('Por favor, selecione um arquivo menor que 1mb.')).toBeVisible();
  await galeria(0, 'image/heic'); // still in the phone's cloud
  await expect(page.getByText('O arquivo selecionado não é uma imagem.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Salvar' })).toHaveCount(0);
  await galeria(600, ''); // a computer that does not know the format gives no type
  await salvar(page);
  await avisoDeSucesso(page);
  const foto = Buffer.alloc(600, 7).toString('base64');
  expect(servico.pedidosDe('SalvarFoto')).toMatchObject([{ corpo: { codigo: MEMBRO.codigo, foto } }]);
});

test("never saves a child's picture as the member's own", async ({ page, entregar }) => {
  await entregar(TELA, CRIANCA);
  await escolher(page, await fotografia(page, 300, 300));
  await expect(page.getByRole('button', { name: 'Salvar' })).toBeVisible();
  await abrirPerfil(page, 'Alterar Foto');
  await fecharMensagem(page, 'O que você mudou em Alterar Foto não foi salvo.');
  await expect(page.locator('app-alterar-foto').getByText(MEMBRO.nome)).toBeVisible();
  await expect(page.getByRole('button', { name: 'Salvar' })).toHaveCount(0);
});

test('a picture that is not saved does not go without a word, and a saved one does', async ({ page, entregar }) => {
  const perguntas: string[] = [];
  page.on('dialog', (pergunta) => {
    perguntas.push(pergunta.type());
    void pergunta.accept();
  });
  await entregar(TELA, { ...CRIANCA, redirecionar: undefined });
  const [salva, outra] = [await fotografia(page, 40, 20), await fotografia(page, 20, 40)];
  const voltar = async () => {
    await page.goBack();
    await expect(page.locator('app-alterar-foto')).toHaveCount(0); // or it would still be there beside the next one
  };
  const escolherOutra = async () => {
    await escolher(page, outra);
    await expect(page.getByRole('img', { name: 'Foto' })).toHaveJSProperty('naturalWidth', 20);
  };
  await escolher(page, salva);
  await salvar(page);
  await avisoDeSucesso(page);
  await expect(page.getByRole('button', { name: 'Salvar' })).toBeEnabled();
  await voltar();
  await expect(page.getByLabel('Entrega')).toBeVisible();
  await expect(page.locator('ion-alert')).toHaveCount(0);

  await page.goForward();
  await expect(page.locator('app-alterar-foto').getByText(CRIANCA.nome)).toBeVisible(); // the next picture is hers, too
  await perderResposta(page, /SalvarFoto/);
  await escolher(page, salva);
  await salvar(page);
  await fecharMensagem(page, 'Não sabemos se deu certo');
  await escolherOutra();
  await voltar();
  await fecharMensagem(page, 'O que você mudou em Alterar Foto não foi salvo.');

  await page.goForward();
  await escolherOutra();
  await page.reload();
  expect(perguntas).toEqual(['beforeunload']);
});

test("takes the camera's picture as it is", async ({ page, telefone, abrir, servico }) => {
  telefone.responder('Camera.getPhoto', new Error('User cancelled photos app'));
  await abrir(TELA);
  await page.getByRole('button', { name: 'Usar câmera' }).click();
  await expect(page.getByText('Não foi possível fazer captura da foto!')).toBeVisible();
  telefone.responder('Camera.getPhoto', new Error('User denied access to camera'));
  telefone.responder('Camera.checkPermissions', { camera: 'denied', photos: 'prompt' });
  await page.getByRole('button', { name: 'Usar câmera' }).click();
  await expect(page.getByText('permita o uso da câmera nos ajustes do aparelho')).toBeVisible();
  const base64String = (await fotografia(page, 300, 300)).toString('base64');
  telefone.responder('Camera.getPhoto', { base64String });
  await page.getByRole('button', { name: 'Usar câmera' }).click();
  await salvar(page);
  await avisoDeSucesso(page);
  expect(servico.pedidosDe('SalvarFoto')).toMatchObject([{ corpo: { codigo: MEMBRO.codigo, foto: base64String } }]);
  expect(telefone.chamadas.find(({ metodo }) => metodo === 'Camera.getPhoto')?.opcoes).toMatchObject({
    quality: 50,
    width: 300,
    height: 300,
    allowEditing: false,
    source: 'CAMERA',
  });
});

test('offers no change where the church keeps the photos itself', async ({ page, abrir, servico }) => {
  servico.dados.portal['permitirAlterarFoto'] = false;
  await abrir(TELA);
  await expect(page.getByText('entre em contato com a secretaria da Igreja.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Escolher Foto' })).toHaveCount(0);
});
