import { campo, expect, MEMBRO, responder, test, type Page } from '../base.ts';

const incluir = async (page: Page, placa: string) => {
  await page.getByRole('button', { name: 'Incluir Veículo' }).click();
  await campo(page, 'Placa').pressSequentially(placa);
  await campo(page, 'Modelo').fill('Kombi');
  await page.getByRole('button', { name: 'Salvar' }).click();
};

test.beforeEach(async ({ entrar, abrir }) => {
  await entrar();
  await abrir('/Home.PessoaVeiculo');
});

test('adds a vehicle, once, and shows it', async ({ page, servico }) => {
  servico.mudar('SalvarVeiculo', { demora: 300 });
  await page.getByRole('button', { name: 'Incluir Veículo' }).click();
  await page.getByRole('button', { name: 'Salvar' }).click();
  await expect(page.getByRole('alert')).toContainText('Placa: preenchimento obrigatório.');
  await campo(page, 'Placa').fill('-');
  await page.getByRole('button', { name: 'Salvar' }).click();
  await expect(page.getByRole('alert')).toContainText('Placa: deve ter de 1 a 7 caracteres');

  await campo(page, 'Placa').clear();
  await campo(page, 'Placa').pressSequentially('DKW-45123');
  await expect(campo(page, 'Placa')).toHaveValue('DKW-4512'); // the dash of older plates is none of the seven characters
  await campo(page, 'Marca').fill('Volkswagen');
  await campo(page, 'Modelo').fill('Kombi');
  await campo(page, 'Cor').fill('Azul');
  await page.getByRole('button', { name: 'Salvar' }).dblclick();
  await expect(page.getByText('Veículo salvo com sucesso.')).toBeVisible();
  await expect(page.getByText('DKW4512', { exact: true })).toBeVisible();
  expect(servico.pedidosDe('SalvarVeiculo').map(({ corpo }) => corpo)).toEqual([
    { placa: 'DKW4512', modelo: 'Kombi', marca: 'Volkswagen', cor: 'Azul', CodPessoa: MEMBRO.codigo },
  ]);
});

test('keeps what was typed when the service refuses the vehicle or cannot be reached', async ({ page, servico }) => {
  await incluir(page, 'FGH4D21');
  await expect(page.getByText('A placa FGH4D21 já está cadastrada.')).toBeVisible();
  servico.mudar('SalvarVeiculo', { queda: true });
  await page.getByRole('button', { name: 'Salvar' }).click();
  await expect(page.getByText('Não sabemos se deu certo.')).toBeVisible();
  await expect(campo(page, 'Modelo')).toHaveValue('Kombi');
});

test('a late answer closes its own modal only', async ({ page, servico }) => {
  servico.mudar('SalvarVeiculo', { demora: 2000, vezes: 1 });
  await incluir(page, 'ABC1234');
  await page.getByRole('button', { name: 'Fechar' }).click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Incluir Veículo' }).click();
  await campo(page, 'Placa').fill('XYZ9876');
  await expect(page.getByText('Veículo salvo com sucesso.')).toBeVisible();
  await campo(page, 'Modelo').fill('Fusca');
  await page.getByRole('button', { name: 'Salvar' }).click();
  await expect(page.getByText('ABC1234', { exact: true })).toBeVisible();
  await expect(page.getByText('XYZ9876', { exact: true })).toBeVisible();
});

test('removes exactly the vehicle that was named, after a confirmation', async ({ page, servico }) => {
  await incluir(page, 'A&B+1#2');
  await page.getByRole('button', { name: 'Excluir o veículo A&B+1#2' }).dblclick();
  await expect(page.getByText('Confirma a exclusão do veículo com a Placa A&B+1#2?')).toBeVisible();
  await responder(page, 'Não');
  expect(servico.pedidosDe('ExcluirVeiculo')).toEqual([]);

  await page.getByRole('button', { name: 'Excluir o veículo A&B+1#2' }).click();
  await responder(page, 'Sim');
  await expect(page.getByText('Veículo excluido com sucesso')).toBeVisible();
  await expect(page.getByText('A&B+1#2', { exact: true })).toBeHidden();
  await expect(page.getByText('FGH4D21')).toBeVisible();
});
