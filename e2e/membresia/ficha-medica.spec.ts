import { abrirAba, abrirPerfil, campo, escolher, expect, fecharMensagem, MEMBRO, test, type Page } from '../base.ts';

const FILHA = 803;
const salvar = (page: Page) => page.getByRole('button', { name: 'Salvar' }).click();
const chave = (page: Page, nome: string) => page.getByRole('switch', { name: nome });

test.beforeEach(({ entrar }) => entrar());

test('goes back whole: codes in list order, fields of tabs that were left, keys without a field', async ({
  page,
  abrir,
  servico,
}) => {
  await abrir('/Home.PessoaFichaMedica');
  await expect(page.locator('ion-segment-button').last()).toBeInViewport({ ratio: 1 }); // the labels wrap
  await chave(page, 'Visual').click();
  await chave(page, 'Intelectual').click();
  await chave(page, 'Auditiva').click();
  await chave(page, 'Auditiva').click();
  await abrirAba(page, 'Saúde/Medicamentos');
  await campo(page, 'Medicamentos e restrições').fill('Insulina');
  await escolher(page, 'Plano de Saúde', 'SUS');
  await abrirAba(page, 'Problemas');
  await expect(chave(page, 'Hipertensão')).toBeChecked();
  await chave(page, 'Alergia a amendoim').click();
  await page.getByRole('button', { name: 'Salvar' }).dblclick();
  await expect(page.getByText('Salvo com sucesso...')).toBeVisible();
  expect(servico.pedidosDe('SalvarFichaMedica').map(({ corpo }) => corpo)).toEqual([
    {
      codPessoa: MEMBRO.codigo,
      tipoRegistro: 'COMPLETO',
      codPlanoDeSaude: 1,
      remedio: 'Insulina',
      itensDeficiencia: '3,5',
      itensProblemaSaude: '1,2,9',
    },
  ]);
});

for (const endpoint of ['BuscarFichaMedica', 'ListarDeficiencia', 'ListarProblemaDeSaude', 'ComboPlanoDeSaude']) {
  test(`is never written in part: ${endpoint} fails`, async ({ page, abrir, servico }) => {
    servico.mudar(endpoint, { corpo: '"Erro interno"', vezes: 1 });
    await abrir('/Home.PessoaFichaMedica');
    await salvar(page);
    await expect(page.getByText('Nada foi salvo: os dados ainda estão carregando.')).toBeVisible();
    expect(servico.pedidosDe('SalvarFichaMedica')).toEqual([]);
    await expect(chave(page, 'Auditiva')).toBeVisible();
    await salvar(page);
    await expect(page.getByText('Salvo com sucesso...')).toBeVisible();
    expect(servico.dados.fichasMedicas.de(MEMBRO.codigo)).toMatchObject({
      itensProblemaSaude: '2,9',
      codPlanoDeSaude: 3,
    });
  });
}

test('keeps what the service holds and the lists do not offer', async ({ page, abrir, servico }) => {
  const guardado = {
    codPessoa: MEMBRO.codigo,
    itensDeficiencia: '5,88',
    itensProblemaSaude: '2,9',
    codPlanoDeSaude: 3,
  };
  servico.dados.fichasMedicas.guardar(MEMBRO.codigo, guardado);
  servico.mudar('ListarProblemaDeSaude', { corpo: [] });
  servico.mudar('ComboPlanoDeSaude', { corpo: [] });
  await abrir('/Home.PessoaFichaMedica');
  await chave(page, 'Visual').click();
  await chave(page, 'Auditiva').click();
  await abrirAba(page, 'Saúde/Medicamentos');
  await expect(campo(page, 'Medicamentos e restrições')).toBeVisible();
  await salvar(page);
  await expect(page.getByText('Salvo com sucesso...')).toBeVisible();
  expect(servico.dados.fichasMedicas.de(MEMBRO.codigo)).toMatchObject({ ...guardado, itensDeficiencia: '1,88' });
});

test('keeps a health plan that is offered no more', async ({ page, abrir, servico }) => {
  servico.dados.fichasMedicas.guardar(MEMBRO.codigo, { codPessoa: MEMBRO.codigo, codPlanoDeSaude: 99 });
  await abrir('/Home.PessoaFichaMedica');
  await abrirAba(page, 'Saúde/Medicamentos');
  await expect(page.getByRole('button', { name: 'Plano de Saúde, Manter como está' })).toBeVisible();
  await salvar(page);
  await expect(page.getByText('Salvo com sucesso...')).toBeVisible();
  expect(servico.dados.fichasMedicas.de(MEMBRO.codigo)).toMatchObject({ codPlanoDeSaude: 99 });
});

for (const corpo of [null, {}]) {
  test(`names a person who has no record yet: ${JSON.stringify(corpo)}`, async ({ page, entregar, servico }) => {
    servico.mudar('BuscarFichaMedica', { corpo });
    await entregar('/Home.PessoaFichaMedica', { codigo: FILHA, redirecionar: '/home' });
    await chave(page, 'Visual').click();
    await salvar(page);
    await expect(page.getByText('Salvo com sucesso...')).toBeVisible();
    expect(servico.pedidosDe('SalvarFichaMedica')[0].corpo).toEqual({
      CodPessoa: FILHA,
      itensDeficiencia: '5',
      itensProblemaSaude: '',
    });
  });
}

test("stays the child's for whoever comes back, and holds up nobody else's save", async ({
  page,
  entregar,
  servico,
}) => {
  await entregar('/Home.PessoaFichaMedica', { codigo: FILHA, redirecionar: '/home' });
  await chave(page, 'Visual').click();
  await abrirPerfil(page, 'Veículos');
  await expect(page.getByRole('heading', { name: 'Veículos' })).toBeVisible();
  await page.goBack();
  await expect(chave(page, 'Visual')).toBeChecked();
  await page.goBack();
  await expect(page.getByLabel('Entrega')).toBeVisible();
  await fecharMensagem(page, 'não foi salvo');
  await page.goForward(); // the page is built anew, and is still the child's
  await chave(page, 'Visual').click();

  servico.mudar('SalvarFichaMedica', { demora: 3000, vezes: 1 });
  await salvar(page);
  await abrirPerfil(page, 'Ficha Médica');
  await chave(page, 'Auditiva').click();
  await salvar(page);
  await expect.poll(() => servico.dados.fichasMedicas.de(FILHA)['itensDeficiencia']).toBe('5');
  await expect
    .poll(() => servico.dados.fichasMedicas.de(MEMBRO.codigo))
    .toMatchObject({ itensDeficiencia: '1', itensProblemaSaude: '2,9' });
});

test('stays the child\'s after the browser\'s "forward" on an older iPhone', async ({
  page,
  context,
  entregar,
  servico,
}) => {
  await context.addInitScript(() => {
    Reflect.deleteProperty(window, 'navigation');
    Reflect.deleteProperty(URL, 'parse');
    Reflect.deleteProperty(URL, 'canParse');
  });
  await entregar('/Home.PessoaFichaMedica', { codigo: FILHA, redirecionar: '/home' });
  await expect(chave(page, 'Visual')).toBeVisible();
  await page.goBack();
  await expect(page.getByLabel('Entrega')).toBeVisible();
  await page.goForward();
  await chave(page, 'Visual').click();
  await salvar(page);
  await expect.poll(() => servico.dados.fichasMedicas.de(FILHA)['itensDeficiencia']).toBe('5');
});

test("never puts a child's data into the guardian's record", async ({ page, entregar, servico }) => {
  await entregar('/Home.PessoaFichaMedica', { codigo: FILHA, redirecionar: '/home' });
  await chave(page, 'Visual').click();
  await abrirAba(page, 'Saúde/Medicamentos');
  await campo(page, 'Medicamentos e restrições').fill('Xarope infantil');

  await abrirPerfil(page, 'Ficha Médica');
  await expect(page.getByText('Esta é a sua própria ficha médica.')).toBeVisible();
  await fecharMensagem(page, 'O que você mudou em Ficha Médica não foi salvo.');
  await abrirAba(page, 'Saúde/Medicamentos');
  await expect(campo(page, 'Medicamentos e restrições')).toHaveValue(/Losartana/);
  await salvar(page);
  await expect(page.getByText('Salvo com sucesso...')).toBeVisible();
  expect(servico.dados.fichasMedicas.de(MEMBRO.codigo)).toMatchObject({
    itensDeficiencia: '',
    itensProblemaSaude: '2,9',
  });
  expect(servico.dados.fichasMedicas.de(FILHA)).toEqual({
    codPessoa: FILHA,
    itensDeficiencia: '',
    itensProblemaSaude: '',
  });
});
