import { abrirAba, campo, expect, segurar, test } from '../base.ts';

const LISTA = 'ListarAniversariantes';
const TOMAS = { codigo: 901, nome: 'Tomás & Filhos #1', idade: 34, dataNascimento: '1990-03-05T00:00:00' };

test.beforeEach(({ entrar }) => entrar());

test('keeps the period when the other list is chosen', async ({ page, servico, abrir }) => {
  await abrir('/Home.Aniversariantes');
  await expect(page.getByRole('heading', { name: 'Aniversariantes de hoje' })).toBeVisible();
  await page.getByRole('button', { name: 'Mês' }).click();
  await abrirAba(page, 'Kids');
  await expect(page.getByRole('heading', { name: 'Aniversariantes do mês' })).toBeVisible();
  await expect
    .poll(() => servico.pedidos.map(({ endereco }) => endereco).filter((endereco) => endereco.startsWith(LISTA)))
    .toEqual([
      `${LISTA}?filtro=0&skip=0&limit=20`,
      `${LISTA}?filtro=2&skip=0&limit=20`,
      `${LISTA}Kids?filtro=2&skip=0&limit=20`,
    ]);
});

test('greets a person once, keeps the text when that fails, and marks the row', async ({ page, servico, abrir }) => {
  await abrir('/Home.Aniversariantes');
  const linha = page.getByRole('button', { name: /Cod\./ }).nth(1);
  await linha.click();
  await page.getByRole('button', { name: 'Enviar felicitações' }).click();
  const publicar = page.getByRole('button', { name: 'Publicar' });
  await publicar.click();
  await expect(page.getByText('É necessário informar a mensagem.')).toBeVisible();

  await campo(page, 'Mensagem').fill('Parabéns!');
  servico.mudar('SalvarPublicacao', { status: 500, corpo: 'Mural fechado.' });
  await publicar.click();
  await expect(page.getByText('Mural fechado.')).toBeVisible();
  await expect(campo(page, 'Mensagem')).toHaveValue('Parabéns!');

  servico.restaurar();
  await publicar.dblclick();
  await expect(page.getByText(/^Felicitações enviada com sucesso para .+\.$/)).toBeVisible();
  await expect(linha).toContainText('Felicitações enviada');
  const [{ CodigoDestinatario }] = servico.dados.publicacoes;
  await expect(linha).toContainText(`Cod. ${CodigoDestinatario}`);
  expect(servico.pedidosDe('SalvarPublicacao').map(({ corpo }) => corpo)).toEqual([
    { CodigoDestinatario, Mensagem: 'Parabéns!', Tipo: 'F' },
  ]);
});

test('marks the row on view, also when the message is closed before it was sent, over a list that was read anew', async ({
  page,
  servico,
  abrir,
}) => {
  await abrir('/Home.Aniversariantes');
  const linha = page.getByRole('button', { name: /Cod\./ }).first();
  await linha.click();
  await page.getByRole('button', { name: 'Enviar felicitações' }).click();
  await campo(page, 'Mensagem').fill('Parabéns!');
  const relida = page.waitForResponse(/ListarAniversariantes/);
  servico.mudar('SalvarPublicacao', { status: 504, vezes: 1 });
  await page.getByRole('button', { name: 'Publicar' }).click();
  await page.locator('ion-alert', { hasText: 'Não sabemos se deu certo' }).getByRole('button', { name: 'OK' }).click();
  await relida;
  servico.mudar('SalvarPublicacao', { corpo: null });
  const soltar = await segurar(page, /SalvarPublicacao/);
  await page.getByRole('button', { name: 'Publicar' }).click();
  await page.getByRole('button', { name: 'Cancelar' }).click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  await expect(linha).not.toContainText('Felicitações enviada');
  await soltar();
  await expect(linha).toContainText('Felicitações enviada');
});

test('offers only the ways that a person has', async ({ page, context, servico, abrir }) => {
  const contatos = { celularPai: '(11) 98888-1111', celularMae: '(11) 98888-2222', celular: '(11) 3251-5644' };
  const deFora = { celular: '+351 912 345 678', celularWhatsApp: '351912345678' };
  const outros = { celularAutorizado: '(11) 98888-3333', ...deFora };
  servico.mudar(LISTA, {
    corpo: [
      { ...TOMAS, ...contatos },
      { codigo: 902, nome: 'Ester', idade: 0, felicitacao: true, descPG: 'Betel' },
      { codigo: 903, nome: 'Rute', felicitacao: true, ...outros },
    ],
  });
  await context.route(/^https:/, (rota) => rota.fulfill({ body: '' }));
  await abrir('/Home.Aniversariantes');
  const [tomas, ester, rute] = [TOMAS.nome, 'Ester', 'Rute'].map((nome) => page.getByRole('button', { name: nome }));
  await expect(tomas).toHaveText(/\(34\sanos\)\s*05\/03\s*$/);
  await expect(ester).toHaveText(/Cod\. 902\s*Ester\s*Células: Betel\s*Felicitações enviada/);
  const folha = page.locator('ion-action-sheet');
  await ester.click();
  await tomas.click();
  await expect(folha).toContainText(TOMAS.nome);
  await expect(folha.getByRole('button')).toHaveText([
    'Enviar felicitações',
    'WhatsApp Pai',
    'WhatsApp Mãe',
    'Ligar - (11) 3251-5644',
  ]);
  const conversarPor = async (acao: string) => {
    const conversa = context.waitForEvent('page');
    await folha.getByRole('button', { name: acao, exact: true }).click();
    return new URL((await conversa).url());
  };
  const endereco = await conversarPor('WhatsApp Mãe');
  expect(endereco.pathname).toContain('5511988882222');
  expect(endereco.searchParams.get('text')).toBe(`Feliz Aniversário ${TOMAS.nome}`);
  await rute.click();
  expect((await conversarPor('WhatsApp Autorizado')).pathname).toContain('5511988883333');
  await rute.click();
  expect((await conversarPor('WhatsApp')).pathname).toBe('/351912345678');

  await tomas.click();
  await page.getByRole('button', { name: 'Ligar' }).click();
  await expect(page.getByText('Ligações permitidas apenas no App')).toBeVisible();
});
