import { campo, expect, test, type Page } from '../base.ts';

const pesquisar = (page: Page, texto: string) => page.getByRole('searchbox').fill(texto);
const cartao = (page: Page, nome: string) => page.locator('.linha', { hasText: nome });

const DE_FORA = { celular: '+351 912 345 678', celularWhatsApp: '351912345678' };
const JOANA = { codigo: 900, nome: 'Joana Lima', nomeIgreja: 'Sede', autorizoNews: true };
/** The last one is the signed-in person. Her code is a text, because the service may send codes so. */
const CONTATOS = [
  { ...JOANA, celular: '(11) 98888-7777', celularWhatsApp: '11977776666', telefone: '(11) 3251-5644' },
  { codigo: 901, nome: 'Bento Reis', nomeIgreja: 'Sede', autorizoNews: false, celular: null, telefone: '' },
  { ...DE_FORA, codigo: '101', nome: 'Marina Duarte Prado', nomeIgreja: 'Sede', autorizoNews: true },
];

test.beforeEach(({ entrar }) => entrar());

for (const [endereco, endpoint, chave, achado, outro] of [
  ['/agendacontatomembros', 'ListarAgendaContato', 'nome', 'Marina Duarte Prado', 'Adriana Andrade Costa'],
  ['/agendacontatoprofissionais', 'ListarProfissionais', 'Profissao', 'ELETRICISTA', 'PROFESSOR DE MÚSICA'],
]) {
  test(`${endpoint}: only "clear" gives a search up`, async ({ page, abrir, servico }) => {
    const pedidos = () => servico.pedidosDe(endpoint).map((pedido) => pedido.endereco);
    await abrir(endereco);
    await expect(cartao(page, outro).first()).toBeVisible();
    await pesquisar(page, 'x & y');
    await expect(page.getByText('Nenhum resultado encontrado!')).toBeVisible();
    await pesquisar(page, achado.toLowerCase());
    await expect(cartao(page, achado).first()).toBeVisible();
    await pesquisar(page, '');
    await page.waitForTimeout(500);
    await expect(cartao(page, outro)).toHaveCount(0);

    await pesquisar(page, 'x');
    await page.getByRole('button', { name: 'Limpar' }).click();
    await expect(cartao(page, outro).first()).toBeVisible();
    await page.waitForTimeout(500);
    // On a slow machine the search for "x" may start before it is cleared, so it does not count.
    expect(pedidos().filter((pedido) => !pedido.includes('=x&'))).toEqual([
      `${endpoint}?skip=0&limit=20`,
      `${endpoint}?${chave}=x%20%26%20y&skip=0&limit=20`,
      `${endpoint}?${chave}=${encodeURIComponent(achado.toLowerCase())}&skip=0&limit=20`,
      `${endpoint}?skip=0&limit=20`,
    ]);
  });
}

test('opened once more by the menu, the directory lists everybody under its empty field', async ({ page, abrir }) => {
  await abrir('/agendacontatomembros');
  await pesquisar(page, 'marina');
  await expect(cartao(page, 'Adriana Andrade Costa')).toHaveCount(0);
  await pesquisar(page, '');
  await page.getByRole('button', { name: 'Abrir o menu' }).click();
  await page.getByRole('button', { name: 'Agenda Contatos' }).click();
  await page.getByRole('link', { name: 'Membros' }).click();
  await expect(cartao(page, 'Adriana Andrade Costa')).toBeVisible();
});

test('a member is reached by what they show, and by a message if they accept any', async ({
  page,
  abrir,
  abertos,
  servico,
}) => {
  servico.mudar('ListarAgendaContato', { corpo: CONTATOS });
  await abrir('/agendacontatomembros');
  await cartao(page, 'Joana').getByRole('button', { name: '98888-7777' }).click();
  await cartao(page, 'Joana').getByRole('link', { name: '3251-5644' }).click();
  await cartao(page, 'Marina').getByRole('button', { name: DE_FORA.celular }).click();
  await expect
    .poll(() => abertos)
    .toEqual([
      expect.stringContaining('5511977776666?text=Ol%C3%A1'),
      'tel:1132515644',
      expect.stringContaining('/351912345678?'),
    ]);

  await cartao(page, 'Bento').getByRole('button', { name: 'Celular Não informado' }).click();
  await expect(page.getByText('Celular não informado.')).toBeVisible();
  await expect(cartao(page, 'Bento').getByRole('button')).toHaveCount(2);
  expect(abertos).toHaveLength(3);

  await expect(page.getByRole('button', { name: 'Enviar mensagem via App' })).toHaveCount(1);
  await cartao(page, 'Marina').getByRole('button', { name: 'Configuração' }).click();
  await expect(page).toHaveURL(/Home\.Configuracao$/);
});

test('publishes a message once, and keeps it when that fails', async ({ page, abrir, servico }) => {
  servico.mudar('ListarAgendaContato', { corpo: CONTATOS });
  servico.mudar('SalvarPublicacao', { status: 500, corpo: 'Mural indisponível.', vezes: 1 });
  const publicar = page.getByRole('button', { name: 'Publicar Recado' });
  await abrir('/agendacontatomembros');
  await page.getByRole('button', { name: 'Enviar mensagem via App' }).click();
  await expect(page.locator('ion-modal')).toContainText(JOANA.nome);
  await publicar.click();
  await expect(page.getByRole('alert')).toContainText('preenchimento obrigatório');
  expect(servico.pedidosDe('SalvarPublicacao')).toEqual([]);

  await campo(page, 'Escreva seu recado').fill('Até domingo!');
  await publicar.click();
  await expect(page.getByText('Mural indisponível.')).toBeVisible();
  await expect(campo(page, 'Escreva seu recado')).toHaveValue('Até domingo!');
  servico.pedidos.length = 0;

  await publicar.dblclick();
  await expect(page.getByText('Mensagem enviada com sucesso.')).toBeVisible();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  expect(servico.pedidos.map(({ endereco, corpo }) => [endereco, corpo])).toEqual([
    ['SalvarPublicacao', { CodigoDestinatario: 900, Mensagem: 'Até domingo!', Tipo: 'R' }],
  ]);
});

test('a professional is reached at work', async ({ page, abrir, abertos, servico }) => {
  const numeros = { empCelular: '(11) 98888-1111', empCelularWhatsApp: '11988882222', empTelefone: '(11) 3251-5644' };
  servico.mudar('ListarProfissionais', { corpo: [{ codigo: 1, nome: 'Davi', ...numeros }] });
  await abrir('/agendacontatoprofissionais');
  await page.getByRole('button', { name: numeros.empCelular }).click();
  await page.getByRole('link', { name: numeros.empTelefone }).click();
  await expect.poll(() => abertos).toEqual([expect.stringContaining('5511988882222'), 'tel:1132515644']);
});

test("a professional's site opens once, whichever way it was written, and no script does", async ({
  page,
  abrir,
  abertos,
  servico,
}) => {
  const sites = [' luzcerta.example', 'https://harpa.example/voz', 'javascript://x%0Aalert(1)'];
  const corpo = sites.map((empHttp, codigo) => ({ codigo, nome: 'Davi', empHttp, empUf: 'SP' }));
  servico.mudar('ListarProfissionais', { corpo });
  await abrir('/agendacontatoprofissionais');
  for (const site of sites) {
    await page.getByRole('button', { name: site }).click();
  }
  await expect.poll(() => abertos).toEqual(['http://luzcerta.example/', 'https://harpa.example/voz']);
  await expect(page.locator('.linha-detalhe')).toHaveCount(0);
});
