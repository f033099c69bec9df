import {
  abrirPerfil,
  campo,
  escolher,
  expect,
  fecharMensagem,
  MEMBRO,
  responder,
  segurar,
  test,
  type Page,
} from '../base.ts';

const TELA = '/Home.PessoaDados';
const OUTRA = { codigo: 140, nome: 'Larissa Rezende Pereira' };

const salvar = (page: Page) => page.getByRole('button', { name: 'Salvar alterações' }).click();
const slide = (page: Page, nome: string) => page.getByRole('button', { name: nome, exact: true }).click();
const avisoDeSucesso = (page: Page) => expect(page.getByText('Sucesso! Dados salvos.')).toBeVisible();

test.beforeEach(({ entrar }) => entrar());

test('sends the record back whole, once, and shows it at the next visit', async ({ page, abrir, servico }) => {
  const antes = { ...servico.dados.cadastros.de(MEMBRO.codigo), urlFoto: servico.dados.pessoas[0].urlFoto };
  servico.mudar('ComboEscolaridade', { demora: 400 });
  await abrir(TELA);
  await expect(page.getByRole('button', { name: 'Escolaridade, SUPERIOR COMPLETO' })).toBeVisible();
  await campo(page, 'Apelido').fill('Má');
  await page.getByRole('button', { name: 'Salvar alterações' }).dblclick();
  await avisoDeSucesso(page);
  // This would show a birthday moved by the time zone, or a second phone number cut off by the mask.
  const semValor = { http: null, twitter: null, skype: null };
  expect(servico.pedidosDe('SalvarDadosPessoais').map(({ corpo }) => corpo)).toEqual([
    { ...antes, ...semValor, apelido: 'Má', dataNascimento: '1991-08-14' },
  ]);
  await abrir(TELA);
  await expect(campo(page, 'Apelido')).toHaveValue('Má');
});

test('shows each part of the record under its own name', async ({ page, abrir, servico }) => {
  const registro = Object.assign(servico.dados.cadastros.de(MEMBRO.codigo), {
    http: 'https://marina.example',
    twitter: '@marina',
    skype: 'marina.prado',
  });
  const nomes = {
    Apelido: 'apelido',
    'Natural de onde': 'natural',
    RG: 'rg',
    CPF: 'cpf',
    Endereço: 'endereco',
    Número: 'numero',
    Complemento: 'complemento',
    Bairro: 'bairro',
    Cidade: 'cidade',
    UF: 'uf',
    Telefone: 'telefone',
    Celular: 'celular',
    'Tel. Recado': 'telefoneRecado',
    Recado: 'recado',
    Email: 'email',
    WWW: 'http',
    FaceBook: 'faceBook',
    Twitter: 'twitter',
    Skype: 'skype',
  };
  await abrir(TELA);
  for (const [rotulo, nome] of Object.entries(nomes)) {
    await expect(campo(page, rotulo)).toHaveValue(String(registro[nome]));
  }
  await expect(campo(page, 'Nome completo')).not.toBeEditable(); // the church office changes it
  await expect(page.getByRole('button', { name: 'Sexo, FEMININO' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Tipo sanguíneo, O-' })).toBeVisible();
  await expect(page.getByRole('switch', { name: 'Doador' })).toBeChecked();
  await expect(page.getByText('Igreja que pertence'), 'the church does not let members move').toHaveCount(0);
});

test('keeps a church and a schooling that are offered no more, until another is chosen', async ({
  page,
  abrir,
  servico,
}) => {
  servico.dados.portal['editarIgrejaEmPerfil'] = true;
  Object.assign(servico.dados.cadastros.de(MEMBRO.codigo), { codIgreja: 99, codEscolaridade: 98 });
  const igreja = (nome: string) => page.getByRole('button', { name: `Igreja que pertence, ${nome}` });
  await abrir(TELA);
  await expect(igreja('Manter como está')).toBeVisible();
  await campo(page, 'Apelido').fill('Má');
  await escolher(page, 'Igreja que pertence', 'Igreja Vereda Viva - Sede');
  await escolher(page, 'Igreja que pertence', 'Manter como está');
  await salvar(page);
  await avisoDeSucesso(page);
  const guardado = () => servico.dados.cadastros.de(MEMBRO.codigo);
  expect(guardado()).toMatchObject({ apelido: 'Má', codIgreja: 99, codEscolaridade: 98 });

  await escolher(page, 'Igreja que pertence', 'Igreja Vereda Viva - Sede');
  await salvar(page);
  await expect.poll(guardado).toMatchObject({ codIgreja: 1, codEscolaridade: 98 });
  await expect(page.locator('ion-select.ng-dirty')).toHaveCount(0);
  await page.locator('ion-select', { has: igreja('Igreja Vereda Viva - Sede') }).click();
  await expect(page.getByRole('radio')).toHaveCount(4); // by now, "as it is" would be the wrong words for the former one
});

test('keeps a church whose list is confirmed before it has come, also when the page is opened once more', async ({
  page,
  abrir,
  servico,
}) => {
  servico.dados.portal['editarIgrejaEmPerfil'] = true;
  Object.assign(servico.dados.cadastros.de(MEMBRO.codigo), { codIgreja: 99 });
  const igreja = page.locator('ion-select', { has: page.getByLabel('Igreja que pertence') });
  await abrir('/home');
  for (const vez of ['first', 'second']) {
    const soltar = await segurar(page, /ObterIgrejasAtivas/);
    await abrirPerfil(page, 'Meus Dados');
    await expect(campo(page, 'Nome completo')).toHaveValue(MEMBRO.nome);
    await igreja.click();
    await responder(page, 'Confirmar');
    await soltar();
    await expect(igreja.getByRole('button', { name: 'Manter como está' }), vez).toBeVisible();
    await campo(page, 'Apelido').fill(vez);
    await salvar(page);
    await expect.poll(() => servico.dados.cadastros.de(MEMBRO.codigo)).toMatchObject({ apelido: vez, codIgreja: 99 });
  }
});

test('is never written before it was read, and invents no birthday', async ({ page, abrir, servico }) => {
  Object.assign(servico.dados.cadastros.de(MEMBRO.codigo), { dataNascimento: null });
  servico.mudar('BuscarDadosPessoais', { corpo: '"Erro interno"', vezes: 1 });
  servico.mudar('ObterIgrejasAtivas', { corpo: '"Erro interno"' });
  await abrir(TELA);
  await campo(page, 'Apelido').fill('Má');
  await salvar(page);
  await expect(page.getByText('Nada foi salvo: os dados ainda estão carregando.')).toBeVisible();
  await expect(campo(page, 'Nome completo')).toHaveValue(MEMBRO.nome);
  expect(servico.pedidosDe('SalvarDadosPessoais')).toEqual([]);
  await salvar(page);
  await avisoDeSucesso(page);
  expect(servico.dados.cadastros.de(MEMBRO.codigo)).toMatchObject({
    apelido: 'Má',
    rg: '32.145.876-9',
    dataNascimento: null,
  });
});

test('leaves nothing of another person in the own record', async ({ page, entregar, servico }) => {
  const dela = { ...servico.dados.cadastros.de(OUTRA.codigo), observacao: 'só dela' };
  servico.dados.cadastros.guardar(OUTRA.codigo, dela);
  await entregar(TELA, { codigo: OUTRA.codigo });
  await expect(campo(page, 'Nome completo')).toHaveValue(OUTRA.nome);
  await campo(page, 'Apelido').fill('Lari');
  await slide(page, 'Contato');
  await campo(page, 'Skype').fill('lari.rezende');

  await abrirPerfil(page, 'Meus Dados');
  await fecharMensagem(page, 'O que você mudou em Contato não foi salvo.');
  await expect(campo(page, 'Nome completo')).toHaveValue(MEMBRO.nome);
  await salvar(page);
  await avisoDeSucesso(page);
  expect(servico.dados.cadastros.de(MEMBRO.codigo)).toMatchObject({
    codigo: MEMBRO.codigo,
    apelido: 'Nina',
    skype: null,
  });
  expect(servico.dados.cadastros.de(MEMBRO.codigo)).not.toHaveProperty('observacao');
  expect(servico.dados.cadastros.de(OUTRA.codigo)).toEqual(dela);
});

test('is locked where a leader may only read, and open again for the own record', async ({ page, entregar }) => {
  await entregar(TELA, { codigo: OUTRA.codigo, bloquearLiderAlterarCadastro: true });
  await expect(campo(page, 'Nome completo')).toHaveValue(OUTRA.nome);
  await expect(campo(page, 'Apelido')).toBeDisabled();
  await expect(page.getByRole('switch', { name: 'Doador' })).toBeDisabled();
  await expect(page.getByRole('button', { name: 'Salvar alterações' })).toHaveCount(0);
  await abrirPerfil(page, 'Meus Dados');
  await expect(campo(page, 'Apelido')).toBeEnabled();
  await expect(page.getByRole('button', { name: 'Salvar alterações' })).toBeVisible();
});

test('whoever comes back from an own screen finds the record that they left', async ({ page, entregar, servico }) => {
  await entregar(TELA, { codigo: OUTRA.codigo });
  await expect(campo(page, 'Nome completo')).toHaveValue(OUTRA.nome);
  await abrirPerfil(page, 'Veículos');
  await expect(page.getByRole('heading', { name: 'Veículos' })).toBeVisible();
  await page.goBack();
  await expect(campo(page, 'Nome completo')).toHaveValue(OUTRA.nome);
  await campo(page, 'Apelido').fill('Lia');
  await salvar(page);
  await expect.poll(() => servico.dados.cadastros.de(OUTRA.codigo)).toMatchObject({ apelido: 'Lia' });
});

test('shows a long address whole where it is locked', async ({ page, entregar, servico }) => {
  const endereco = 'Avenida Presidente Juscelino Kubitschek de Oliveira, esquina com a Travessa das Laranjeiras';
  Object.assign(servico.dados.cadastros.de(OUTRA.codigo), { endereco });
  await entregar(TELA, { codigo: OUTRA.codigo, somenteLeitura: true });
  await slide(page, 'Endereço');
  await expect(campo(page, 'Endereço')).toHaveValue(endereco);
  const escondido = await campo(page, 'Endereço').evaluate((texto) => [
    texto.scrollWidth - texto.clientWidth,
    texto.scrollHeight - texto.clientHeight,
  ]);
  expect(escondido).toEqual([0, 0]);
});

test('stays locked on the way back for a member who may not edit it', async ({ page, entregar }) => {
  await entregar(TELA, { somenteLeitura: true });
  await expect(campo(page, 'Apelido')).toBeDisabled();
  await abrirPerfil(page, 'Veículos');
  await expect(page.getByRole('heading', { name: 'Veículos' })).toBeVisible();
  await page.goBack();
  await expect(campo(page, 'Apelido')).toBeDisabled();
});

test("shows the person of a list's row, whatever else the row holds", async ({ page, entregar }) => {
  await entregar(TELA, { codigo: OUTRA.codigo, codPG: 3, lider: true });
  await expect(campo(page, 'Nome completo')).toHaveValue(OUTRA.nome);
});

test.describe('the postcode', () => {
  test.beforeEach(async ({ page, abrir }) => {
    await abrir(TELA);
    await expect(campo(page, 'Nome completo')).toHaveValue(MEMBRO.nome);
    await slide(page, 'Endereço');
  });

  test('fills the address of the latest one and keeps its leading zero', async ({ page, servico }) => {
    servico.mudar('BuscarCep', { demora: 700, vezes: 1 });
    const atrasada = page.waitForResponse(/cep=20040002/);
    await campo(page, 'CEP').fill('20040002');
    await campo(page, 'CEP').fill('0100100');
    await campo(page, 'CEP').fill('01001000');
    await expect(campo(page, 'Endereço')).toHaveValue('Praça da Sé');
    await atrasada;
    await salvar(page);
    await avisoDeSucesso(page);
    expect(servico.pedidosDe('BuscarCep')).toHaveLength(2);
    expect(servico.dados.cadastros.de(MEMBRO.codigo)).toMatchObject({
      cep: '01001000',
      endereco: 'Praça da Sé',
      numero: '1578',
      bairro: 'Sé',
      cidade: 'São Paulo',
      uf: 'SP',
    });
  });

  for (const [caso, mudanca] of Object.entries({
    'is unknown': { corpo: {} },
    'cannot be asked for': { queda: true },
  })) {
    test(`changes nothing when it ${caso}`, async ({ page, servico }) => {
      servico.mudar('BuscarCep', mudanca);
      await campo(page, 'CEP').fill('99999999');
      await expect(page.getByText('Não foi Localizado o Endereço...')).toBeVisible();
      await expect(campo(page, 'Endereço')).toHaveValue('Avenida Paulista');
    });
  }

  test('is explained by the sheet beside it', async ({ page }) => {
    await page.getByRole('button', { name: 'Ajuda sobre CEP' }).click();
    await expect(page.getByText('Localize seu endereço pelo CEP')).toBeVisible();
    await page.getByRole('button', { name: 'Fechar' }).click();
    await expect(page.locator('ion-modal')).toHaveCount(0);
  });
});
