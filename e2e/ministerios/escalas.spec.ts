/*
 * Drives the roster screens in a browser, as a leader who plans or records presence and as a
 * member who offers days and answers duties. The tests replace answers of the service with
 * `servico.mudar` and then read what the screens sent with `servico.pedidosDe`, so they check both
 * the page and the exact requests. An answer has to be set before the tap that asks for it,
 * because the screen may have read the old one already. `segurar` and `perderResposta` create the
 * moments between a request and its answer, where marks could be lost or sent twice.
 */
import {
  abrirAba,
  escolherAcao,
  expect,
  fecharMensagem,
  LIDER,
  MEMBRO,
  type Page,
  perderResposta,
  responder,
  segurar,
  test,
} from '../base.ts';

const VISITACAO = 'Visitação a Hospitais';
/**
 * Ionic keeps earlier pages in the document, so several headings can match; the last one belongs
 * to the page opened last. The promise is returned, so a caller that forgets `await` checks
 * nothing.
 */
const titulo = (page: Page, texto: string) => expect(page.getByRole('heading', { name: texto }).last()).toBeVisible();

async function abrirDoMinisterio(page: Page, ministerio: string, tela: string): Promise<void> {
  // The same ministry can have this button on a page kept hidden behind the current one. Without
  // the filter the locator would match twice and Playwright would refuse the click.
  await page
    .getByRole('button', { name: `Ações de ${ministerio}` })
    .filter({ visible: true })
    .click();
  await escolherAcao(page, tela);
}

/** Opens the first celebration of the roster, or of the presences; the test data always has one today. */
async function abrirCelebracao(page: Page, ministerio: string, tela: string): Promise<void> {
  await abrirDoMinisterio(page, ministerio, tela);
  await page.locator('app-escala app-celebracao').first().click();
}

test('plans a celebration: all marks are sent, also the hidden ones, and what the screen does not know goes back', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  await entrar(LIDER);
  await abrir('/Home.Ministerios');
  // One person for each state of a row: Ana is on duty and has confirmed, Bia has neither mark nor
  // offer, Caio only offered. `confirmado` and `ordem` have no switch, yet they must come back
  // unchanged in the saved body.
  const pessoas = ['Ana', 'Bia', 'Caio'].map((nome, codigo) => ({
    nome,
    presenca: codigo === 0,
    confirmado: codigo === 0,
    disponibilidade: codigo > 1,
    ordem: codigo + 1,
  }));
  servico.mudar('ListarEscalados', { corpo: pessoas });
  await abrirCelebracao(page, VISITACAO, 'Planejar');
  const escalar = (nome: string) => page.getByRole('switch', { name: `Escalar ${nome}` });
  const disponiveis = page.getByRole('switch', { name: 'Mostrar todos com disponibilidade' });
  // An array of patterns also fixes the number and order of the rows, so a fourth person or
  // another sorting fails here.
  await expect(page.locator('app-culto-selecionado div.linha-texto')).toHaveText([
    /^Ana *Participante confirmou! *Escalado/,
    /^Bia *Não Escalado/,
    /^Caio *Estou disponível *Não Escalado/,
  ]);
  // Ana goes off duty and Bia comes on while both are still in view. Neither offered the day, so
  // the filter switched on next hides them both, and their new marks have to survive unseen.
  await escalar('Ana').click();
  await escalar('Bia').click();
  await disponiveis.click();
  await expect(escalar('Ana')).toHaveCount(0);
  // While the filter hides people, the switch for all is locked, so one tap can't change rows the
  // leader doesn't see.
  await expect(page.getByRole('switch', { name: 'Escalar todas as pessoas' })).toBeDisabled();
  await escalar('Caio').click();
  const salvar = page.getByRole('button', { name: 'Salvar' });
  // The service can refuse in two ways: with an error status, or with a quoted text as the body
  // and no error status. Both must show the text without quotes and keep the marks. `vezes: 1`
  // ends each refusal after one request, so the save after the loop gets the usual answer.
  for (const recusa of [{ status: 500, corpo: 'Tente de novo.' }, { corpo: '"A escala já foi fechada."' }]) {
    servico.mudar('SalvarEscalados', { ...recusa, vezes: 1 });
    await salvar.click();
    await expect(page.getByText(recusa.corpo.replaceAll('"', ''))).toBeVisible();
  }
  // The hold must be in place before the tap, otherwise the answer could arrive before the loading
  // cover is checked.
  const soltar = await segurar(page, /SalvarEscalados/);
  await salvar.dblclick();
  await expect(page.locator('ion-loading')).toBeVisible(); // a mark made meanwhile would be lost
  await soltar();
  await expect(page.getByText('Escala realizada com sucesso!')).toBeVisible();
  await expect(page.locator('app-escala')).toBeVisible();
  const gravacoes = servico.pedidosDe('SalvarEscalados');
  // Two refused saves and one for the double tap make 3; a second request from the double tap
  // would make 4.
  expect(gravacoes).toHaveLength(3);
  expect(gravacoes[2].endereco).toMatch(/CodCultoCalendario=\d+&CodMinisterio=23$/);
  // Ana (0) was taken off, Bia (1) and Caio (2) were put on, hence `codigo > 0`. The rest of each
  // person equals what was read.
  expect(gravacoes[2].corpo).toEqual(pessoas.map((pessoa, codigo) => ({ ...pessoa, presenca: codigo > 0 })));
});

const [ANA, BIA, CAIO] = ['Ana', 'Bia', 'Caio'];
/**
 * Always builds all three people, marked or not, because a save sends the whole roster. `equipe()`
 * is therefore a full roster with nobody on duty, not an empty list. Only Bia has offered no day.
 */
const equipe = (...marcadas: string[]) =>
  [ANA, BIA, CAIO].map((nome) => ({ nome, presenca: marcadas.includes(nome), disponibilidade: nome !== BIA }));

// `lidas` are the people marked at the first reading, `tocar` the taps, `agora` the marks the
// service holds by the time of saving, and `salvas` what must be sent. Only the leader's net
// changes are laid over `agora`. In the first case Ana is tapped twice and so counts as untouched:
// she follows the other leader and drops out, while Caio is added to Bia. The switch for all
// counts as a change for everybody, but only if it ends up different from how it was found.
for (const { caso, tela = 'Planejar', lidas, tocar, agora, salvas } of [
  { caso: 'a switch that was put back', lidas: [ANA], tocar: [CAIO, ANA, ANA], agora: [BIA], salvas: [BIA, CAIO] },
  { caso: 'the switch for all, left alone', lidas: [ANA, BIA, CAIO], tocar: [], agora: [BIA], salvas: [BIA] },
  { caso: 'the switch for all, turned on', lidas: [ANA], tocar: ['todas'], agora: [BIA], salvas: [ANA, BIA, CAIO] },
  {
    caso: 'the switch for all, tapped by mistake',
    lidas: [ANA],
    tocar: ['todas', 'todas'],
    agora: [BIA],
    salvas: [BIA],
  },
  { caso: 'who was there', tela: 'Registrar Presença', lidas: [], tocar: [CAIO], agora: [BIA], salvas: [BIA, CAIO] },
]) {
  test(`keeps what another leader saves meanwhile: ${caso}`, async ({ page, servico, entrar, abrir }) => {
    await entrar(LIDER);
    await abrir('/Home.Ministerios');
    // Both screens run through the same steps but read and save at their own endpoints. The
    // presence screen asks for celebrations without a ministry, which shows up in the address as
    // the text `null`.
    const [ler, salvar, celebracoes] =
      tela === 'Planejar'
        ? ['ListarEscalados', 'SalvarEscalados', 'CodMinisterio=23&escala=true']
        : ['ListarEscalaPresenca', 'SalvarEscalaPresenca', 'CodMinisterio=null&escala=false'];
    servico.mudar(ler, { corpo: equipe(...lidas) });
    servico.mudar(salvar, { corpo: '' });
    await abrirCelebracao(page, VISITACAO, tela);
    for (const nome of tocar) {
      // One pattern serves both screens, since their switches start with different words. `todas`
      // matches too, as the start of "Escalar todas as pessoas".
      await page.getByRole('switch', { name: new RegExp(`(Escalar|Presença de) ${nome}`) }).click();
    }
    // With an empty `tocar` nothing has waited for the roster yet. Without this line the answer
    // could be changed before the first reading, and the count of 0 below would pass on a blank
    // screen.
    await expect(page.getByRole('switch').first()).toBeVisible();
    await expect(page.locator('small', { hasText: /^ *Presente/ })).toHaveCount(tela === 'Planejar' ? 0 : 1);
    // The next reading, which saving triggers, now finds the work of the other leader.
    servico.mudar(ler, { corpo: equipe(...agora) });
    await page.getByRole('button', { name: 'Salvar' }).click();
    await expect(page.getByText('com sucesso!')).toBeVisible();
    // Comparing the whole list also proves that there was exactly one save.
    expect(servico.pedidosDe(salvar).map(({ corpo }) => corpo)).toEqual([equipe(...salvas)]);
    expect(servico.pedidosDe('ComboCultoCalendario')[0].endereco).toContain(celebracoes);
  });
}

test('whoever looks for volunteers takes nobody off duty behind the filter', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  await entrar(LIDER);
  await abrir('/Home.Ministerios');
  servico.mudar('ListarEscalados', { corpo: equipe(ANA, BIA, CAIO) });
  servico.mudar('SalvarEscalados', { corpo: '' });
  await abrirCelebracao(page, VISITACAO, 'Planejar');
  // All three are on duty, so the switch for all starts out on and this tap takes everybody off.
  await page.getByRole('switch', { name: 'Escalar todas as pessoas' }).click();
  const filtro = page.getByRole('switch', { name: 'Mostrar todos com disponibilidade' });
  await filtro.click();
  const salvar = page.getByRole('button', { name: 'Salvar' });
  // An empty roster is refused while the filter is on, since Bia, who offered no day, is out of
  // sight. With the filter off the same empty roster is accepted below, as everybody it concerns
  // is visible.
  await salvar.click();
  await expect(page.getByText('A lista de escalados deve ter ao menos 1 pessoa!')).toBeVisible();
  // This is checked after the message has appeared; checked earlier it would pass simply because
  // nothing had happened yet.
  expect(servico.pedidosDe('SalvarEscalados')).toEqual([]);
  await filtro.click();
  await salvar.click();
  await expect(page.getByText('Escala realizada com sucesso!')).toBeVisible();
  expect(servico.pedidosDe('SalvarEscalados').map(({ corpo }) => corpo)).toEqual([equipe()]);
});

test('sends no roster that could not be read again, and takes back what may have been saved', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  await entrar(LIDER);
  await abrir('/Home.Ministerios');
  servico.mudar('ListarEscalados', { corpo: equipe() });
  servico.mudar('SalvarEscalados', { corpo: '' });
  await abrirCelebracao(page, VISITACAO, 'Planejar');
  const caio = page.getByRole('switch', { name: 'Escalar Caio' });
  await caio.click();
  const salvar = page.getByRole('button', { name: 'Salvar' });
  // Saving reads the roster again first. When that reading fails, no save may follow, because the
  // marks would be laid over an outdated roster.
  servico.mudar('ListarEscalados', { status: 500, corpo: 'Sistema ocupado.', vezes: 1 });
  await salvar.click();
  await expect(page.getByText('Sistema ocupado.')).toBeVisible();
  expect(servico.pedidosDe('SalvarEscalados')).toEqual([]);

  servico.mudar('ListarEscalados', { corpo: equipe(CAIO) }); // as the next request leaves it
  // The service receives this save but the page never sees the answer, so the screen can't tell
  // whether Caio is on duty now.
  await perderResposta(page, /SalvarEscalados/);
  await salvar.click();
  await fecharMensagem(page, 'Não sabemos se deu certo.');
  // Caio was unmarked at the first reading and marked at the latest one. The tap must count
  // against the latest: measured against the first, unmarking him would look like no change and he
  // would stay on duty.
  await caio.click();
  await salvar.click();
  await expect(page.getByText('Escala realizada com sucesso!')).toBeVisible();
  expect(servico.pedidosDe('SalvarEscalados').map(({ corpo }) => corpo)).toEqual([equipe(CAIO), equipe()]);
});

test('shows whom "Salvar" puts on duty, also when the answer for all people was lost', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  await entrar(LIDER);
  await abrir('/Home.Ministerios');
  servico.mudar('ListarEscalados', { corpo: equipe() });
  servico.mudar('SalvarEscalados', { corpo: '' });
  await abrirCelebracao(page, VISITACAO, 'Planejar');
  // Bia gets a mark of her own before the switch for all, so both kinds of change are pending when
  // the answer gets lost.
  await page.getByRole('switch', { name: 'Escalar Bia' }).click();
  const todas = page.getByRole('switch', { name: 'Escalar todas as pessoas' });
  await todas.click();
  servico.mudar('ListarEscalados', { corpo: equipe(ANA, BIA, CAIO) }); // as the next request leaves it
  await perderResposta(page, /SalvarEscalados/);
  const salvar = page.getByRole('button', { name: 'Salvar' });
  await salvar.click();
  await fecharMensagem(page, 'Não sabemos se deu certo.');
  // The roster now holds everybody, and the switch has to say so. If it fell back to off, the next
  // tap would put all three on again instead of taking them off.
  await expect(todas).toBeChecked();
  await expect(salvar).toBeEnabled();
  await todas.click();
  // The labels have to agree with the switch before the save, and the save below must then send
  // the same three unmarked people.
  await expect(page.locator('small', { hasText: /^ *Não Escalado/ })).toHaveCount(3);
  await salvar.click();
  await expect(page.getByText('Escala realizada com sucesso!')).toBeVisible();
  expect(servico.pedidosDe('SalvarEscalados').at(-1)?.corpo).toEqual(equipe());
});

test('the switch for all people stays as the leader left it when the roster is read once more', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  await entrar(LIDER);
  await abrir('/Home.Ministerios');
  // Keeps the deletion of a meeting on its way. The roster is opened while this write is still
  // unfinished, and letting it go later makes the open screen read again.
  const soltar = await segurar(page, /ExcluirMinisterioAgendamento/);
  await abrirDoMinisterio(page, 'Música', 'Agendar novo');
  await page.locator('ion-modal').getByRole('button', { name: 'Fechar' }).click();
  await page.locator('app-agendamento .linha').first().click();
  await responder(page, 'Sim');
  const escalados = (...nomes: string[]) =>
    servico.mudar('ListarEscalados', { corpo: nomes.map((nome) => ({ nome, presenca: true })) });
  escalados('Ana', 'Bia');
  await abrirCelebracao(page, 'Música', 'Planejar');
  // Ana and Bia are both marked, so this tap turns the switch for all off and clears them; the
  // next tap puts only Bia back.
  await page.getByRole('switch', { name: 'Escalar todas as pessoas' }).click();
  await page.getByRole('switch', { name: 'Escalar Bia' }).click();
  // Has to be set before the held write is let go, as that release starts the second reading. Caio
  // is new to the leader and keeps the mark from the service, while Ana stays off as the leader
  // left her.
  escalados('Ana', 'Bia', 'Caio');
  await soltar(); // the roster didn't wait longer for this write, so it is read again now
  await expect(page.getByRole('switch', { name: 'Escalar Caio' })).toBeChecked();
  await expect(page.getByRole('switch', { name: 'Escalar Ana' })).not.toBeChecked();
});

test('two duties at one celebration are confirmed side by side', async ({ page, servico, entrar, abrir }) => {
  const escala = { tipoAgenda: 3, data: '2030-03-03T00:00:00', descricao: null, situacaoEscala: '0' };
  const escalas = ['Som', 'Recepção'].map((titulo, codigo) => ({ ...escala, titulo, codCultoEquipe: codigo + 1 }));
  servico.mudar('ListarAgendaIgreja', { corpo: escalas });
  await entrar(MEMBRO);
  await abrir('/ministeriominhaEscala');
  const soltar = await segurar(page, /ConfirmarEscala/);
  await expect(page.getByText('Não Confirmado')).toHaveCount(2); // though the service writes this number as a text
  for (const { titulo } of escalas) {
    // The wait starts before the taps, so the request can't slip by unnoticed. Awaiting it at the
    // end of each round proves that the second confirmation leaves while the first is still held.
    const pedido = page.waitForRequest(/ConfirmarEscala/);
    await page.getByRole('button', { name: titulo }).click();
    await escolherAcao(page, 'Confirmar Escala');
    await expect(page.getByText('Deseja realmente confirmar a escala na data 03/03/2030?')).toBeVisible();
    await responder(page, 'Sim');
    await pedido;
  }
  await page.getByRole('button', { name: 'Som' }).click();
  await escolherAcao(page, 'Recusar Escala'); // both answers on their way could arrive in any order
  await expect(page.getByText('Espere: o envio anterior ainda não terminou.')).toBeVisible();
  await soltar();
});

test('a volunteer offers days, confirms one duty and declines another', async ({ page, servico, entrar, abrir }) => {
  await entrar(MEMBRO);
  await abrir('/Home.Ministerios');
  await abrirDoMinisterio(page, 'Recepção', 'Minhas Escalas');
  const escalas = page.locator('app-minha-escala app-item-agenda');
  await expect(escalas).toHaveCount(2);
  await escalas.filter({ hasText: 'Não Confirmado' }).locator('img').click(); // the whole card takes taps
  await escolherAcao(page, 'Confirmar Escala');
  await responder(page, 'Sim');
  await expect(escalas.filter({ hasText: 'Não Confirmado' })).toHaveCount(0);
  // The request itself succeeds here, but its body says no. The duty must stay open to a second
  // attempt, which reaches the usual answer because this one is used up.
  servico.mudar('RecusarEscala', { corpo: { sucesso: false, mensagem: 'Fale com o líder.' }, vezes: 1 });
  const recusar = async (celebracao: string) => {
    await escalas.filter({ hasText: celebracao }).getByRole('button').click();
    await escolherAcao(page, 'Recusar Escala');
    await responder(page, 'Sim');
  };
  for (const dito of ['Fale com o líder.', 'Recusado com sucesso.']) {
    await recusar('Celebração da família');
    await expect(page.getByText(dito)).toBeVisible();
  }
  await recusar('Celebração da noite'); // for which no day was offered
  await expect(escalas.filter({ hasText: 'Recusado' })).toHaveCount(2);
  // The first two addresses are the refused attempt and its repetition, with the same offer and
  // duty. The evening celebration has no offer behind it, so its offer code is sent as 0.
  expect(servico.pedidosDe('RecusarEscala').map(({ endereco }) => endereco)).toEqual([
    'RecusarEscala?codMinDisponibilidade=41&codCultoEquipe=32',
    'RecusarEscala?codMinDisponibilidade=41&codCultoEquipe=32',
    'RecusarEscala?codMinDisponibilidade=0&codCultoEquipe=31',
  ]);
  await abrirAba(page, 'Disponibilidades');
  await expect(page.getByRole('button', { name: 'Celebração da família' })).toContainText('Não Escalado');

  await page.getByRole('button', { name: 'Informar Disponibilidades' }).click();
  await page.locator('ion-modal').getByRole('button', { name: 'Celebração da noite' }).click();
  await titulo(page, 'Celebração da noite');
  const dias = page.locator('app-celebracao-selecionada').getByRole('switch');
  await dias.first().click();
  const trocar = async (celebracao: string) => {
    await page.getByRole('button', { name: 'Selecionar celebração' }).click();
    await page.locator('ion-modal').getByRole('button', { name: celebracao }).click();
    // Ionic animates the modal out; until it has left the document, the next steps could hit the
    // closing one.
    await page.locator('ion-modal').waitFor({ state: 'detached' });
  };
  // Choosing the same celebration again must neither ask nor clear the days. The warning after the
  // next change depends on that, since it appears for the day marked earlier.
  await trocar('Celebração da noite');
  await trocar('Noite dos jovens');
  await expect(page.getByText('Se trocar, você perde os dias que marcou em Celebração da noite.')).toBeVisible();
  await responder(page, 'Não trocar');
  await expect(dias.first()).toBeChecked();
  await trocar('Noite dos jovens');
  await responder(page, 'Trocar');
  await titulo(page, 'Noite dos jovens');
  await expect(dias.first()).not.toBeChecked(); // the switches now stand for the days of another worship service
  // Days 0, 1 and 2 go on and day 0 goes off again, which leaves two days to be saved and listed.
  for (const dia of [0, 1, 2, 0]) {
    await dias.nth(dia).click(); // the first one is taken back
  }
  await page.getByRole('button', { name: 'Confirmar Disponibilidade' }).click();
  await expect(page.getByText('Confirmado com sucesso!')).toBeVisible();
  await page.locator('ion-segment-button', { hasText: 'Disponibilidades' }).click();
  await expect(page.getByRole('button', { name: 'Noite dos jovens' })).toHaveCount(2);
  const [{ corpo }] = servico.pedidosDe('SalvarDisponibilidade') as { corpo: { cultoDescricao: string }[] }[];
  expect(corpo).toHaveLength(2);
  expect(corpo[0]).toMatchObject({ cultoDescricao: 'Noite dos jovens', disponivel: true });

  const { ofertas, plantoes } = servico.dados.escalas;
  // The last two offers are the ones just saved. The first stays free; the second gets a duty
  // straight in the data of the service, so the open page still shows it as free.
  const [livre, { codigo, codCelebracao, codPessoa }] = ofertas.slice(-2);
  plantoes.push({ ...plantoes[0], codCultoEquipe: 90, codCelebracao, codPessoa, situacaoEscala: 0 });
  const oferecidas = page.getByRole('button', { name: 'Noite dos jovens' });
  const desistir = async (dia: number, acao: string) => {
    await oferecidas.nth(dia).click();
    await escolherAcao(page, acao);
    await responder(page, 'Sim');
  };
  await desistir(1, 'Cancelar Disponibilidade');
  // The page learns of the duty only when the volunteer tries to cancel. It must then send no
  // cancellation and correct the row, so that the duty can be declined instead.
  await expect(page.getByText('Você já está na escala deste dia.')).toBeVisible();
  await expect(oferecidas.last()).not.toContainText('Não Escalado');
  expect(servico.pedidosDe('CancelarDisponibilidade')).toEqual([]);
  // Cancelling the free offer removes its row, so index 0 means the offer with the duty from here
  // on.
  await desistir(0, 'Cancelar Disponibilidade');
  await expect(oferecidas).toHaveCount(1);
  expect(ofertas).not.toContain(livre);
  await desistir(0, 'Recusar Escala');
  await expect(oferecidas).toContainText('Não Escalado');
  expect(servico.pedidosDe('RecusarEscala').at(-1)?.endereco).toBe(
    `RecusarEscala?codMinDisponibilidade=${codigo}&codCultoEquipe=90`,
  );
});

test('the leader is not told that there are no celebrations when there are some on other days', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  const culto = { codigo: 1, dataCelebracao: '2026-03-01T00:00:00', horaInicial: '19:30', cultoDescricao: 'Domingo' };
  servico.mudar('ComboCultoCalendario', { corpo: [culto] });
  await entrar(LIDER);
  await abrir('/Home.Ministerios');
  await abrirDoMinisterio(page, VISITACAO, 'Planejar');
  await expect(page.getByText('Não há celebrações neste dia.')).toBeVisible();
  // The message speaks for the chosen day alone; this tab lists the celebration whatever its day.
  await abrirAba(page, 'Todos');
  await expect(page.getByRole('button', { name: 'Domingo' })).toBeVisible();
});

test('a page that the browser opens once more is still about its own ministry', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  await entrar(MEMBRO);
  await abrir('/Home.Ministerios');
  await abrirDoMinisterio(page, 'Recepção', 'Minhas Escalas');
  await titulo(page, 'MINHA ESCALA');
  await page.goBack();
  // Opening the sheet of another ministry and closing it again could leave that ministry as the
  // current one. Going forward must still bring back Recepção, both in the title and in the
  // request.
  await abrirDoMinisterio(page, 'Música e Adoração', 'Fechar');
  await page.goForward();
  await titulo(page, 'Recepção');
  await page.getByRole('button', { name: 'Informar Disponibilidades' }).click();
  await page.locator('ion-modal').getByRole('button', { name: 'Celebração da noite' }).click();
  await titulo(page, 'Celebração da noite');
  // The `&` closes the number, so a longer code that starts with 22 doesn't match.
  expect(servico.pedidosDe('ComboCultoCalendario').at(-1)?.endereco).toContain('CodMinisterio=22&');
});

test('asks for the ministry before a day is offered', async ({ page, entrar, abrir }) => {
  await entrar(MEMBRO);
  // Opened directly by its address, the page has no ministry chosen, and offering a day leads to
  // the list of ministries instead.
  await abrir('/ministeriominhaEscala');
  await page.getByRole('button', { name: 'Informar Disponibilidades' }).click();
  await expect(page.getByText('Escolha primeiro o ministério')).toBeVisible();
  await titulo(page, 'Ministérios');
});

test('a member sees when the ministry meets, also where the service does not name the day', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  await entrar(MEMBRO);
  await abrir('/Home.Ministerios');
  const encontro = { data: '2026-03-01T00:00:00', hora: '19:30' };
  // Two meetings on the same day, one without a day name. The first row must start right at the
  // date, with no trace of `null`; the second shortens "domingo" to "dom".
  servico.mudar('ListarMinisterioCalendario', {
    corpo: [
      { ...encontro, descData: null, descricao: 'Ensaio' },
      { ...encontro, descData: 'domingo', descricao: 'Oração' },
    ],
  });
  await abrirDoMinisterio(page, 'Recepção', 'Calendário');
  await expect(page.locator('app-calendario .linha')).toHaveText([
    /^ *01\/03 *19:30 *Ensaio/,
    /^ *dom *01\/03 *19:30 *Oração/,
  ]);
  expect(servico.pedidosDe('ListarMinisterioCalendario')[0].endereco).toContain('CodigoMinisterio=22');
});
