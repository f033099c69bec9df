import {
  abrirPerfil,
  campo,
  escolherAcao,
  escolherPrimeira,
  expect,
  fecharMensagem,
  LIDER,
  type Page,
  perderResposta,
  responder,
  segurar,
  test,
} from '../base.ts';
import type { Telefone } from '../telefone.ts';

const AVISO = { title: 'Culto de domingo', body: 'Começa às 19h.', additionalData: { rota: 'Home.Agenda' } };
const pergunta = (page: Page, texto = 'Você perde o que não salvou se abrir o aviso agora.') =>
  page.locator('ion-alert', { hasText: texto });

/** Notices are heard of a moment after the first screen stands. */
const ouvindo = (telefone: Telefone) =>
  expect.poll(() => telefone.chamadas.map(({ metodo }) => metodo)).toContain('OneSignalCapacitor.initialize');

test('a tapped notice lets a message be read first, and asks before it takes what is typed', async ({
  page,
  telefone,
  entrar,
  abrir,
}) => {
  await entrar();
  await abrir('/Home.PessoaVeiculo');
  await ouvindo(telefone);
  await page.getByRole('button', { name: 'Incluir Veículo' }).click();
  await campo(page, 'Placa').fill('NOV4A11');
  await perderResposta(page, /SalvarVeiculo/);
  await page.getByRole('button', { name: 'Salvar' }).click();
  await telefone.tocar(page, AVISO); // the message is still on its way
  await page.getByText('Não sabemos se deu certo.').waitFor();
  await expect(pergunta(page)).toHaveCount(0);
  await fecharMensagem(page, 'Não sabemos se deu certo.');
  await responder(page, 'Ficar');
  await expect(campo(page, 'Placa')).toHaveValue('NOV4A11');

  const soltar = await segurar(page, /SalvarVeiculo/);
  await page.getByRole('button', { name: 'Salvar' }).click();
  await telefone.tocar(page, AVISO);
  await expect(page).toHaveURL('/r/Home.Agenda'); // what is being sent needs no question
  await soltar();
});

test('it also asks for what is typed on a page beneath, and waits for no other question', async ({
  page,
  telefone,
  entrar,
  abrir,
}) => {
  await entrar();
  await abrir('/Home.PessoaProfissional');
  await ouvindo(telefone);
  await page.getByRole('textbox').filter({ visible: true }).first().fill('Vereda');
  await abrirPerfil(page, 'Ficha Médica');
  await page.getByRole('switch', { name: 'Visual' }).click();
  await segurar(page, /SalvarFichaMedica/); // what is being sent elsewhere takes long
  await page.getByRole('button', { name: 'Salvar' }).click();
  await page.getByRole('button', { name: 'Meu perfil', exact: true }).click();
  await page.getByRole('button', { name: 'sair' }).click();
  await expect(page.locator('ion-alert')).toContainText('O que ainda não foi salvo se perde.');
  await telefone.tocar(page, AVISO);
  await pergunta(page).getByRole('button', { name: 'Abrir o aviso' }).click();
  await expect(page).toHaveURL('/r/Home.Agenda');
  await expect(page.locator('app-profissional')).toHaveCount(0);
  await page.waitForTimeout(300); // the page that has gone would say by then that it was not saved
  await expect(page.locator('ion-alert')).toHaveCount(0);
});

test('whoever opens a notice that leads to the page on view is told only once what is lost there', async ({
  page,
  telefone,
  entrar,
  abrir,
}) => {
  await entrar();
  await abrir('/Home.PessoaProfissional');
  await ouvindo(telefone);
  const empresa = campo(page, 'Nome Completo da empresa');
  await expect(empresa).toHaveValue(/Colégio/);
  await empresa.fill('Vereda');
  await telefone.tocar(page, { ...AVISO, additionalData: { rota: 'Home.PessoaProfissional' } });
  await responder(page, 'Abrir o aviso');
  await expect(empresa).toHaveValue(/Colégio/);
  await page.waitForTimeout(300); // a message would come up by then
  await expect(page.locator('ion-alert')).toHaveCount(0);
  await empresa.fill('Vereda');
  await page.getByRole('button', { name: 'Abrir o menu' }).click();
  await page.getByRole('link', { name: 'Destaques' }).click();
  await fecharMensagem(page, 'O que você mudou em Dados Profissionais não foi salvo.');
});

test('of two notices tapped one after the other, the second stays open', async ({ page, telefone, entrar, abrir }) => {
  await entrar();
  await abrir('/home');
  await ouvindo(telefone);
  await telefone.tocar(page, AVISO);
  await telefone.tocar(page, { ...AVISO, additionalData: { rota: 'homenoticias' } });
  await expect(page).toHaveURL('/r/homenoticias');
});

test('at a door the phone itself shows a notice, and a tap on it asks before the check-in is left', async ({
  page,
  telefone,
  entrar,
  abrir,
}) => {
  await entrar(LIDER);
  await abrir('/Home.EventosQueParticipo');
  await ouvindo(telefone);
  await telefone.chegar(page, AVISO);
  await fecharMensagem(page, 'Começa às 19h.');
  expect(telefone.mostrados).toEqual([]);

  await page.getByRole('button', { name: 'Ações de Conferência' }).click();
  await escolherAcao(page, 'Check-in');
  await escolherPrimeira(page);
  await page.getByRole('button', { name: 'O que deseja fazer?' }).click();
  await escolherAcao(page, 'Check-in por código');
  const outro = { ...AVISO, title: 'Vigília' };
  await telefone.chegar(page, outro);
  await expect.poll(() => telefone.mostrados).toEqual(['Vigília']);
  await campo(page, 'Código do Participante').fill('161 162');
  await page.keyboard.press('Enter');
  await page.getByText('"161 162" não é um código.').waitFor();
  await page.keyboard.type('161');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('switch', { name: 'Presença de Otávio' })).toBeChecked();
  await telefone.tocar(page, outro);
  await pergunta(page, 'Abrir o aviso interrompe').getByRole('button', { name: 'Ficar' }).click();
  await expect(campo(page, 'Código do Participante')).toBeVisible();
});
