/*
 * Goes through the list of ministries: which actions a person gets, how the list is filtered, when
 * the volunteer contract has to be signed, and how messages are sent. The tests tap through the
 * action sheet of a ministry and compare the screen with the requests the service received. Dates
 * of contracts are counted from the current day of the church with `diaDaIgreja`, so the cases on
 * the edge of validity hold on whatever day they run. Failures are set up for one request at a
 * time, which lets the same test go on to the successful repetition.
 */
import { diaDaIgreja } from '../../local/dados/celebracoes.ts';
import { campo, escolherAcao, expect, LIDER, MEMBRO, type Page, perderResposta, segurar, test } from '../base.ts';

const ADORACAO = 'Música e Adoração';
const RECEPCAO = 'Recepção e Acolhimento';

const folha = (page: Page) => page.locator('ion-action-sheet');

test('a leader and a volunteer find their own ways into a ministry', async ({ page, entrar, abrir }) => {
  await entrar(LIDER);
  await abrir('/Home.Ministerios');
  const entradas = folha(page).getByRole('button');
  // A tap anywhere on the row opens the sheet, and two taps open it once.
  await page.getByText(ADORACAO).dblclick({ force: true });
  // The full list in order: an entry too many fails as much as a missing one. The same person gets
  // a much shorter list at the next ministry, so the entries depend on the role there and not on
  // the login.
  await expect(entradas).toHaveText([
    'Fechar',
    'Notificar Líder das pendências',
    'Participantes',
    'Aguardando Liberação (3)',
    'Escalas - Planejar para Celebração',
    'Escalas - Registrar Presença',
    'Minhas Escalas',
    'Encontro - Agendar novo',
    'Encontro - Registrar presença',
    'Material',
    'Envio de Notificações',
    'Liderança',
    'Ex-participantes',
  ]);
  await page.getByRole('button', { name: 'Fechar' }).click();
  // The sheet has to be gone before the next one opens, otherwise `entradas` could mix the buttons
  // of both.
  await expect(folha(page)).toHaveCount(0);
  await page.getByRole('button', { name: `Ações de ${RECEPCAO}` }).click();
  await expect(entradas).toHaveText([
    'Fechar',
    'Participantes',
    'Minhas Escalas',
    'Encontro - Calendário',
    'Material',
    'Liderança',
  ]);

  await escolherAcao(page, 'Participantes');
  const pessoa = (codigo: number) => page.getByRole('button', { name: `Cod. ${codigo}` });
  await pessoa(MEMBRO.codigo).click();
  await expect(entradas).toHaveText(['Fechar', 'Envio de Notificações']);
  await escolherAcao(page, 'Fechar');
  await pessoa(LIDER.codigo).click();
  await expect(entradas).toHaveText(['Fechar']); // nobody writes to themselves
  await escolherAcao(page, 'Fechar');
  // This ministry is one where the person is a plain volunteer, so the participants appear without
  // contract details and without a way to add somebody.
  await expect(page.locator('app-participantes')).not.toContainText('CONTRATO');
  await expect(page.getByRole('button', { name: 'Adicionar participante' })).toHaveCount(0);
  await page
    .getByRole('button', { name: `Ações de ${RECEPCAO}` })
    .filter({ visible: true })
    .click();
  await escolherAcao(page, 'Material');
  await expect(page.getByText('Guia do voluntário')).toBeVisible();
  // Awaited after the volunteer guide is visible, so the count of 0 comes from a loaded list. The
  // leaders' text does appear for the same person in the ministry of the next test.
  await expect(page.getByText('Roteiro do encontro de líderes')).toHaveCount(0);
});

test('a notice goes to the ministry whose sheet was opened, though the list behind it changes', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  await entrar(LIDER);
  await abrir('/Home.Ministerios');
  const daMusica = page.locator('app-lista-ministerios').getByRole('button', { name: `Ações de ${ADORACAO}` });
  await daMusica.click();
  await escolherAcao(page, 'Material');
  await expect(page.getByText('Roteiro do encontro de líderes')).toBeVisible();
  // Turns the list around for this endpoint and passes other answers through. `toReversed` gives a
  // new array, so the data of the service keeps its order.
  servico.trocarResposta = (resposta, endpoint) =>
    endpoint === 'GET ListarMeusMinisterios' ? (resposta as unknown[]).toReversed() : resposta;
  // Going back reads the list again. Holding that request lets the sheet open over the old order;
  // the new order arrives while the sheet is up.
  const soltar = await segurar(page, /ListarMeusMinisterios/);
  await page.goBack();
  await daMusica.click();
  await soltar();
  // Makes sure the rows really have moved before the action is chosen; without this the test could
  // pass on the old list.
  await expect(page.locator('app-lista-ministerios .linha-titulo').first()).not.toHaveText(ADORACAO);
  await escolherAcao(page, 'Envio de Notificações');
  await campo(page, 'Informe o assunto').fill('Ensaio');
  await campo(page, 'Digite a mensagem').fill('Sábado às 18h.');
  await page.getByRole('button', { name: 'Enviar notificação' }).click();
  await expect(page.getByText('E-mails enviado com sucesso...')).toBeVisible();
  // 21 is the ministry whose sheet was opened. A screen that remembered only the position of the
  // row would write to a different one.
  expect(servico.pedidosDe('EnviarEmailMinisterio')[0].corpo).toMatchObject({ codMinisterio: 21 });
});

test('narrows the ministries by text and by what waits, each change asked once', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  await entrar(LIDER);
  await abrir('/Home.Ministerios');
  await expect(page.getByText(RECEPCAO)).toBeVisible();
  await page.getByRole('switch').click();
  await expect(page.getByText(RECEPCAO)).toHaveCount(0);
  await expect(page.getByRole('switch')).toBeChecked();
  await page.getByRole('searchbox').fill('a & b=');
  await expect(page.getByText('Nenhum resultado encontrado!')).toBeVisible();
  // The split cuts off the path before `?` and the paging from `&skip` on, which leaves the two
  // filters at index 1. Three entries mean one request for the opening and one for each change,
  // and the text search keeps the switch. In `a & b=` the `&` and `=` must be encoded, or they
  // would break the query apart.
  expect(servico.pedidosDe('ListarMeusMinisterios').map(({ endereco }) => endereco.split(/[?]|&skip/)[1])).toEqual([
    'MostrarSomenteMinisteriosComPendencia=false&pesquisa=',
    'MostrarSomenteMinisteriosComPendencia=true&pesquisa=',
    'MostrarSomenteMinisteriosComPendencia=true&pesquisa=a%20%26%20b%3D',
  ]);
});

test('only a volunteer of a church that demands the contract is asked to sign it, once there is none in force', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  await entrar();
  const deve = { contratoObrigatorio: true, participaMinisterio: true, assinaturaContrato: false };
  const assinou = { ...deve, assinaturaContrato: true };
  // Each row holds the state of the contract, the text to expect and the number of sign buttons.
  // The first two need no contract, so the list appears. A contract counts as in force through its
  // last day: ending today gives no button, ending yesterday gives one, even if it was signed. An
  // unsigned one that ends today still shows as pending, but without a button.
  for (const [situacao, texto, pedidos] of [
    [{ ...deve, participaMinisterio: false }, RECEPCAO, 0],
    [{ ...deve, contratoObrigatorio: false }, RECEPCAO, 0],
    [deve, 'Contrato de Voluntariado pendente', 1],
    [{ ...deve, dataVencimento: diaDaIgreja() }, 'Contrato de Voluntariado pendente', 0],
    [{ ...assinou, dataVencimento: diaDaIgreja() }, 'é válido até', 0],
    [{ ...assinou, dataVencimento: diaDaIgreja(-1) }, 'Contrato de Voluntariado pendente', 1],
  ] as const) {
    // Set before the page opens, because the page asks for this state while loading.
    servico.mudar('ValidarAssinaturaContrato', { corpo: situacao });
    await abrir('/Home.Ministerios');
    await expect(page.getByText(texto)).toBeVisible();
    await expect(page.getByRole('button', { name: 'Assinar Contrato' })).toHaveCount(pedidos);
  }
});

test('a volunteer whose contract has run out reads, accepts and signs a new one, in this order', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  // The contract ended yesterday, which is the nearest day that calls for a new signature. The
  // entry has to be in place before the page is opened.
  servico.dados.ministerios.contratos[MEMBRO.codigo] = `${diaDaIgreja(-1)}T00:00:00`;
  await entrar();
  await abrir('/Home.Ministerios');
  await page.getByRole('button', { name: 'Assinar Contrato' }).click();
  const modal = page.locator('ion-modal');
  const aceite = modal.getByRole('switch');
  const confirmar = modal.getByRole('button', { name: 'Confirmar' });
  // Accepting before reading must leave the switch off, not just show the message, since the
  // confirm button follows the switch.
  await aceite.click();
  await expect(page.getByText('É necessário ler o contrato primeiro.')).toBeVisible();
  await expect(aceite).not.toBeChecked();
  await expect(confirmar).toBeDisabled();
  await modal.getByRole('button', { name: 'Ler contrato' }).click();
  await page.getByRole('button', { name: 'Ver Arquivo' }).click();
  await expect(page.locator('app-view-pdf canvas').first()).toBeVisible();
  // The modal is only hidden behind the PDF page. It has to survive the way there and back,
  // because it remembers that the contract was read.
  await expect(modal).toBeHidden();
  await page.goBack();
  await expect(modal.getByText('Contrato Lido.')).toBeVisible();
  // The button must follow the switch in both directions. The round ends with `true`, as the
  // confirmation below needs it enabled.
  for (const aceito of [true, false, true]) {
    await aceite.click();
    await expect(confirmar).toBeEnabled({ enabled: aceito });
  }
  servico.mudar('SalvarAssinaturaContrato', { status: 500, corpo: 'Tente mais tarde.', vezes: 1 });
  await confirmar.click();
  await expect(page.getByText('Tente mais tarde.')).toBeVisible();
  // After the failure the same button works again, with no second reading and no second
  // acceptance.
  await confirmar.click();
  await expect(page.getByText('Contrato Assinado com sucesso.')).toBeVisible();
  await expect(page.getByText('Contrato de voluntário é válido até')).toBeVisible();
  expect(servico.pedidosDe('SalvarAssinaturaContrato').at(-1)?.corpo).toEqual({
    descricao: 'CONTRATO DE VOLUNTARIADO',
    nomeDocumento: 'Contrato de voluntariado.pdf',
    nomeInternoDocumento: 'documentos/boletim.pdf',
    contratoVoluntariado: true,
    validade: 12,
  });
});

test('a message and an e-mail that failed keep their text and their recipients', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  await entrar(LIDER);
  await abrir('/Home.Ministerios');
  const modal = page.locator('ion-modal');
  const abrirDaFolha = async (entrada: string) => {
    await page.getByRole('button', { name: `Ações de ${ADORACAO}` }).click();
    await page.getByRole('button', { name: entrada }).click();
  };
  // The failure lasts for one request, so the next attempt gets past it without resetting
  // anything.
  const falhar = (endpoint: string) => servico.mudar(endpoint, { status: 500, corpo: 'Falhou.', vezes: 1 });

  await abrirDaFolha('Notificar Líder das pendências');
  // Compared character by character, including the two spaces after 12. The text is prepared by
  // the screen and sent as it stands.
  const aviso = '3 pessoa(s) Aguardando Liberação, sendo que a primeira inscrição está 12  dia(s) aguardando.';
  await expect(modal.getByRole('textbox')).toHaveValue(aviso);
  falhar('SalvarPublicacao');
  await modal.getByRole('button', { name: 'Publicar Recado' }).click();
  await expect(page.getByText('Falhou.')).toBeVisible();
  // The second attempt reaches the service but its answer is lost, a different case from the
  // refusal before it. In both the modal must stay open with text and recipient.
  await perderResposta(page, /SalvarPublicacao/);
  await modal.getByRole('button', { name: 'Publicar Recado' }).click();
  await page.getByText('Não sabemos se deu certo').waitFor();
  await page.getByRole('button', { name: 'OK' }).click();
  // A closing alert still covers the page and would catch the tap meant for the modal.
  await page.locator('ion-alert').waitFor({ state: 'detached' });
  await modal.getByRole('button', { name: 'Publicar Recado' }).click();
  await expect(modal).toHaveCount(0);
  // After two failures the third request still carries the whole message. A note to a ministry
  // goes out as `MIN` with the ministry code; the one to a single leader below uses `R` with the
  // code of the person.
  expect(servico.pedidosDe('SalvarPublicacao').at(-1)?.corpo).toEqual({
    mensagem: aviso,
    codigoDestinatario: 21,
    tipo: 'MIN',
  });

  await abrirDaFolha('Liderança');
  await page.getByRole('button', { name: 'Josué' }).click();
  await modal.getByRole('button', { name: 'Publicar Recado' }).click();
  // An empty message stops in the form; the next tap, with text, is the one that closes the modal.
  await expect(modal.getByRole('alert')).toHaveText('Recado: preenchimento obrigatório.');
  await modal.getByRole('textbox').fill('Posso trocar de dia?');
  await modal.getByRole('button', { name: 'Publicar Recado' }).click();
  await expect(modal).toHaveCount(0);
  expect(servico.pedidosDe('SalvarPublicacao').at(-1)?.corpo).toEqual({
    mensagem: 'Posso trocar de dia?',
    codigoDestinatario: 102,
    tipo: 'R',
  });

  await abrirDaFolha('Envio de Notificações');
  await campo(page, 'Informe o assunto').fill('Ensaio');
  await campo(page, 'Digite a mensagem').fill('Sábado às 18h.');
  falhar('EnviarEmailMinisterio');
  await modal.getByRole('button', { name: 'Enviar notificação' }).click();
  // The same words were shown earlier in this test, so more than one match is possible; the last
  // is the newest.
  await expect(page.getByText('Falhou.').last()).toBeVisible();
  await perderResposta(page, /EnviarEmailMinisterio/);
  await modal.getByRole('button', { name: 'Enviar notificação' }).click();
  await page.getByText('Não sabemos se deu certo').waitFor();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.locator('ion-alert').waitFor({ state: 'detached' });
  await modal.getByRole('button', { name: 'Enviar notificação' }).click();
  await expect(modal).toHaveCount(0);
  expect(servico.pedidosDe('EnviarEmailMinisterio').at(-1)?.corpo).toEqual({
    codMinisterio: 21,
    assunto: 'Ensaio',
    mensagem: 'Sábado às 18h.',
  });
});
