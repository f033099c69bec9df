import { expect, listaFalhou, type Page, test } from '../base.ts';

const [HELENA, DAVI] = [801, 802];
const PONTO = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
);

const acoes = (page: Page, nome: string) => page.getByRole('button', { name: `Ações de ${nome}` }).click();
const escolher = async (page: Page, acao: string) => {
  await page.locator('ion-action-sheet').getByRole('button', { name: acao }).click();
  await page.locator('ion-action-sheet').waitFor({ state: 'detached' });
};

test.beforeEach(({ entrar }) => entrar());

test('shows the card of each child, and lets only the family change its record', async ({ page, servico, abrir }) => {
  await abrir('/kidsvercadastro');
  await acoes(page, 'Miguel');
  await expect(page.locator('ion-action-sheet').getByRole('button')).toHaveText(['Fechar', 'Ver QR Code']);
  await escolher(page, 'Fechar');

  for (const [nome, codigo, sala] of [
    ['Helena', HELENA, 'Jardim'],
    ['Davi', 52000 + DAVI, 'Juniores'], // a control number is shown instead of the code
  ] as const) {
    await acoes(page, nome);
    await escolher(page, 'Ver QR Code');
    await expect(page.locator('ion-modal').getByText(String(codigo), { exact: true })).toBeVisible();
    await expect(page.locator('ion-modal').getByText(sala)).toBeVisible();
    await page.getByRole('button', { name: 'Fechar' }).click();
    await page.locator('ion-modal').waitFor({ state: 'detached' });
  }

  await acoes(page, 'Davi');
  await escolher(page, 'Alterar foto');
  await page.locator('input[type=file]').setInputFiles({ name: 'foto.png', mimeType: 'image/png', buffer: PONTO });
  await page.getByRole('button', { name: 'Salvar' }).click();
  await expect(page).toHaveURL(/kidsvercadastro$/);
  expect(servico.pedidosDe('SalvarFoto')[0].corpo).toHaveProperty('codigo', DAVI);
  const { urlFoto } = servico.dados.pessoas.find(({ codigo }) => codigo === DAVI) ?? {};
  await expect(page.locator(`app-cartao-crianca img[src$="${urlFoto}"]`)).toBeVisible();

  await acoes(page, 'Helena');
  await escolher(page, 'Alterar ficha médica');
  await expect(page.getByRole('heading', { name: 'Ficha Médica - Helena Santos' })).toBeVisible();
  await expect
    .poll(() => servico.pedidosDe('BuscarFichaMedica').map(({ endereco }) => endereco))
    .toEqual([`BuscarFichaMedica?CodigoPessoa=${HELENA}`]);
});

test('opens material here or in the browser, and comes back to it', async ({ page, servico, abertos, abrir }) => {
  const arquivo = (caminho: string) => `${servico.endereco}/arquivos/${caminho}`;
  await abrir('/Home.EventosKidsParticipante');
  await page.getByRole('button', { name: 'Ações' }).click();
  await escolher(page, 'Ver Material');
  for (const [sala, acao] of [
    ['Berçário', 'Ver Arquivo'], // this material has no file
    ['Juniores', 'Ver Arquivo'],
    ['Jardim', 'Abrir no navegador'],
  ]) {
    await page.getByRole('button', { name: sala }).click();
    await escolher(page, acao);
  }
  expect(abertos).toEqual([arquivo('destaques/kids.jpg'), arquivo('documentos/boletim.pdf')]);

  await page.getByRole('button', { name: 'Jardim' }).click();
  await escolher(page, 'Ver Arquivo');
  await expect(page.getByRole('region', { name: 'Documento' })).toBeVisible();
  await page.getByRole('button', { name: 'Voltar' }).click();
  await expect(page.getByRole('button', { name: 'Jardim' })).toBeVisible();
});

test('tells what happened to whom, and that nothing did only after an answer', async ({ page, servico, abrir }) => {
  const vazio = page.getByText('Não existem ocorrências.');
  servico.mudar('ObterOcorrencia', { status: 500, corpo: '', vezes: 1 });
  await abrir('/kidsocorrencia');
  await expect(listaFalhou(page)).toBeVisible();
  await expect(vazio).toBeHidden();
  servico.mudar('ObterOcorrencia', { corpo: [] });
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(vazio).toBeVisible();
  expect(servico.pedidosDe('ObterOcorrencia')[0].endereco).toBe('ObterOcorrencia?codPessoa=0');
  servico.restaurar();
  await abrir('/kidsocorrencia');
  await expect(page.locator('app-ocorrencia .linha')).toHaveText([/Helena.*Caiu no parquinho/, /Davi.*Emprestou/]);
});
