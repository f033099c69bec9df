import { abrirAba, abrirPerfil, campo, expect, fecharMensagem, MEMBRO, segurar, test, type Page } from '../base.ts';

const OUTRA = { codigo: 140, nome: 'Larissa Rezende Pereira' };

const chave = (page: Page, nome: string) => page.getByRole('switch', { name: nome });
const titulo = (page: Page, nome: string) => expect(page.getByRole('heading', { name: nome })).toBeVisible();

test.beforeEach(({ entrar }) => entrar());

test('a record that a menu opens again is the one of the service, without an unsaved mark', async ({
  page,
  abrir,
  servico,
}) => {
  await abrir('/Home.PessoaFichaMedica');
  await chave(page, 'Visual').click();
  await abrirAba(page, 'Saúde/Medicamentos');
  await campo(page, 'Medicamentos e restrições').fill('Insulina');
  await abrirPerfil(page, 'Veículos');
  await titulo(page, 'Veículos');

  const guardada = servico.dados.fichasMedicas.de(MEMBRO.codigo);
  servico.dados.fichasMedicas.guardar(MEMBRO.codigo, { ...guardada, itensDeficiencia: '1', remedio: 'Dipirona' });
  await abrirPerfil(page, 'Ficha Médica');
  await fecharMensagem(page, 'O que você mudou em Ficha Médica não foi salvo.');
  await expect(chave(page, 'Auditiva')).toBeChecked();
  await expect(chave(page, 'Visual')).not.toBeChecked();
  await abrirAba(page, 'Saúde/Medicamentos');
  await expect(campo(page, 'Medicamentos e restrições')).toHaveValue('Dipirona');
  await page.getByRole('button', { name: 'Salvar' }).click();
  await expect(page.getByText('Salvo com sucesso...')).toBeVisible();
  expect(servico.dados.fichasMedicas.de(MEMBRO.codigo)).toMatchObject({ itensDeficiencia: '1', remedio: 'Dipirona' });
});

test('a new password, and what was said of it, is gone when the screen is opened again', async ({ page, abrir }) => {
  await abrir('/Home.Password');
  await campo(page, 'Nova senha').fill('outra-senha');
  await page.getByRole('button', { name: 'Alterar senha' }).click();
  await expect(page.getByText('preenchimento obrigatório')).toBeVisible();
  await abrirPerfil(page, 'Veículos');
  await titulo(page, 'Veículos');
  await page.getByRole('button', { name: 'Meu perfil', exact: true }).click();
  await page.locator('ion-modal').getByRole('button', { name: 'alterar senha' }).click();
  await expect(campo(page, 'Nova senha')).toHaveValue('');
  await expect(page.getByText('preenchimento obrigatório')).toHaveCount(0);
});

test('a list that is opened again is read anew, once, and shows nothing of before meanwhile', async ({
  page,
  abrir,
  servico,
}) => {
  await abrir('/Home.PessoaVeiculo');
  const veiculos = page.locator('app-veiculo .linha');
  await expect(veiculos.first()).toBeVisible();
  await abrirPerfil(page, 'Ficha Médica');
  await titulo(page, 'Ficha Médica');
  const antes = servico.pedidosDe('ListarVeiculo').length;
  const soltar = await segurar(page, /ListarVeiculo/);
  await abrirPerfil(page, 'Veículos');
  await expect(page.getByText('Carregando...')).toBeVisible();
  await expect(veiculos).toHaveCount(0);
  await soltar();
  await expect(veiculos.first()).toBeVisible();
  expect(servico.pedidosDe('ListarVeiculo')).toHaveLength(antes + 1);
});

test('whoever goes back finds the text that they typed, also when the record can’t be read', async ({
  page,
  abrir,
  servico,
}) => {
  await abrir('/Home.PessoaDados');
  await expect(campo(page, 'Nome completo')).toHaveValue(MEMBRO.nome);
  await campo(page, 'Apelido').fill('Má');
  await campo(page, 'RG').fill('');
  await abrirPerfil(page, 'Veículos');
  await titulo(page, 'Veículos');
  servico.mudar('BuscarDadosPessoais', { corpo: '"Erro interno"', vezes: 1 });
  await page.goBack();
  await page.getByRole('button', { name: 'Salvar alterações' }).click();
  await expect(page.getByText('Nada foi salvo: os dados ainda estão carregando.')).toBeVisible();
  await page.getByRole('button', { name: 'Salvar alterações' }).click();
  await expect(page.getByText('Sucesso! Dados salvos.')).toBeVisible();
  expect(servico.dados.cadastros.de(MEMBRO.codigo)).toMatchObject({ apelido: 'Má', rg: '', nome: MEMBRO.nome });
});

test('several steps back at once meet the person whose record stood there', async ({ page, entregar }) => {
  await entregar('/Home.PessoaDados', { codigo: OUTRA.codigo });
  await expect(campo(page, 'Nome completo')).toHaveValue(OUTRA.nome);
  await abrirPerfil(page, 'Veículos');
  await titulo(page, 'Veículos');
  await abrirPerfil(page, 'Meus Dados');
  await expect(campo(page, 'Nome completo')).toHaveValue(MEMBRO.nome);
  await page.evaluate(() => history.go(-2));
  await expect(campo(page, 'Nome completo')).toHaveValue(OUTRA.nome);
});
