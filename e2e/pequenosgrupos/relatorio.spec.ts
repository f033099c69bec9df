import type { Locator } from '@playwright/test';
import { SEM_RESPOSTA } from '../../local/dados/relatorios-dos-grupos.ts';
import type { ServicoLocal } from '../../local/servico.ts';
import {
  botao,
  campo,
  escolher,
  escolherAcao,
  expect,
  fecharMensagem,
  LIDER,
  MEMBRO,
  type Page,
  perderResposta,
  preencherLogin,
  responder,
  segurar,
  test,
} from '../base.ts';

const semanas = (page: Page) => botao(page, 'Semana de');
const logs = (servico: ServicoLocal) =>
  servico.pedidosDe('SalvarLogPg').map(({ corpo }) => (corpo as { Mensagem: string }).Mensagem);
/** Lets the time pass in which the next step moves into view, because taps don't count before. */
const assentar = (page: Page) => page.clock.fastForward(500);

/** Taps twice, as people do: the second tap must not act on the next step. */
async function irAdiante(page: Page): Promise<void> {
  await botao(page, 'Próximo').dblclick();
  await assentar(page);
}

async function escolherAcaoDoGrupo(page: Page, acao: string): Promise<void> {
  // The page that is left may have such a button too. It stands before the new one, or it is removed.
  await botao(page, 'Ações de Monte das Oliveiras').last().click();
  await escolherAcao(page, acao);
}

async function abrirSemanas(page: Page): Promise<void> {
  await escolherAcaoDoGrupo(page, 'Relatório de Encontro');
  await semanas(page).first().waitFor();
}

/** Opens the report of the latest week, or of an earlier one, and returns the week's label. */
async function abrirRelatorio(page: Page, anterior = 0): Promise<string> {
  const semana = await semanas(page).nth(anterior).innerText();
  await semanas(page).nth(anterior).click();
  await responder(page, 'Sim');
  // The page of another report may still be going away.
  await expect(page.getByText('Quem estava Presente?').filter({ visible: true })).toBeVisible();
  return semana;
}

const presenca = (page: Page, nome: string) =>
  page.getByRole('switch', { name: `Presença de ${nome}` }).filter({ visible: true });
/** The message that something which was not saved is back. */
const deVolta = (page: Page, oque = '') => page.getByText(new RegExp(`^${oque}.* não .* de volta`));

async function voltarPasso(page: Page): Promise<void> {
  await botao(page, 'Anterior').click();
  await assentar(page);
}

/** From the report, sends somebody off to join the group as a visitor. */
async function enviarVisitante(page: Page, nome: string): Promise<void> {
  await escolherAcaoDoGrupo(page, 'Visitantes');
  await botao(page, 'Adicionar visitantes').click();
  await page.getByRole('switch', { name: 'Selecionar pessoa já existente' }).click();
  await page.getByRole('searchbox').fill(nome);
  await page.getByRole('button', { name: nome }).click();
  await page.locator('ion-alert').getByRole('button', { name: 'Confirmar' }).click();
}

/** Takes somebody into the group as a visitor, and goes back to the report from which this began. */
async function receberVisitante(page: Page, nome: string): Promise<void> {
  await enviarVisitante(page, nome);
  await expect(page).toHaveURL(/PequenosGrupos\/visitantes$/);
  await assentar(page);
  await page.goBack();
}

/** What the service holds of the latest week: a co-leader may change it meanwhile. */
function noServico({ dados }: ServicoLocal) {
  const [relatorio] = dados.grupos.relatorios.values();
  return relatorio;
}
const [MARINA, EDUARDO, SANDRA] = [101, 112, 105];
const [PRESENTE, AUSENTE] = [true, false].map((presenca) => ({ presenca, faltaJustificada: false }));

test.beforeEach(async ({ entrar, abrir, page }) => {
  await page.clock.install();
  await entrar(LIDER);
  await abrir('/Home.PequenosGrupos');
  await abrirSemanas(page);
});

test('a week that comes without a word about its report has none', async ({ page, servico }) => {
  servico.trocarResposta = (resposta, endpoint) =>
    endpoint === 'GET ListaSemanasPG'
      ? (resposta as object[]).map((semana) => ({ ...semana, relatorioPreenchido: undefined }))
      : resposta;
  await botao(page, /^Preenchidos$/).click();
  await expect(page.getByText('Semanas com relatórios preenchidos.')).toBeVisible();
  await botao(page, 'Não preenchidos').click();
  await semanas(page).first().click();
  await expect(page.getByText('Teve encontro?')).toBeVisible();
});

test("a leader reports last week's meeting, and finds it so later", async ({ page, servico }) => {
  const semana = await abrirRelatorio(page);
  await page.getByRole('switch', { name: 'Presença de Marina Prado' }).click();
  await page.getByRole('switch', { name: 'Falta justificada de Eduardo Lima' }).click();
  await irAdiante(page);
  await campo(page, 'O que mais marcou este encontro?').fill('Oração & "louvor" #1');
  await campo(page, 'Quantas pessoas vieram pela primeira vez?').fill('2');
  await escolher(page, 'Quem conduziu o estudo da semana?', 'Marina Duarte Prado');
  await escolher(page, 'Como foi a participação do grupo', 'Alguns participaram');
  await irAdiante(page);
  await campo(page, 'Oferta').fill('');
  await campo(page, 'Oferta').pressSequentially('1234,5');
  await botao(page, 'Concluir').dblclick();
  await expect(page.getByText('Oferta registrada com sucesso.')).toBeVisible();
  await expect(semanas(page)).toHaveCount(3);
  await expect(page.getByText(semana)).toHaveCount(0);

  const [presenca, ...outras] = servico.pedidosDe('SalvarPresencaPG');
  expect(outras).toEqual([]);
  expect(presenca.corpo).toHaveLength(15);
  expect(presenca.corpo).toContainEqual(expect.objectContaining({ codPessoa: 101, codPG: 11, presenca: true }));
  expect(servico.pedidosDe('SalvarRespostasPG').map(({ corpo }) => corpo)).toEqual([
    [
      expect.objectContaining({ codPergunta: 1, descResposta: 'Oração & "louvor" #1' }),
      expect.objectContaining({ codPergunta: 2, descRespostaInt: 2 }),
      expect.objectContaining({ codPergunta: 3, codPessoaResposta: 101 }),
      expect.objectContaining({ codPergunta: 4, descResposta: 'Alguns participaram' }),
    ],
  ]);
  expect(servico.pedidosDe('SalvarOfertaPG').map(({ endereco }) => endereco.split('&').at(-1))).toEqual([
    'ValorOferta=1234.5',
  ]);
  expect(servico.pedidosDe('ListaSemanasPG')).toHaveLength(2);
  expect(logs(servico)).toEqual([`Selecionou uma semana - Semana: ${semana}`, 'Selecionou que teve encontro.']);

  await page.reload();
  await abrirSemanas(page);
  await botao(page, /^Preenchidos$/).click();
  await expect(semanas(page).first()).toHaveText(new RegExp(`${semana}\\s*1 presentes de 15`));
  await semanas(page).first().click();
  await expect(page.getByRole('switch', { name: 'Presença de Marina Prado' })).toBeChecked();
  await irAdiante(page);
  await expect(campo(page, 'O que mais marcou este encontro?')).toHaveValue('Oração & "louvor" #1');
  await irAdiante(page);
  await expect(campo(page, 'Oferta')).toHaveValue('R$ 1.234,50');
  const soltar = await segurar(page, /ExcluirOfertaPGComLog/);
  await botao(page, 'Excluir oferta').dblclick();
  await campo(page, 'Oferta').fill('70,00');
  await soltar();
  await expect(page.getByText('Registro de oferta excluído com sucesso!')).toBeVisible();
  await expect(campo(page, 'Oferta'), 'typed since, for a new offering').toHaveValue('R$ 70,00');
  await expect(botao(page, 'Excluir oferta')).toHaveCount(0);
  expect(servico.pedidosDe('ExcluirOfertaPGComLog').map(({ endereco }) => endereco)).toEqual([
    expect.stringContaining('valorOferta=R%24%201.234%2C50&'),
  ]);
});

test('whoever takes a visitor into the group finds them in the open report, and all marks', async ({
  page,
  servico,
}) => {
  await abrirRelatorio(page);
  await presenca(page, 'Marina Prado').click();
  await page.getByRole('switch', { name: 'Falta justificada de Eduardo Lima' }).click();
  servico.mudar('ListaChamadaPg', { status: 500, corpo: 'Chamada indisponível.' });
  await receberVisitante(page, 'Rute Siqueira Alves');
  await expect(page.getByText('Chamada indisponível.')).toBeVisible();
  await expect(presenca(page, 'Marina Prado')).toBeChecked();
  servico.mudar('ListaChamadaPg', {});
  await botao(page, 'Tentar novamente').click();
  await presenca(page, 'Rute Alves').click();
  await irAdiante(page);
  const resposta = campo(page, 'O que mais marcou este encontro?');
  await resposta.fill('A oração');

  // The roll that was sent lacks the second visitor. It comes on view once the leader has finished typing.
  const soltar = await segurar(page, /ListaChamadaPg/);
  await receberVisitante(page, 'Mariana Campos Araújo');
  await resposta.press('End');
  await expect(botao(page, 'Próximo'), 'the roll may lack somebody').toBeDisabled();
  await soltar();
  await expect(botao(page, 'Próximo')).toBeEnabled();
  await resposta.pressSequentially(' e o louvor');
  await resposta.blur();
  await expect(page.getByText('Gente nova na lista: Mariana Campos Araújo.')).toBeVisible();
  await expect(presenca(page, 'Mariana Araújo')).toBeVisible();
  await assentar(page);
  await irAdiante(page);
  await expect(resposta).toHaveValue('A oração e o louvor');
  await expect.poll(() => servico.pedidosDe('SalvarPresencaPG')).toHaveLength(2);
  const chamadas = servico.pedidosDe('SalvarPresencaPG').map(({ corpo }) => corpo as Record<string, unknown>[]);
  expect(chamadas.map(({ length }) => length)).toEqual([16, 17]);
  expect(chamadas[1].filter((linha) => linha['presenca']).map((linha) => linha['codPessoa'])).toEqual([101, 103]);
  expect(chamadas[1].filter((linha) => linha['faltaJustificada']).map((linha) => linha['codPessoa'])).toEqual([112]);
});

test('a visitor who is registered slowly joins the open roll, whose marks stay', async ({ page, servico }) => {
  await abrirRelatorio(page);
  await presenca(page, 'Marina Prado').click();
  const soltar = await segurar(page, /AdicionarVisitantePG/);
  const envio = page.waitForRequest(/AdicionarVisitantePG/);
  await enviarVisitante(page, 'Rute Siqueira Alves');
  await envio;
  await page.goBack();
  await botao(page, 'Adicionar visitantes').waitFor();
  await page.goBack();
  await page.clock.runFor(3000); // nobody waits longer for the roll
  await expect.poll(() => servico.pedidosDe('ListaChamadaPg')).toHaveLength(2);
  await soltar();
  await expect(presenca(page, 'Rute Alves')).not.toBeChecked();
  await expect(presenca(page, 'Marina Prado')).toBeChecked();

  const { vinculos } = servico.dados.grupos;
  vinculos.push({ ...vinculos[0], codPG: 11, codPessoa: 104, codPGParticipante: 990, situacao: 'V' });
  await irAdiante(page);
  await expect(page.getByText('Chamada registrada com sucesso.')).toBeVisible();
  await expect(page.getByText('Quem estava Presente?'), 'nobody is absent unseen').toBeInViewport();
  await expect(presenca(page, 'Mariana')).not.toBeChecked();
});

test('a report that was closed for the list of visitors comes back with its marks and the new visitor', async ({
  page,
}) => {
  await page.goBack();
  // With this list open below the report, opening it once more closes the report, and "back" builds that anew.
  await escolherAcaoDoGrupo(page, 'Visitantes');
  await botao(page, 'Adicionar visitantes').waitFor();
  await abrirSemanas(page);
  await abrirRelatorio(page);
  await presenca(page, 'Marina Prado').click();
  await receberVisitante(page, 'Rute Siqueira Alves');
  await expect(presenca(page, 'Rute Alves')).not.toBeChecked();
  await expect(presenca(page, 'Marina Prado')).toBeChecked();

  // Now the weeks open above the report, which stays alive below them and is shown again.
  await irAdiante(page);
  const resposta = campo(page, 'O que mais marcou este encontro?');
  await resposta.fill('A oração');
  await abrirSemanas(page);
  await abrirRelatorio(page);
  await expect(deVolta(page, 'As respostas')).toBeVisible();
  await irAdiante(page);
  await expect(resposta).toHaveValue('A oração');
});

test('"Falta" stands beside the switch that changes it, also where enlarged text leaves the name no room', async ({
  page,
}) => {
  await abrirRelatorio(page);
  const linha = page.locator('app-chamada-pg .linha').first();
  const meio = async (parte: Locator) => {
    const { x = 0, y = 0, width = 0, height = 0 } = (await parte.boundingBox()) ?? {};
    return { x: x + width / 2, y: y + height / 2 };
  };
  for (const texto of ['100%', '200%']) {
    await page.evaluate((tamanho) => (document.documentElement.style.fontSize = tamanho), texto);
    const falta = await meio(linha.getByText('Falta', { exact: true }));
    const chave = await meio(linha.getByRole('switch', { name: 'Presença de' }));
    const justificada = await meio(linha.getByRole('switch', { name: 'Falta justificada de' }));
    expect(Math.abs(falta.y - chave.y), texto).toBeLessThan(5);
    expect(chave.x - falta.x, texto).toBeGreaterThan(0);
    expect(justificada.y - falta.y, texto).toBeGreaterThan(20);
  }
});

test('screen readers are told each step that comes, also the former one after a refused save', async ({
  page,
  servico,
}) => {
  await abrirRelatorio(page);
  const passo = page.locator('app-data-selecionada .so-para-leitores');
  await expect(passo).toHaveText(''); // it is read with the page
  servico.mudar('SalvarPresencaPG', { status: 500, corpo: 'Chamada fechada.' });
  const soltar = await segurar(page, /SalvarPresencaPG/);
  await botao(page, 'Próximo').click();
  await expect(passo).toHaveText('Questionário');
  await soltar();
  await expect(passo).toHaveText('Relatório de Presenças');
});

test('what is left unsent comes back with its own week, until it is saved', async ({ page }) => {
  const oferta = campo(page, 'Oferta');
  const resposta = campo(page, 'O que mais marcou este encontro?');
  await abrirRelatorio(page);
  await irAdiante(page);
  await irAdiante(page);
  await oferta.fill('80,00');
  await voltarPasso(page);
  await resposta.fill('A oração');
  await voltarPasso(page);
  await presenca(page, 'Marina Prado').click();
  await botao(page, 'Meu perfil').click();
  await botao(page, 'Células').click();
  await abrirSemanas(page);

  await abrirRelatorio(page, 1);
  await expect(presenca(page, 'Marina Prado')).not.toBeChecked();
  await presenca(page, 'Eduardo Lima').dblclick(); // put back, so it is no change
  await page.goBack();
  await abrirRelatorio(page, 1);
  await irAdiante(page);
  await irAdiante(page);
  await expect(oferta).toHaveValue('R$ 0,00');
  await expect(deVolta(page)).toHaveCount(0);
  await page.goBack();

  await abrirRelatorio(page);
  for (const oque of ['As presenças', 'As respostas', 'A oferta']) {
    await expect(deVolta(page, oque)).toBeVisible();
  }
  await expect(presenca(page, 'Marina Prado')).toBeChecked();
  await irAdiante(page);
  await expect(resposta).toHaveValue('A oração');
  await irAdiante(page);
  await expect(oferta).toHaveValue('R$ 80,00');
  await botao(page, 'Concluir').click();
  await expect(page.getByText('Oferta registrada com sucesso.')).toBeVisible();

  await botao(page, /^Preenchidos$/).click();
  await expect(deVolta(page)).toHaveCount(0);
  await semanas(page).first().click();
  await expect(presenca(page, 'Marina Prado')).toBeChecked();
  await irAdiante(page);
  await irAdiante(page);
  await expect(oferta).toHaveValue('R$ 80,00');
  await expect(deVolta(page)).toHaveCount(0);
});

test('marks that are left with the session come back to the same person only', async ({ page, servico }) => {
  const marina = servico.dados.grupos.vinculos.find(({ codPG, codPessoa }) => codPG === 11 && codPessoa === MARINA);
  Object.assign(marina ?? {}, { isResponsavel: true });
  await abrirRelatorio(page);
  await presenca(page, 'Eduardo Lima').click();
  for (const pessoa of [MEMBRO, LIDER]) {
    await botao(page, 'Meu perfil').click();
    await botao(page, 'sair').click();
    await responder(page, 'Sim');
    await preencherLogin(page, pessoa);
    await abrirSemanas(page);
    await abrirRelatorio(page);
    await expect(presenca(page, 'Eduardo Lima')).toBeChecked({ checked: pessoa === LIDER });
  }
});

test('what was not saved or not loaded is never concluded', async ({ page, servico }) => {
  servico.mudar('ListarPerguntaRespostaPG', { status: 500, corpo: 'Questionário indisponível.' });
  servico.mudar('SalvarPresencaPG', { status: 400 });
  await abrirRelatorio(page);
  await expect(page.getByText('Questionário indisponível.').first()).toBeVisible();

  const chamada = page.getByText('Quem estava Presente?');
  const { x, y } = (await chamada.boundingBox()) ?? { x: 0, y: 0 };
  await page.mouse.move(x + 250, y);
  await page.mouse.down();
  await page.mouse.move(x, y, { steps: 5 });
  expect((await chamada.boundingBox())?.x, 'a finger does not move the step').toBe(x);
  await page.mouse.up();

  await irAdiante(page);
  await expect(page.getByText('Erro ao registrar presença.')).toBeVisible();
  await expect(botao(page, 'Anterior')).toHaveCount(0);
  await assentar(page);
  await expect(chamada).toBeInViewport();

  servico.mudar('SalvarPresencaPG', {});
  await irAdiante(page);
  await expect(botao(page, 'Próximo')).toBeDisabled();
  await expect(page.getByText('Não é necessário o preenchimento')).toHaveCount(0);
  servico.mudar('ListarPerguntaRespostaPG', {});
  await botao(page, 'Tentar novamente').click();
  await expect(page.getByText('Queremos saber o que está acontecendo')).toBeVisible();
  await expect(botao(page, 'Próximo')).toBeEnabled();
  await botao(page, 'Anterior').click();
  await expect(chamada).toBeInViewport();
  await page.goBack();
  await expect(semanas(page)).toHaveCount(4);
  await expect
    .poll(() => logs(servico).slice(2))
    .toEqual(['Voltou para a tela de registro de presenças.', 'Saiu do relatório sem concluir o processo.']);
  expect(servico.pedidosDe('SalvarRespostasPG')).toEqual([]);
});

test('a lost answer takes away nothing that was typed, and tells whether the offering is gone', async ({
  page,
  servico,
}) => {
  const perdida = async () => {
    const aviso = page.locator('ion-alert', { hasText: 'Não sabemos se deu certo.' });
    await aviso.getByRole('button', { name: 'OK' }).click();
    await aviso.waitFor({ state: 'detached' });
  };
  servico.mudar('BuscarOfertaPG', { corpo: { codLcto: 12, valorOferta: 50, botaoExcluir: true } });
  await abrirRelatorio(page);
  await irAdiante(page);
  const resposta = campo(page, 'O que mais marcou este encontro?');
  await resposta.fill('A oração');
  await botao(page, 'Anterior').click();
  await assentar(page);
  await page.getByRole('switch', { name: 'Presença de Marina Prado' }).click();
  await perderResposta(page, /SalvarPresencaPG/);
  await irAdiante(page);
  await perdida();
  await expect(page.getByRole('switch', { name: 'Presença de Marina Prado' })).toBeChecked();
  await page.clock.runFor(6000);
  expect(servico.pedidosDe('ListarPerguntaRespostaPG'), 'nothing is read anew under what is typed').toHaveLength(1);
  await irAdiante(page);
  await expect(resposta).toHaveValue('A oração');
  await irAdiante(page);

  await expect(campo(page, 'Oferta')).toHaveValue('R$ 50,00');
  await campo(page, 'Oferta').fill('60,00');
  await perderResposta(page, /ExcluirOfertaPGComLog/);
  servico.mudar('BuscarOfertaPG', { queda: true });
  await botao(page, 'Excluir oferta').click();
  await perdida();
  servico.mudar('BuscarOfertaPG', { corpo: { codLcto: 0, valorOferta: 0, botaoExcluir: false } });
  await page.clock.runFor(6000);
  await expect(campo(page, 'Oferta')).toHaveValue('R$ 0,00');
  await expect(botao(page, 'Excluir oferta')).toHaveCount(0);
});

test('answers that were sent with the last step, and not saved, are there when the week is opened again', async ({
  page,
  servico,
}) => {
  servico.mudar('ConfiguracaoPG', { corpo: { receberOferta: false } });
  const pergunta = { codQuestionario: 7, codPergunta: 1, descPergunta: 'O que marcou?', tipoResposta: '1' };
  const outra = { ...pergunta, codQuestionario: 8, descPergunta: 'O que faltou?' };
  servico.mudar('ListarPerguntaRespostaPG', { corpo: [pergunta, outra] });
  const resposta = campo(page, 'O que marcou?');
  const concluir = async () => {
    await botao(page, 'Concluir').click();
    await expect(page).toHaveURL(/relatorioEncontro$/);
  };
  servico.mudar('SalvarRespostasPG', { status: 400, vezes: 1 });
  await abrirRelatorio(page);
  await irAdiante(page);
  await resposta.fill('A oração');
  await concluir();
  await expect(page.getByText('Erro ao registrar respostas do questionário.')).toBeVisible();

  for (const esperada of ['A oração', '']) {
    await abrirRelatorio(page);
    await expect(page.getByText('que não foram salvas estão de volta')).toHaveCount(esperada ? 1 : 0);
    await irAdiante(page);
    await expect(resposta).toHaveValue(esperada);
    await concluir();
    await expect(page.getByText('Questionário registrado com sucesso.').last()).toBeVisible();
  }
  const [, { corpo }] = servico.pedidosDe('SalvarRespostasPG');
  expect((corpo as { descResposta?: string }[]).map(({ descResposta }) => descResposta)).toEqual([
    'A oração',
    undefined,
  ]);
});

test('a roll and an offering that were not saved are there when the week is opened again', async ({
  page,
  servico,
}) => {
  const oferta = campo(page, 'Oferta');
  servico.mudar('ListarPerguntaRespostaPG', { corpo: [] });
  servico.mudar('BuscarOfertaPG', { corpo: { codLcto: 12, valorOferta: 50, botaoExcluir: true } });
  await abrirRelatorio(page);
  await presenca(page, 'Marina Prado').click();
  servico.mudar('SalvarPresencaPG', { corpo: { sucesso: false }, vezes: 1 });
  const soltar = await segurar(page, /SalvarPresencaPG/);
  await irAdiante(page);
  await page.goBack();
  await soltar();
  await expect(page.getByText('Erro ao registrar presença.')).toBeVisible();

  await abrirRelatorio(page);
  await expect(deVolta(page, 'As presenças')).toBeVisible();
  await expect(presenca(page, 'Marina Prado')).toBeChecked();
  await irAdiante(page);
  await irAdiante(page);
  await oferta.fill('80,00');
  servico.mudar('SalvarOfertaPG', { status: 400, vezes: 1 });
  await botao(page, 'Concluir').click();
  await expect(page.getByText('Erro ao registrar oferta.')).toBeVisible();

  await abrirRelatorio(page);
  await expect(deVolta(page, 'A oferta')).toBeVisible();
  await irAdiante(page);
  await irAdiante(page);
  await expect(oferta).toHaveValue('R$ 80,00');
  servico.mudar('ExcluirOfertaPGComLog', { corpo: '' });
  await botao(page, 'Excluir oferta').click();
  await expect(oferta).toHaveValue('R$ 0,00');
  servico.mudar('BuscarOfertaPG', { corpo: { codLcto: 0, valorOferta: 0, botaoExcluir: false } });
  await page.goBack();
  await abrirRelatorio(page);
  await irAdiante(page);
  await irAdiante(page);
  await expect(oferta, 'a deleted offering does not come back').toHaveValue('R$ 0,00');
});

test('what a co-leader has saved meanwhile stays, unless it was changed here too', async ({ page, servico }) => {
  await abrirRelatorio(page);
  await presenca(page, 'Marina Prado').click();
  await presenca(page, 'Eduardo Lima').dblclick(); // put back, so it is no change
  const relatorio = noServico(servico);
  relatorio.chamada = new Map([EDUARDO, SANDRA].map((pessoa) => [pessoa, PRESENTE]));
  relatorio.respostas = new Map([[1, { ...SEM_RESPOSTA, descResposta: 'O louvor' }]]);
  relatorio.oferta = { valorOferta: 120, codLcto: 801, botaoExcluir: true };
  const presentes = () =>
    [...(relatorio.chamada ?? [])].filter(([, { presenca }]) => presenca).map(([codPessoa]) => codPessoa);
  servico.mudar('ListaChamadaPg', { status: 500, corpo: '', vezes: 1 });
  await irAdiante(page);
  await expect(page.getByText('Erro ao registrar presença.')).toBeVisible();
  expect(servico.pedidosDe('SalvarPresencaPG')).toEqual([]);

  await assentar(page);
  await perderResposta(page, /SalvarPresencaPG/);
  await irAdiante(page);
  await fecharMensagem(page, 'Não sabemos se deu certo.');
  expect(presentes()).toEqual([EDUARDO, MARINA, SANDRA]);
  await presenca(page, 'Marina Prado').click(); // nobody knows yet that she was saved, but she was not there
  await assentar(page);
  await irAdiante(page);
  await expect(page.getByText('Chamada registrada com sucesso.')).toBeVisible();
  expect(presentes()).toEqual([EDUARDO, SANDRA]);

  await campo(page, 'Quantas pessoas vieram pela primeira vez?').fill('2');
  await irAdiante(page);
  await expect(page.getByText('Questionário registrado com sucesso.')).toBeVisible();
  expect([...relatorio.respostas.values()]).toMatchObject([
    { descResposta: 'O louvor' },
    { descRespostaInt: 2 },
    {},
    {},
  ]);
  await botao(page, 'Anterior').click();
  await expect(campo(page, 'O que mais marcou este encontro?')).toHaveValue('O louvor');
  await assentar(page);
  await irAdiante(page);
  await botao(page, 'Concluir').click();
  await expect(page.getByText('Oferta registrada com sucesso.')).toBeVisible();
  expect(relatorio.oferta).toMatchObject({ valorOferta: 120 });
});

test('of what was not saved, only that comes back which no co-leader has saved since', async ({ page, servico }) => {
  const relatorio = noServico(servico);
  await abrirRelatorio(page);
  await presenca(page, 'Marina Prado').click();
  await presenca(page, 'Eduardo Lima').click();
  await presenca(page, 'Sandra Conceição').click();
  servico.mudar('SalvarPresencaPG', { status: 400, vezes: 1 });
  await irAdiante(page);
  await expect(page.getByText('Erro ao registrar presença.')).toBeVisible();
  await page.goBack();
  for (const marina of [PRESENTE, AUSENTE]) {
    relatorio.chamada = new Map([
      [MARINA, marina],
      [SANDRA, { presenca: false, faltaJustificada: true }],
    ]);
    await abrirRelatorio(page);
    await expect(presenca(page, 'Eduardo Lima')).toBeChecked();
    await expect(presenca(page, 'Marina Prado')).toBeChecked({ checked: marina.presenca });
    await expect(presenca(page, 'Sandra Conceição')).not.toBeChecked();
    await page.goBack();
  }

  await abrirRelatorio(page);
  await irAdiante(page);
  await campo(page, 'Quantas pessoas vieram pela primeira vez?').fill('2');
  servico.mudar('SalvarRespostasPG', { status: 400, vezes: 1 });
  await irAdiante(page);
  await expect(page.getByText('Erro ao registrar respostas do questionário.')).toBeVisible();
  await page.goBack();
  relatorio.respostas = new Map([[1, { ...SEM_RESPOSTA, descResposta: 'O louvor' }]]);
  await abrirRelatorio(page);
  await expect(page.getByText('As respostas do questionário que não foram salvas estão de volta.')).toBeVisible();
  await irAdiante(page);
  await expect(campo(page, 'O que mais marcou este encontro?')).toHaveValue('O louvor');
  await expect(campo(page, 'Quantas pessoas vieram pela primeira vez?')).toHaveValue('2');
  await irAdiante(page);

  await campo(page, 'Oferta').fill('80,00');
  await perderResposta(page, /SalvarOfertaPG/);
  await botao(page, 'Concluir').click();
  await fecharMensagem(page, 'Não sabemos se deu certo'); // and where, if the page has closed by then
  expect(relatorio.oferta).toMatchObject({ valorOferta: 80 });
  relatorio.oferta = { valorOferta: 100, codLcto: 801, botaoExcluir: false };
  await botao(page, /^Preenchidos$/).click();
  await semanas(page).first().click();
  await irAdiante(page);
  await irAdiante(page);
  await expect(campo(page, 'Oferta')).toHaveValue('R$ 100,00');
  await expect(botao(page, 'Oferta Entregue (Doc: 801)')).toBeDisabled();
  await expect(botao(page, 'Excluir oferta')).toHaveCount(0);
});

test('a complete report is not changed by who reads it, nor by marks that were left in it', async ({
  page,
  servico,
}) => {
  await botao(page, /^Preenchidos$/).click();
  const completo = semanas(page).nth(1); // the group did not meet in the week after it
  await completo.click();
  const relatorio = [...servico.dados.grupos.relatorios.values()].filter(({ chamada }) => chamada)[0];
  relatorio.chamada = new Map([[EDUARDO, PRESENTE]]);
  await presenca(page, 'Sandra Conceição').click();
  await page.goBack();
  await fecharMensagem(page, 'O que você mudou em Monte das Oliveiras - RELATÓRIO não foi salvo.');

  await completo.click();
  await expect(presenca(page, 'Eduardo Lima')).toBeChecked();
  await irAdiante(page);
  await expect(page.getByText('Chamada registrada com sucesso.')).toBeVisible();
  await expect(deVolta(page)).toHaveCount(0);
  const presentes = [...relatorio.chamada].filter(([, { presenca }]) => presenca);
  expect(presentes).toEqual([[EDUARDO, PRESENTE]]);
});

test('without questions and offering two steps are enough, and a finished report does not come back', async ({
  page,
  servico,
}) => {
  servico.mudar('ListarPerguntaRespostaPG', { corpo: [] });
  servico.mudar('ConfiguracaoPG', { corpo: { receberOferta: false } });
  await abrirRelatorio(page);
  await irAdiante(page);
  await expect(page.getByText('Não é necessário o preenchimento do questionário, prossiga!')).toBeVisible();
  await botao(page, 'Concluir').click();
  await expect(semanas(page)).toHaveCount(4);
  await page.goForward();
  await expect(page).toHaveURL(/relatorioEncontro$/);
  const hoje = new Date().toLocaleDateString('pt-BR', { timeZone: 'America/Sao_Paulo' });
  expect(logs(servico).slice(2)).toEqual([`Não existe questionário para responder no dia ${hoje}`]);
  expect(servico.pedidosDe('SalvarRespostasPG')).toEqual([]);
  expect(servico.pedidosDe('SalvarOfertaPG')).toEqual([]);
});

test('of two weeks tapped quickly the first is reported, with its own roll', async ({ page, servico }) => {
  const soltar = await segurar(page, /ListaChamadaPg/);
  await semanas(page).nth(1).click();
  await semanas(page).nth(2).click();
  // Taps the second week once more when the question appears, but does not cover the list yet.
  await semanas(page)
    .nth(2)
    .evaluate((semana: HTMLElement) => {
      const aoPerguntar = () => document.querySelector('ion-alert') && semana.click();
      new MutationObserver(aoPerguntar).observe(document.querySelector('ion-app') ?? document, { childList: true });
    });
  await soltar();
  await responder(page, 'Sim');
  await botao(page, 'Próximo').click();
  await expect(page.getByText('Chamada registrada com sucesso.')).toBeVisible();
  expect(servico.pedidosDe('BuscarDiaEncontroPG')).toHaveLength(1);
  const [{ corpo, endereco }] = servico.pedidosDe('SalvarPresencaPG');
  const [{ dataCelula }] = corpo as { dataCelula: string }[];
  expect(decodeURIComponent(endereco)).toContain(`DataCelula=${dataCelula}`);
  const dia = dataCelula.slice(0, 10).split('-').reverse().join('/');
  await expect(page.getByText(`Encontro de ${dia}`)).toBeVisible();
});

test('records why there was no meeting; a failed record keeps the reason', async ({ page, servico }) => {
  const semana = await semanas(page).first().innerText();
  await semanas(page).first().click();
  await expect(page.locator('.alert-wrapper')).toBeFocused(); // until then the question is still opening
  await page.keyboard.press('Escape'); // no answer
  await page.locator('ion-alert').waitFor({ state: 'detached' });
  await semanas(page).first().click();
  await expect(page.locator('ion-alert')).toContainText(semana);
  await responder(page, 'Não');
  await expect(page.locator('ion-modal')).toContainText(semana);
  const definitivo = page.getByText('Se confirmar, este relatório não poderá mais ser preenchido.');
  await expect(definitivo).toBeVisible();
  await botao(page, 'Confirmar motivo').click();
  await expect(page.getByText('Motivo: preenchimento obrigatório.')).toBeVisible();
  const motivo = campo(page, 'No mínimo 20 letras.');
  await motivo.fill('Chuva');
  servico.mudar('RegistrarOcorrenciaPG', { status: 500, corpo: 'Tente mais tarde.' });
  await botao(page, 'Confirmar motivo').click();
  await expect(page.getByText('Tente mais tarde.')).toBeVisible();
  await expect(motivo).toHaveValue('Chuva');
  await botao(page, 'Fechar').click();
  await expect(page.locator('ion-modal')).toHaveCount(0);

  servico.mudar('RegistrarOcorrenciaPG', {});
  await semanas(page).first().click();
  await responder(page, 'Não');
  await motivo.fill('Chuva');
  await botao(page, 'Confirmar motivo').dblclick();
  await expect(page).toHaveURL(/Home\.PequenosGrupos$/);
  await expect
    .poll(() => logs(servico).filter((log) => log.includes('alvou')))
    .toEqual(['Não salvou ocorrência.', 'Salvou ocorrência com motivo: Chuva']);
  expect(servico.pedidosDe('RegistrarOcorrenciaPG')).toHaveLength(2);

  await abrirSemanas(page);
  await botao(page, /^Preenchidos$/).click();
  await semanas(page).first().click();
  await expect(motivo).toHaveValue('Chuva');
  await expect(definitivo).toHaveCount(0);
});

for (const onde of ['question', 'report']) {
  test(`a reason that is still being saved doesn't take the leader away from the ${onde} of another week`, async ({
    page,
    servico,
  }) => {
    const soltar = await segurar(page, /RegistrarOcorrenciaPG/);
    await semanas(page).first().click();
    await responder(page, 'Não');
    await campo(page, 'No mínimo 20 letras.').fill('Chuva');
    await botao(page, 'Confirmar motivo').click();
    await botao(page, 'Fechar').click();
    await page.locator('ion-modal').waitFor({ state: 'detached' });

    await semanas(page).nth(1).click();
    const pergunta = page.locator('ion-alert', { hasText: 'Teve encontro?' });
    await expect(pergunta).toBeVisible();
    if (onde === 'report') {
      await responder(page, 'Sim');
      await expect(page.getByText('Quem estava Presente?')).toBeVisible();
    }
    await soltar();
    await expect(page.getByText('Ocorrência regristrada com sucesso.')).toBeVisible();
    await expect.poll(() => servico.pedidosDe('ListaSemanasPG').length).toBe(2);
    if (onde === 'question') {
      await responder(page, 'Sim');
      await expect(page.getByText('Quem estava Presente?')).toBeVisible();
    }
    await page.goBack();
    await expect(semanas(page)).toHaveCount(3);
  });
}
