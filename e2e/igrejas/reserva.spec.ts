/*
 * These tests reserve places at a celebration for a household and check both what the screen shows
 * and what is sent to the service. They start either from the list of celebrations or directly on
 * the reservation page, with a celebration handed over under 'CULTO'. Most of them turn on timing:
 * answers are held back, lost or made to fail once, so that the state in between can be seen. The
 * order therefore matters, and an answer is held or replaced before the tap that asks for it. The
 * last ones fix the clock to check how the list is narrowed by day.
 */
import {
  abrirAba,
  bloquearAte,
  campo,
  expect,
  fecharMensagem,
  listaFalhou,
  MEMBRO,
  type Page,
  perderResposta,
  responder,
  segurar,
  test,
  toast,
} from '../base.ts';

const LISTA = '/Home.ConfirmacaoPresencaCulto';
const RESERVA = '/igrejascultoSelecionado';
/**
 * The spouse is 108 and the daughter 801; the rest, 802 and 803, are the other children, who stay
 * at home in these tests but are still sent.
 */
const [CONJUGE, FILHA, ...OUTROS_FILHOS] = [108, 801, 802, 803];

/**
 * The day is taken from the code, so the two cannot disagree: '12#2026-03-05' gives
 * '2026-03-05T00:00:00'. A code without "#" would yield no valid date.
 */
const culto = (codigo: string, cultoDescricao: string) => {
  const dataCelebracao = `${codigo.split('#')[1]}T00:00:00`;
  return { codigo, cultoDescricao, dataCelebracao, horaInicial: '19:30', nomeIgreja: 'Sede' };
};
/**
 * Two days in a row, so tests that set the clock to 5 March have one celebration today and one
 * tomorrow.
 */
const CULTOS = [culto('12#2026-03-05', 'Culto de hoje'), culto('13#2026-03-06', 'Culto de amanhã')];

const presenca = (page: Page, nome: string) => page.getByRole('switch', { name: `Presença de ${nome}` });
/**
 * The exact name keeps out buttons that merely contain the word, such as "Reservar Vagas".
 */
const reservar = (page: Page) => page.getByRole('button', { name: 'Reservar', exact: true });
/**
 * Waits until the modal has left the page, so that the next tap falls on what was behind it.
 */
const fechar = async (page: Page) => {
  await page.getByRole('button', { name: 'Fechar' }).click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
};

test.beforeEach(({ entrar }) => entrar());

test('reserves for the household, and finds it so the next time', async ({ page, servico, abrir }) => {
  await abrir(LISTA);
  await fechar(page);
  await abrirAba(page, 'Todos');
  const celebracao = page.getByRole('button', { name: 'Celebração da noite' }).first();
  await celebracao.click();
  await expect(page.getByText('184 Disponíveis')).toBeVisible();
  await expect(page.getByText('300 Vagas')).toBeVisible();
  for (const nome of ['Marina', 'Diego', 'Helena']) {
    await presenca(page, nome).click();
  }
  // `antes` is the number the button shows now, so finding it also checks what was kept. The
  // search stays in Helena's row because others may show the same number.
  const levar = async (antes: string, acompanhantes: string) => {
    await page.locator('.linha', { hasText: 'Helena' }).getByRole('button', { name: antes }).click();
    await campo(page, 'Quantos acompanhantes Helena Duarte Santos irá levar?').fill(acompanhantes);
    await page.getByRole('button', { name: 'Salvar' }).click();
  };
  await levar('0 Acompanhantes', '2');
  // Two quick taps must write once; the comparison of all writes below would fail on a third
  // entry.
  await reservar(page).dblclick();
  await expect(page.getByText('Reserva efetuada com sucesso!')).toBeVisible();
  // Three people and Helena's two companions take five places: 184 − 5 = 179.
  await expect(page.getByText('179 Disponíveis')).toBeVisible();

  await page.goBack();
  await celebracao.click();
  await levar('2 Acompanhantes', '1');
  await presenca(page, 'Diego').click();
  await reservar(page).click();
  // Without Diego and with one companion, three places remain taken: 184 − 3 = 181. The earlier
  // five are replaced, not added to.
  await expect(page.getByText('181 Disponíveis')).toBeVisible();
  const gravadas = servico.pedidosDe('SalvarConfirmacaoCulto');
  // Each write carries the whole household, also those who do not go, with presenca false. The
  // first pass (true) expects Diego and two companions for Helena, the second (false) neither
  // Diego nor the second companion.
  expect(gravadas.map(({ corpo }) => corpo)).toEqual(
    [true, false].map((conjugeVai) => [
      { codPessoa: MEMBRO.codigo, presenca: true, qtdeVisitantes: 0 },
      { codPessoa: CONJUGE, presenca: conjugeVai, qtdeVisitantes: 0 },
      { codPessoa: FILHA, presenca: true, qtdeVisitantes: conjugeVai ? 2 : 1 },
      ...OUTROS_FILHOS.map((codPessoa) => ({ codPessoa, presenca: false, qtdeVisitantes: 0 })),
    ]),
  );
  expect(gravadas[0].endereco).toMatch(/\?informacoesCulto=12%23\d{4}-\d{2}-\d{2}$/);
});

test('asks who will go when nobody was chosen, but withdraws whom the person takes out', async ({
  page,
  servico,
  abrir,
}) => {
  await abrir(LISTA);
  await fechar(page);
  await abrirAba(page, 'Todos');
  await page.getByRole('button', { name: 'Celebração da noite' }).first().click();
  await reservar(page).click();
  await expect(page.getByText('Indique quem irá na celebração.')).toBeVisible();
  // With nobody chosen and nobody to withdraw, the page asks and writes nothing.
  expect(servico.pedidosDe('SalvarConfirmacaoCulto')).toEqual([]);

  await presenca(page, 'Marina').click();
  // The reservation is written but its answer is lost, so the page cannot tell whether Marina has
  // a place.
  await perderResposta(page, /SalvarConfirmacaoCulto/);
  await reservar(page).click();
  await fecharMensagem(page, 'Não sabemos se a reserva foi salva.');
  // Each round taps Marina once and saves: out, in, out, hence 184, 183, 184. In the first round
  // nobody is chosen, as at the start of the test, yet the page must send the withdrawal instead
  // of asking who will go.
  for (const [disponiveis, vai, aviso] of [
    ['184', false, 'Reserva cancelada.'], // nobody knows yet that her place was reserved
    ['183', true, 'Reserva efetuada com sucesso!'],
    ['184', false, 'Reserva cancelada.'],
  ] as const) {
    await presenca(page, 'Marina').click();
    await expect(presenca(page, 'Marina')).toBeChecked({ checked: vai });
    await reservar(page).click();
    await expect(page.getByText(aviso).first()).toBeVisible();
    await expect(reservar(page)).toBeEnabled(); // the household was read again, and the switches take taps
    await expect(page.getByText(`${disponiveis} Disponíveis`)).toBeVisible();
  }
});

test('reserves at the celebration that was chosen last, also on a page that is still open', async ({
  page,
  servico,
  entregar,
}) => {
  servico.mudar('ComboCultoCalendarioHojeAmanha', { corpo: CULTOS });
  // More places are taken than exist: 10 − 12 shows as −2, and the reservation is still allowed.
  servico.mudar('ObterQtdeConfirmacoesCulto', { corpo: { quantidadeMaximaDePessoa: 10, quantidadeAtual: 12 } });
  servico.mudar('ObterConfirmacoesCulto', { corpo: [{ codPessoa: MEMBRO.codigo, qtdeVisitantes: null }] });
  servico.mudar('SalvarConfirmacaoCulto', { corpo: '' });
  // Opens the page on celebration 11, which must not be the one that is reserved in the end.
  await entregar(RESERVA, culto('11#2026-03-01', 'Culto da agenda'), 'CULTO');
  await expect(page.getByText('-2 Disponíveis')).toBeVisible();

  await page.getByRole('button', { name: 'Abrir o menu' }).click();
  await page.locator('ion-menu').getByText('Reserva de vagas').click();
  await fechar(page);
  await abrirAba(page, 'Todos');
  // Holding the answer keeps the page between two celebrations: the former one must be gone and
  // the button off until the new numbers arrive.
  const soltar = await segurar(page, /ObterQtdeConfirmacoesCulto/);
  await page.getByRole('button', { name: 'Culto de amanhã' }).click();
  await expect(page.getByText('Culto da agenda')).toBeHidden();
  await expect(reservar(page)).toBeDisabled();
  await soltar();
  await reservar(page).click();
  await expect(page.getByText('Reserva efetuada')).toBeVisible();
  // The write goes to 13, the one tapped last, not to 11, with which the page was first opened.
  expect(servico.pedidosDe('SalvarConfirmacaoCulto')[0].endereco).toContain('13%232026-03-06');
});

test('a celebration that is opened again shows the reservation that was still being written', async ({
  page,
  abrir,
}) => {
  await abrir(LISTA);
  await fechar(page);
  await abrirAba(page, 'Todos');
  const celebracao = page.getByRole('button', { name: 'Celebração da noite' }).first();
  await celebracao.click();
  await presenca(page, 'Marina').click();
  // The write is held before the tap, so the person can leave while it is still under way.
  const gravar = await segurar(page, /SalvarConfirmacaoCulto/);
  await reservar(page).click();
  await expect(page.getByText('Reservando vagas!')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(new RegExp(`${LISTA}$`));
  // The notice stays on view on the list too, as the write goes on without its page.
  await expect(page.getByText('Reservando vagas!')).toBeVisible();
  await gravar();
  await celebracao.click();
  // Opened after the write was let go, the page must show Marina's place and not the household as
  // it was before.
  await expect(presenca(page, 'Marina')).toBeChecked();
});

test('keeps the places that the husband reserves meanwhile, companions too', async ({ page, servico, abrir }) => {
  // Answers just the first read; later reads fall back to the places kept in `servico.dados`. The
  // page thus starts out knowing of Marina alone.
  servico.mudar('ObterConfirmacoesCulto', { corpo: [{ codPessoa: MEMBRO.codigo, qtdeVisitantes: 0 }], vezes: 1 });
  await abrir(LISTA);
  await fechar(page);
  await abrirAba(page, 'Todos');
  await page.getByRole('button', { name: 'Celebração da noite' }).first().click();
  await presenca(page, 'Marina').click(); // she gives up her own place, the only one on view
  const { confirmacoes } = servico.dados;
  // The part after "=" is the encoded key of the celebration. Decoded, "12%23…" becomes "12#…",
  // the key under which the places are kept.
  const [, chave] = servico.pedidosDe('ObterConfirmacoesCulto')[0].endereco.split('=');
  const doMarido = { codPessoa: CONJUGE, presenca: true, qtdeVisitantes: 2 };
  const culto = decodeURIComponent(chave);
  // Adds the husband's place behind the page's back, keeping those already there; a celebration
  // without any starts from an empty list.
  confirmacoes.set(culto, [...(confirmacoes.get(culto) ?? []), doMarido]);
  // Saving first reads the places again, and this makes that read fail once. Nothing may be
  // written then, since the page would not know whose places it overwrites.
  servico.mudar('ObterConfirmacoesCulto', { status: 500, corpo: 'Sistema ocupado.', vezes: 1 });
  await reservar(page).click();
  await expect(page.getByText('Sistema ocupado.')).toBeVisible();
  expect(servico.pedidosDe('SalvarConfirmacaoCulto')).toEqual([]);

  await reservar(page).click();
  // The second try reads the husband's place and keeps it. A place remains, so the message speaks
  // of a reservation although Marina gave hers up.
  await expect(page.getByText('Reserva efetuada com sucesso!')).toBeVisible();
  await expect(presenca(page, 'Diego')).toBeChecked();
  await expect(page.getByRole('button', { name: '2 Acompanhantes' })).toBeVisible();
});

test('an answer that comes late undoes no choice', async ({ page, servico, entregar }) => {
  servico.mudar('ObterQtdeConfirmacoesCulto', { corpo: { quantidadeMaximaDePessoa: 10, quantidadeAtual: 0 } });
  servico.mudar('ObterConfirmacoesCulto', { corpo: [{ codPessoa: MEMBRO.codigo, qtdeVisitantes: 0 }] });
  servico.mudar('SalvarConfirmacaoCulto', { corpo: '' });
  await entregar(RESERVA, CULTOS[0], 'CULTO');
  await expect(reservar(page)).toBeEnabled();
  // Set after the page has loaded, so it holds the read that follows the save and not the first
  // one.
  const ler = await segurar(page, /ObterQtdeConfirmacoesCulto/);
  await reservar(page).click();
  await expect(page.getByText('Reserva efetuada')).toBeVisible();
  // While that read is pending the switch takes no tap. If it did, the late answer would undo the
  // choice just made.
  await presenca(page, 'Helena').click();
  await expect(presenca(page, 'Helena')).not.toBeChecked();
  await expect(page.getByRole('button', { name: '0 Acompanhantes' }).first()).toBeDisabled();
  await ler();
  await expect(reservar(page)).toBeEnabled();
});

test('a menu opens the list as it is now, "back" as it was left', async ({ page, servico, abrir }) => {
  await abrir(LISTA);
  await fechar(page);
  await abrirAba(page, 'Todos');
  // Looked up again at each use, so it still works after the page was left and reopened.
  const celebracao = page.getByRole('button', { name: 'Celebração da noite' }).first();
  await celebracao.click();
  await reservar(page).waitFor();
  await page.goBack();
  await expect(celebracao).toBeVisible();
  // One read in all: the way back showed the list as it was, tab included.
  expect(servico.pedidosDe('ComboCultoCalendarioHojeAmanha').map(({ endereco }) => endereco)).toEqual([
    'ComboCultoCalendarioHojeAmanha?escala=false&reserva=true',
  ]);

  await celebracao.click();
  await reservar(page).waitFor();
  servico.mudar('ComboCultoCalendarioHojeAmanha', { corpo: CULTOS });
  await page.getByRole('button', { name: 'Abrir o menu' }).click();
  await page.locator('ion-menu').getByText('Reserva de vagas').click();
  await fechar(page);
  await expect(page.getByRole('tab', { name: 'Hoje' })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText('Não há celebrações neste dia.')).toBeVisible();
  await abrirAba(page, 'Todos');
  await expect(page.getByRole('button', { name: 'Culto de amanhã' })).toBeVisible();
});

test('says why a reservation was refused, or that its answer was lost, and keeps the choices', async ({
  page,
  servico,
  entregar,
}) => {
  // A single failure, so that "Tentar novamente" can succeed. Until the places are known, nothing
  // can be reserved.
  servico.mudar('ObterQtdeConfirmacoesCulto', { status: 500, corpo: '', vezes: 1 });
  await entregar(RESERVA, CULTOS[0], 'CULTO');
  await expect(listaFalhou(page)).toBeVisible();
  await expect(reservar(page)).toBeDisabled();

  // No place is left (10 of 10), yet the page sends the reservation; the refusal comes from the
  // service.
  servico.mudar('ObterQtdeConfirmacoesCulto', { corpo: { quantidadeMaximaDePessoa: 10, quantidadeAtual: 10 } });
  servico.mudar('ObterConfirmacoesCulto', { corpo: [{ codPessoa: CONJUGE, qtdeVisitantes: 3 }] });
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await presenca(page, 'Marina').click();
  // Diego already had a place, so this tap takes him out.
  await presenca(page, 'Diego').click();
  // A refusal comes in two shapes: a normal answer with sucesso false, or status 400. Both must
  // show the service's own reason.
  for (const recusa of [
    { corpo: { sucesso: false, mensagem: 'Reservas encerradas.' } },
    { status: 400, corpo: { mensagem: 'Não há vagas.' } },
  ]) {
    servico.mudar('SalvarConfirmacaoCulto', recusa);
    await reservar(page).click();
    const aviso = toast(page, recusa.corpo.mensagem);
    await expect(aviso).toContainText('Reserva não efetuada');
  }
  await expect(presenca(page, 'Marina')).toBeChecked();
  await presenca(page, 'Diego').click();
  // Diego is back in with 0 companions: his former 3 were dropped when he was taken out. With
  // Marina's, that makes two such buttons.
  await expect(page.getByRole('button', { name: '0 Acompanhantes' })).toHaveCount(2);

  await perderResposta(page, /SalvarConfirmacaoCulto/);
  // Counted before the save, because after a lost answer the page must not read again by itself
  // and must leave the choices as they are.
  const lidas = servico.pedidosDe('ObterQtdeConfirmacoesCulto').length;
  await reservar(page).click();
  await expect(page.getByText('Não sabemos se a reserva foi salva.')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(presenca(page, 'Marina')).toBeChecked();
  expect(servico.pedidosDe('ObterQtdeConfirmacoesCulto')).toHaveLength(lidas);
});

test('takes a number of companions, or none at all', async ({ page, servico, entregar }) => {
  servico.mudar('ObterQtdeConfirmacoesCulto', { corpo: { quantidadeMaximaDePessoa: 10, quantidadeAtual: 0 } });
  // Both the person's code and the number come as texts, so the row is found only if '…' and the
  // number count as the same person.
  const comoTextos = { codPessoa: String(MEMBRO.codigo), qtdeVisitantes: '3' }; // the service may write numbers so
  servico.mudar('ObterConfirmacoesCulto', { corpo: [comoTextos] });
  await entregar(RESERVA, CULTOS[0], 'CULTO');
  await page.getByRole('button', { name: '3 Acompanhantes' }).click();
  const quantos = campo(page, `Quantos acompanhantes ${MEMBRO.nome} irá levar?`);
  await expect(quantos).toHaveValue('3');
  // Neither an empty field nor a negative number is saved. The form stays open after each refusal,
  // which is why the same field can be filled again.
  for (const [digitado, aviso] of [
    ['', 'Quantidade de acompanhantes é obrigatório.'],
    ['-1', 'Informe a quantidade em um número inteiro.'],
  ]) {
    await quantos.fill(digitado);
    await page.getByRole('button', { name: 'Salvar' }).click();
    await expect(page.getByText(aviso)).toBeVisible();
  }
  await page.mouse.click(195, 350); // a tap beside the sheet closes it
  // The form was changed, so closing it asks first, and the answer "Fechar" discards the change.
  await responder(page, 'Fechar');
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  await page.getByRole('button', { name: '3 Acompanhantes' }).click();
  await quantos.fill('5');
  await fechar(page);
  // Still 3: the 5 typed before closing was not kept.
  await page.getByRole('button', { name: '3 Acompanhantes' }).click();
  await quantos.tap();
  await page.keyboard.type('0'); // in place of the former number
  await page.getByRole('button', { name: 'Salvar' }).click();
  // The "^" matters: a plain '0 Acompanhantes' would also match "30 Acompanhantes", which is what
  // appending the 0 would give.
  await expect(page.getByRole('button', { name: /^0 Acompanhantes/ })).toBeVisible();
});

test('narrows the celebrations to one day', async ({ page, servico, abrir }) => {
  // A late hour on purpose: three hours behind UTC, 22:30 is already 6 March in UTC, so a day
  // taken from UTC would show the wrong celebration.
  await page.clock.setFixedTime('2026-03-05T22:30:00');
  servico.mudar('ComboCultoCalendarioHojeAmanha', { corpo: CULTOS });
  await abrir(LISTA);
  await fechar(page);
  const vistos = page.locator('app-celebracao .linha-titulo');
  // The list of texts must match completely, so tomorrow's celebration may not appear as well.
  await expect(vistos).toHaveText(['Culto de hoje']);
  await abrirAba(page, 'Amanhã');
  await expect(vistos).toHaveText(['Culto de amanhã']);

  await abrirAba(page, 'Outro');
  // Filtering without a date means no limit: both celebrations show, and no heading names a day.
  await page.getByRole('button', { name: 'Filtrar' }).click();
  await fechar(page);
  await expect(vistos).toHaveCount(2);
  await expect(page.getByText('Celebrações em:')).toBeHidden();

  await abrirAba(page, 'Hoje');
  await abrirAba(page, 'Outro');
  await page.getByRole('button', { name: 'Selecione a data' }).click();
  // Confirming without choosing takes the day the picker opens on, here the fixed 5 March.
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await page.getByRole('button', { name: 'Filtrar' }).click();
  await expect(page.getByText('Celebrações em: 05/03/2026')).toBeVisible();
  await abrirAba(page, 'Outro'); // for another day
  // Closing without filtering keeps the former day in force.
  await fechar(page);
  await expect(vistos).toHaveText(['Culto de hoje']);
  await page.getByRole('button', { name: 'Limpar' }).click();
  await expect(page.getByText('Celebrações em:')).toBeHidden();
  // Clearing leads back to "Hoje", with one celebration, not to the unlimited list of two.
  await expect(vistos).toHaveText(['Culto de hoje']);
});

test('the text on reservations does not open over another screen', async ({ page, abrir }) => {
  // The list's answer is held so that the person can leave before it comes; the text would open
  // after it.
  const soltar = await segurar(page, /ComboCultoCalendarioHojeAmanha/);
  await abrir(LISTA);
  await page.getByRole('button', { name: 'Abrir o menu' }).click();
  await page.locator('ion-menu').getByText('Destaques').click();
  await expect(page).toHaveURL(/home$/);
  await soltar();
  // An absence cannot be awaited, and the count of 0 would pass at once. The pause gives a late
  // modal time to show itself.
  await page.waitForTimeout(600);
  await expect(page.locator('ion-modal')).toHaveCount(0);
});

test('"Hoje" and "Amanhã" move on when a phone wakes up on another day', async ({ page, servico, abrir }) => {
  await page.clock.setFixedTime('2026-03-04T22:30:00');
  servico.mudar('ComboCultoCalendarioHojeAmanha', { corpo: [] });
  await abrir(LISTA);
  // Waits for the empty answer before replacing it; otherwise the first read might already bring
  // the celebrations.
  await page.getByText('Não existem celebrações disponíveis').waitFor();
  servico.mudar('ComboCultoCalendarioHojeAmanha', { corpo: CULTOS });
  await bloquearAte(page, '2026-03-05T22:30:00');
  // The text on reservations is still open from the start, and covers the list until it is closed.
  await fechar(page);
  await expect(page.getByRole('button', { name: 'Culto de hoje' })).toBeVisible();
  // The added celebration also falls on 6 March. Seeing it proves that the list was read again on
  // waking, and not merely filtered for the new day.
  servico.mudar('ComboCultoCalendarioHojeAmanha', { corpo: [...CULTOS, culto('14#2026-03-06', 'Culto novo')] });
  await bloquearAte(page, '2026-03-06T08:00:00');
  await expect(page.getByRole('button', { name: 'Culto novo' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Culto de amanhã' })).toBeVisible();
  // Checked last, once the new list is on view, since its absence would mean nothing before that.
  await expect(page.getByRole('button', { name: 'Culto de hoje' })).toHaveCount(0);
});
