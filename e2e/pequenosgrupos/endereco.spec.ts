import { campo, escolher, expect, LIDER, test, type Page, toast } from '../base.ts';

const ENDERECO = '/Home.PequenosGruposEndereco/encontro';
const PG = { codPG: 11, descPG: 'Monte das Oliveiras', lider: true };
const salvar = (page: Page) => page.getByRole('button', { name: 'Salvar Endereço' }).click();

test('the leader moves the group to another house, and sees the way there', async ({
  page,
  servico,
  abrir,
  entrar,
}) => {
  await entrar(LIDER);
  await abrir('/Home.PequenosGrupos');
  await page.getByRole('button', { name: 'Ações de Monte das Oliveiras' }).click();
  await page.getByRole('button', { name: 'Endereço Encontro' }).click();
  await expect(campo(page, 'Endereço')).toHaveValue('Rua das Acácias');

  await campo(page, 'Obter endereço de um participante do grupo.').pressSequentially('mari');
  const marina = page.locator('.linha', { hasText: 'Marina Duarte Prado' });
  await marina.getByRole('button', { name: 'Vai ser nesse Endereço' }).click();
  await expect(marina).toHaveCount(0);
  for (const [rotulo, valor] of [
    ['CEP', '01310100'],
    ['Endereço', 'Avenida Paulista'],
    ['Número', '1578'],
    ['Complemento', 'Condomínio Edifício Jardim das Acácias, bloco B, apartamento 142'],
    ['Bairro', 'Bela Vista'],
    ['Cidade', 'São Paulo'],
    ['UF', 'SP'],
    ['Detalhes', 'ANFITRIÃO: Marina Duarte Prado'],
  ]) {
    await expect(campo(page, rotulo), rotulo).toHaveValue(valor);
  }
  expect(servico.pedidosDe('BuscarCep'), 'nobody typed a postcode').toEqual([]);

  await campo(page, 'CEP').fill('');
  await campo(page, 'CEP').pressSequentially('01001000');
  await expect(toast(page, 'Endereço Localizado...')).toBeVisible();
  await expect(campo(page, 'Endereço')).toHaveValue('Praça da Sé');
  expect(servico.pedidosDe('BuscarCep')).toHaveLength(1);

  await escolher(page, 'Dia do Encontro', 'Sabado');
  await escolher(page, 'Dia do Encontro', 'Domingo');
  expect(servico.pedidosDe('SalvarEnderecoPG')).toEqual([]);
  await salvar(page);
  await expect(toast(page, 'Salvo com Sucesso...')).toBeVisible();
  expect(servico.pedidosDe('SalvarEnderecoPG')[0].corpo).toMatchObject({
    codPG: 11,
    codPessoa: 102,
    endereco: 'Praça da Sé',
    numero: 1578,
    diaEncontro: 0,
    horaEncontro: '20:00:00',
    destino: 'Rua das Acácias, 951 - Alto da Colina, São Paulo - SP',
    codCongregacao: 4,
  });

  await page.getByRole('button', { name: 'Como Chegar' }).click();
  const destino = 'Praça da Sé, 1578 - Sé, São Paulo - SP';
  const caminho = page.getByRole('region', { name: 'Caminho' });
  await expect(caminho).toContainText(destino);
  await expect(caminho.getByRole('listitem').last()).toContainText('O destino estará à direita');
  await expect(page.locator('app-mapa').getByTitle(destino)).toHaveText('B');
  await page.getByRole('button', { name: 'Fechar' }).click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });

  // The way is often there before its window is on view.
  const aindaNaoAbriu = await page.addStyleTag({ content: 'app-rota { display: none !important }' });
  await page.getByRole('button', { name: 'Como Chegar' }).click();
  await expect(page.getByText('O destino estará à direita')).toBeAttached();
  await aindaNaoAbriu.evaluate((estilo: HTMLStyleElement) => estilo.remove());
  for (const ponta of ['A', 'B']) {
    await expect(page.locator('app-mapa').getByRole('button', { name: ponta, exact: true })).toBeInViewport({
      ratio: 1,
    });
  }
});

test('a day and a time must be given, and a refused address stays', async ({ page, servico, entregar, entrar }) => {
  await entrar(LIDER);
  servico.mudar('BuscarEnderecoPG', { corpo: { endereco: 'Rua do Sol', destino: 'Lugar nenhum' } });
  await entregar(ENDERECO, PG, 'PG');
  await expect(campo(page, 'Endereço')).toHaveValue('Rua do Sol');
  await salvar(page);
  await expect(toast(page, 'Dia do Encontro é obrigatório.')).toBeVisible();
  await expect(toast(page, 'Horário é obrigatório.')).toBeVisible();
  expect(servico.pedidosDe('SalvarEnderecoPG')).toEqual([]);

  await campo(page, 'Endereço').fill('Rua da Lua');
  await campo(page, 'Horário').fill('19:30');
  await escolher(page, 'Dia do Encontro', 'Terca-Feira');
  servico.mudar('SalvarEnderecoPG', { status: 400, corpo: 'Rua desconhecida.' });
  await salvar(page);
  await expect(toast(page, 'Rua desconhecida.')).toBeVisible();
  await expect(campo(page, 'Endereço')).toHaveValue('Rua da Lua');
});

test('a group that does not meet weekly has no weekday, and keeps a profile that is offered no more', async ({
  page,
  servico,
  entregar,
  entrar,
}) => {
  await entrar(LIDER);
  servico.mudar('BuscarEnderecoPG', {
    corpo: { diaEncontro: 8, horaEncontro: '19:30', codPGPerfil: 99, codPessoa: 1 },
  });
  servico.mudar('SalvarEnderecoPG', { corpo: null });
  await entregar(ENDERECO, PG, 'PG');
  await expect(campo(page, 'Horário')).toHaveValue('19:30');
  await expect(page.getByText('Dia do Encontro')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Selecione o Perfil, Manter como está' })).toBeVisible();
  await salvar(page);
  await expect(toast(page, 'Salvo com Sucesso...')).toBeVisible();
  expect(servico.pedidosDe('SalvarEnderecoPG')[0].corpo).toMatchObject({
    diaEncontro: 8,
    codPGPerfil: 99,
    codPessoa: LIDER.codigo,
  });
});

test('who does not lead the group reads the address, and finds the way', async ({ page, entregar, entrar }) => {
  await entrar();
  await page.route('**/maps/api/geocode/json?*key=*', (rota) => rota.abort());
  await entregar(ENDERECO, { ...PG, lider: false }, 'PG');
  const campos = page.locator('app-endereco-encontro :is(input, textarea)');
  await expect(campo(page, 'Endereço')).toHaveValue('Rua das Acácias');
  await expect(campos).toHaveCount(8);
  for (const cada of await campos.all()) {
    await expect(cada).toBeDisabled();
  }
  await expect(page.locator('app-endereco-encontro ion-button')).toHaveText('Como Chegar');
  await page.getByRole('button', { name: 'Como Chegar' }).click();
  await expect(page.getByRole('region', { name: 'Caminho' })).toContainText('Siga para o');
});

test('maps that get ready too late are still waited for, and not loaded twice', async ({ page, entregar, entrar }) => {
  const pedidos: string[] = [];
  await page.clock.install();
  await page.route('**/maps/api/js?*', (rota) => {
    pedidos.push(rota.request().url());
    return rota.fulfill({ contentType: 'text/javascript', body: 'window.google = { maps: {} };' });
  });
  await entrar();
  await entregar(ENDERECO, PG, 'PG');
  await page.getByRole('button', { name: 'Como Chegar' }).click();
  const espera = page.locator('ion-modal').getByText('Carregando...');
  await expect(espera).toBeVisible();
  await page.clock.fastForward('00:21');
  await expect(page.getByRole('link', { name: 'Abrir no Google Maps' })).toBeVisible();

  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(espera).toBeVisible();
  await page.unroute('**/maps/api/js?*');
  await page.addScriptTag({ url: pedidos[0] });
  await expect(page.getByRole('region', { name: 'Caminho' })).toContainText('Siga para o');
  expect(pedidos).toHaveLength(1);
});

for (const {
  porque,
  origem = 'Rua do Sol & Mar, 1',
  destino = 'Rua da Lua, 3',
  aviso = 'Não foi possível encontrar um caminho.',
  semChave = false,
} of [
  { porque: 'there is no way', destino: '9 de Julho, 20' },
  { porque: 'the maps service refuses to look for one', origem: '' },
  { porque: 'the church has no key for maps', semChave: true, aviso: 'Não foi possível carregar estes dados.' },
]) {
  test(`where ${porque}, another page shows both addresses`, async ({ page, servico, abertos, entregar, entrar }) => {
    const aosMapas: string[] = [];
    page.on('request', (pedido) => pedido.url().includes('/maps/api/') && aosMapas.push(pedido.url()));
    servico.config = semChave ? { mapaApiKey: '' } : {};
    servico.mudar('BuscarEnderecoPG', { corpo: { origem, destino } });
    await entrar();
    await entregar(ENDERECO, PG, 'PG');
    await page.getByRole('button', { name: 'Como Chegar' }).click();
    await expect(page.getByText(aviso)).toBeVisible();
    await page.getByRole('link', { name: 'Abrir no Google Maps' }).click();
    const partes = `api=1&origin=${encodeURIComponent(origem)}&destination=${encodeURIComponent(destino)}`;
    expect(abertos).toEqual([`https://www.google.com/maps/dir/?${partes}`]);
    expect(aosMapas.length > 0, 'asks the maps service only with a key').toBe(!semChave);
  });
}
