import { abrirPerfil, campo, expect, fecharMensagem, MEMBRO, test, type Page } from '../base.ts';

/** Lets the requests to an address never end, as on a mobile connection that stands still, and the clock run on. */
async function parar(page: Page, endereco: RegExp) {
  await page.route(endereco, () => undefined);
  return {
    esperar: (tempo: string) => page.clock.fastForward(tempo),
    andar: () => page.unroute(endereco),
  };
}

test.beforeEach(async ({ page, entrar }) => {
  await page.clock.install();
  await entrar();
});

test('a list gives up and offers another try', async ({ page, abrir }) => {
  await abrir('/Home.PessoaFichaMedica');
  const rede = await parar(page, /ListarVeiculo/);
  await abrirPerfil(page, 'Veículos');
  await expect(page.getByText('Carregando...')).toBeVisible();
  await rede.esperar('00:55');
  await expect(page.getByText('Carregando...')).toBeVisible();
  await rede.esperar('00:06');
  await expect(page.getByText('Carregando...')).toBeHidden();
  await rede.andar();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByText('Fox 1.6')).toBeVisible();
});

test('a save gives up, says that nobody knows, and can be made again with what was typed', async ({ page, abrir }) => {
  await abrir('/Home.PessoaDados');
  await expect(campo(page, 'Nome completo')).toHaveValue(MEMBRO.nome);
  await campo(page, 'Apelido').fill('Má');
  const rede = await parar(page, /SalvarDadosPessoais/);
  const salvar = page.getByRole('button', { name: 'Salvar alterações' });
  await salvar.click();
  await expect(salvar).toBeDisabled();
  await rede.esperar('02:01');
  await fecharMensagem(page, 'Não sabemos se deu certo.');
  await rede.andar();
  await salvar.click();
  await expect(page.getByText('Sucesso! Dados salvos.')).toBeVisible();
  await expect(campo(page, 'Apelido')).toHaveValue('Má');
});

test('an enrolment gives up too, and frees the screen that it covers', async ({ page, abrir }) => {
  await abrir('/Home.EventosParaInscricao');
  const rede = await parar(page, /RealizarIncricaoEvento/);
  const confirmar = page.getByRole('button', { name: 'Confirmar' }).filter({ visible: true });
  await page.locator('article', { hasText: 'Encontro de casais' }).getByRole('button', { name: 'Inscrever' }).click();
  await confirmar.click();
  await page.getByRole('radio', { name: 'Na secretaria da igreja' }).click();
  const pedido = page.waitForRequest(/RealizarIncricaoEvento/);
  await confirmar.click();
  await pedido;
  await rede.esperar('01:55');
  await expect(page.getByText('Processando, aguarde...')).toBeVisible();
  await rede.esperar('00:06');
  await fecharMensagem(page, 'Não sabemos se a inscrição foi feita.');
  await expect(page.locator('ion-loading')).toHaveCount(0);
});

for (const [endereco, sinal] of [
  [/BuscarUsuario/, 'Não foi possível se comunicar com o servidor'],
  [/config\.json/, 'As configurações deste aplicativo não puderam ser lidas.'],
] as const) {
  test(`the start says so when nothing comes of ${endereco.source}`, async ({ page, servico: _ }) => {
    const rede = await parar(page, endereco);
    const pedido = page.waitForRequest(endereco);
    await page.goto('/');
    await pedido;
    await rede.esperar('01:01');
    await expect(page.getByText(sinal)).toBeVisible();
    await expect(page.locator('.preloader')).toBeHidden();
  });
}
