import {
  abrirAba,
  abrirPerfil,
  botao,
  campo,
  escolher,
  escolherAcao,
  expect,
  fecharMensagem,
  MEMBRO,
  perderResposta,
  responder,
  segurar,
  test,
} from '../base.ts';

test.beforeEach(({ entrar }) => entrar());

test('pledges an amount that is refused first, sees its instalments, and ends the participation', async ({
  page,
  servico,
  abrir,
}) => {
  await abrir('/campanhas');
  await botao(page, 'Ações de Construção').click();
  await escolherAcao(page, 'Detalhes');
  await botao(page, 'Quero Participar!').click();
  await campo(page, 'Dia Pagamento').tap();
  await page.keyboard.type('5'); // in place of what is proposed
  await campo(page, 'Valor da Contribuição').pressSequentially('19,9');
  await campo(page, 'Quantidade de meses').fill('<img src=x onerror=alert(1)>');
  await botao(page, 'Participar').click();
  await responder(page, 'Cancelar');
  await botao(page, 'Participar').click();
  await expect(page.locator('ion-alert')).toContainText('mensalmente por <img src=x onerror=alert(1)> meses');
  await responder(page, 'Confirmar');
  await expect(page.getByText('Confira a quantidade de meses')).toBeVisible();
  await campo(page, 'Quantidade de meses').fill('3');
  await botao(page, 'Participar').click();
  await expect(page.locator('ion-alert')).toContainText('Total: R$ 59.7');
  await responder(page, 'Confirmar');
  await expect(page.getByText('Obrigado, sua contribuição')).toBeVisible();
  expect(servico.pedidosDe('ParticiparCampanha').map(({ corpo }) => corpo)).toEqual([
    { valor: 19.9, repeticoes: '<img src=x onerror=alert(1)>', diaVcto: '5', codCampanha: 1 },
    { valor: 19.9, repeticoes: '3', diaVcto: '5', codCampanha: 1 },
  ]);

  await botao(page, 'Finalizar').click();
  await expect(botao(page, 'Minhas contribuições!')).toBeVisible();
  const titulo = page.getByRole('heading', { name: 'Construção' }).filter({ visible: true });
  await page.waitForTimeout(300); // the picture is drawn again when the record arrives
  expect((await titulo.boundingBox())?.y).toBeLessThan(330);
  await botao(page, 'Minhas contribuições!').click();
  const parcelas = botao(page, 'Ações de parcela');
  await expect(parcelas).toHaveCount(3);
  servico.mudar('GerarBoletoItemCampanha', { corpo: null, vezes: 1 });
  await parcelas.first().click();
  await escolherAcao(page, 'Gerar boleto');
  await expect(page.getByText('Não foi possível gerar o boleto.')).toBeVisible();
  await parcelas.first().click();
  await page.locator('ion-action-sheet').getByText('Gerar boleto').click();
  await expect(page.locator('ion-action-sheet').getByText('Abrir Boleto (download)')).toBeVisible();
  await escolherAcao(page, 'Fechar');

  await perderResposta(page, /GerarBoletoItemCampanha/);
  const relidas = page.waitForResponse(/ObterPagamentosCampanha/);
  await parcelas.nth(1).click();
  await escolherAcao(page, 'Gerar boleto');
  await relidas;
  await page.locator('ion-alert').getByRole('button').click();
  await parcelas.nth(1).click();
  await expect(page.locator('ion-action-sheet').getByText('Abrir Boleto (download)')).toBeVisible();
  await escolherAcao(page, 'Fechar');

  servico.mudar('GerarBoletoItemCampanha', { demora: 800 });
  await parcelas.last().click();
  await escolherAcao(page, 'Gerar boleto');
  const boleto = page.waitForResponse(/GerarBoletoItemCampanha/);
  await page.goBack();
  await boleto; // a sheet for it must not cover the page that is on view by now
  await botao(page, 'Encerrar Participação!').evaluate((encerrar: HTMLElement) => {
    encerrar.click();
    encerrar.click(); // before the question has opened
  });
  await page.locator('ion-modal').getByRole('button', { name: 'Encerrar' }).click();
  await expect(page.getByText('Sua participação na campanha foi cancelada.')).toBeVisible();
  await expect(page.locator('article', { hasText: 'Construção' })).not.toContainText('Participando');
});

test('the details stay for whoever comes back to them, until the new ones are there', async ({
  page,
  servico,
  abrir,
}) => {
  await abrir('/campanhas');
  await botao(page, 'Ações de Construção').click();
  await escolherAcao(page, 'Detalhes');
  await botao(page, 'Quero Participar!').click();
  await expect(campo(page, 'Valor da Contribuição')).toBeVisible();
  servico.mudar('ObterDetalhesCampanha', { corpo: { codigo: 1, meta: 300, percentualArrecadado: 66.66666666666667 } });
  const soltar = await segurar(page, /ObterDetalhesCampanha/);
  const pergunta = page.waitForRequest(/ObterDetalhesCampanha/);
  await page.goBack();
  await pergunta;
  await expect(page.locator('campanhas-detalhes').getByRole('heading', { name: 'Construção' })).toBeVisible();
  await expect(page.getByText('Carregando informações...')).toHaveCount(0);
  await soltar();
  await expect(page.getByRole('img', { name: '66.7%' })).toBeVisible(); // more decimals would run out of the ring
});

test('a participation that has ended shows so, also when the answer was lost, and a new one can begin', async ({
  page,
  abrir,
}) => {
  await abrir('/campanhas');
  const folha = page.locator('ion-action-sheet');
  const agasalho = page.locator('article', { hasText: 'agasalho' });
  await expect(agasalho).toContainText('Objetivo: R$ 12.000,00');
  await expect(agasalho).toContainText('Participando');
  await agasalho.click({ position: { x: 60, y: 60 } }); // on its picture
  await expect(folha).toContainText('Campanha do agasalho');
  await escolherAcao(page, 'Encerrar Participação');
  await expect(page.locator('ion-modal .linha')).toHaveText([/com 2 Pag.*R\$\s90,00/, /pendentes: 3.*R\$\s135,00/]);
  await perderResposta(page, /EncerrarParticipacaoCampanha/);
  await page.locator('ion-modal').getByRole('button', { name: 'Encerrar' }).click();
  await page.locator('ion-alert').getByRole('button').click();
  await expect(agasalho).toContainText('Participou');

  await botao(page, 'Ações de Campanha do agasalho').click();
  await expect(folha.getByText('Encerrar Participação')).toHaveCount(0);
  await escolherAcao(page, 'Detalhes');
  await expect(page.locator('campanhas-detalhes .linha')).toHaveText([
    /Meta\s*R\$\s12\.000,00\s*Arrecadado\s*R\$\s15\.600,00/,
    /Sua contribuição até o momento foi de:\s*R\$\s90,00/,
    'Cobertores para quem dorme na rua.',
  ]);
  await page.goBack();
  await botao(page, 'Ações de Campanha do agasalho').click();
  await escolherAcao(page, 'Participar');
  await campo(page, 'Valor da Contribuição').fill('50');
  await botao(page, 'Participar').click();
  await responder(page, 'Confirmar');
  await expect(page.getByText('Obrigado, sua contribuição')).toBeVisible();
});

test('a pledge is not made twice unknowingly: after a lost answer, or by whoever goes back', async ({
  page,
  servico,
  abrir,
}) => {
  await abrir('/campanhas');
  await botao(page, 'Ações de Construção').click();
  await escolherAcao(page, 'Detalhes');
  await botao(page, 'Quero Participar!').click();
  await campo(page, 'Valor da Contribuição').fill('50');
  servico.mudar('ParticiparCampanha', { queda: true });
  await botao(page, 'Participar').click();
  await responder(page, 'Confirmar');
  await fecharMensagem(page, 'Não sabemos se a participação foi registrada');
  servico.mudar('ParticiparCampanha', {});
  await perderResposta(page, /ParticiparCampanha/);
  await botao(page, 'Participar').click();
  await responder(page, 'Confirmar');
  await fecharMensagem(page, 'Não sabemos se a participação foi registrada');
  await botao(page, 'Participar').click();
  await responder(page, 'Confirmar');
  await expect(page.getByText('Você já participa desta campanha.')).toBeVisible();
  await page.goBack();
  await botao(page, 'Minhas contribuições!').click();
  await expect(botao(page, 'Ações de parcela')).toHaveCount(12);
});

test('whoever goes back during a slow pledge, or a slow bill, finds it there and sends no second one', async ({
  page,
  servico,
  abrir,
}) => {
  await abrir('/campanhas');
  await botao(page, 'Ações de Construção').click();
  await escolherAcao(page, 'Detalhes');
  await botao(page, 'Quero Participar!').click();
  await campo(page, 'Valor da Contribuição').fill('50');
  const soltar = await segurar(page, /ParticiparCampanha/);
  await botao(page, 'Participar').click();
  await responder(page, 'Confirmar');
  await expect(page.getByText('Um momento')).toBeVisible();
  await page.goBack();
  await botao(page, 'Quero Participar!').click();
  await expect(page.getByText('Um momento')).toBeVisible();
  await soltar();
  await expect(page.getByText('Obrigado, sua contribuição')).toBeVisible();
  expect(servico.pedidosDe('ParticiparCampanha')).toHaveLength(1);

  await botao(page, 'Finalizar').click();
  await expect(botao(page, 'Minhas contribuições!')).toBeVisible();
  await page.goBack();
  await expect(botao(page, 'Ações de Construção')).toBeVisible();
  await page.goForward(); // builds the details anew
  await botao(page, 'Minhas contribuições!').click();
  const parcela = botao(page, 'Ações de parcela').first();
  await parcela.click();
  const soltarBoleto = await segurar(page, /GerarBoletoItemCampanha/);
  await escolherAcao(page, 'Gerar boleto');
  await page.goBack();
  await botao(page, 'Minhas contribuições!').click();
  await parcela.click();
  await escolherAcao(page, 'Gerar boleto');
  await expect(page.getByText('O envio anterior ainda não terminou.')).toBeVisible();
  await parcela.click();
  await soltarBoleto();
  await expect(page.getByText('Boleto para pagamento gerado com sucesso')).toBeVisible();
  await page.locator('ion-action-sheet').getByText('Gerar boleto').click(); // on the sheet that was open already
  await expect(page.locator('ion-action-sheet').getByText('Abrir Boleto (download)')).toBeVisible();
  expect(servico.pedidosDe('GerarBoletoItemCampanha')).toHaveLength(1);
});

test('a pledge leads to the details of its own campaign, and "back" from there to where it began', async ({
  page,
  entregar,
}) => {
  await entregar('/campanhas/detalhes', { codigo: 1 }, 'CAMPANHA');
  await expect(page.getByRole('heading', { name: 'Construção' })).toBeVisible();
  await botao(page, 'Meu perfil').click();
  await page.locator('ion-modal').getByRole('button', { name: 'Campanhas' }).click();
  await botao(page, 'Ações de Cestas').click();
  await escolherAcao(page, 'Participar');
  await campo(page, 'Valor da Contribuição').fill('50');
  await botao(page, 'Participar').click();
  await responder(page, 'Confirmar');
  await botao(page, 'Finalizar').click();
  await expect(botao(page, 'Minhas contribuições!')).toBeVisible(); // the form, with the same heading, has gone
  await expect(page.getByRole('heading', { name: 'Cestas' })).toBeVisible();
  await page.goBack();
  await expect(botao(page, 'Ações de Cestas')).toBeVisible();
});

test('thanks for a pledge that was answered elsewhere are given once', async ({ page, servico, abrir }) => {
  await abrir('/campanhas');
  const participar = async () => {
    await botao(page, 'Ações de Construção').click();
    await escolherAcao(page, 'Participar');
  };
  await participar();
  await campo(page, 'Valor da Contribuição').fill('50');
  const soltar = await segurar(page, /ParticiparCampanha/);
  await botao(page, 'Participar').click();
  await responder(page, 'Confirmar');
  await expect(page.getByText('Um momento')).toBeVisible();
  await abrirPerfil(page, 'Veículos');
  await soltar();
  await expect(page.getByText('Construção do novo templo: Participação registrada')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('Obrigado, sua contribuição')).toBeVisible();
  servico.dados.financas.encerradas.add(`1-${MEMBRO.codigo}`); // the church has ended it
  await page.goBack();
  await participar();
  await expect(campo(page, 'Valor da Contribuição')).toBeVisible();
});

test('a bill opens, can be made again once the service no longer has it, and isn’t made for what was paid', async ({
  page,
  servico,
  abertos,
  abrir,
}) => {
  const abrirParcela = async () => {
    await botao(page, 'Ações de Campanha do agasalho').click();
    await escolherAcao(page, 'Histórico Pagamentos');
    await botao(page, 'Ações de parcela').last().click();
  };
  const folha = page.locator('ion-action-sheet');
  await abrir('/campanhas');
  await abrirParcela();
  await folha.getByText('Gerar boleto').click(); // the sheet comes back by itself, with the bill
  await escolherAcao(page, 'Abrir Boleto (download)');
  await expect.poll(() => abertos).toEqual(['https://veredaviva.example/boleto/505']);
  await botao(page, 'Ações de parcela').last().click();
  await expect(folha).toContainText('Abrir Boleto'); // the list was read before there was one
  await escolherAcao(page, 'Fechar');
  servico.dados.financas.parcelas.forEach((parcela) => delete parcela.boletoLink);
  await page.goBack();
  await abrirParcela();
  servico.dados.financas.parcelas.forEach((parcela) => (parcela.pago = true)); // at the church's office
  await escolherAcao(page, 'Gerar boleto');
  await expect(page.getByText('Esta parcela já foi paga.')).toBeVisible();
  await expect(page.getByText('Nenhum pagamento pendente.')).toBeVisible();
  expect(servico.pedidosDe('GerarBoletoItemCampanha')).toHaveLength(1);
});

test('the code of a bill that the phone can’t copy is there to be copied by hand, and nobody pays twice', async ({
  page,
  servico,
  abrir,
}) => {
  const [paga] = servico.dados.financas.parcelas; // the other paid one was paid without a bill
  paga.boletoLink = 'https://veredaviva.example/boleto/501';
  await abrir('/campanhas');
  await botao(page, 'Ações de Campanha do agasalho').click();
  await escolherAcao(page, 'Histórico Pagamentos');
  await botao(page, 'Ações de parcela').first().click();
  await page.evaluate(() => Object.defineProperty(navigator, 'clipboard', { value: undefined }));
  await escolherAcao(page, 'Copiar código de barras');
  await expect(page.getByText('34191.79001')).toBeVisible();
  await abrirAba(page, 'Efetuados');
  await expect(page.locator('.linha .la-check-double')).toHaveCount(2);
  await botao(page, 'Ações de parcela').click();
  await expect(page.locator('ion-action-sheet button')).toHaveText(['Fechar', 'Abrir Boleto (download)']);
});

test.describe('with animations', () => {
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test('a pledge that is answered while its form goes away is not asked for once more', async ({ page, abrir }) => {
    await abrir('/campanhas');
    await botao(page, 'Ações de Construção').click();
    await escolherAcao(page, 'Detalhes');
    await botao(page, 'Quero Participar!').click();
    await campo(page, 'Valor da Contribuição').fill('50');
    const soltar = await segurar(page, /ParticiparCampanha/);
    const envio = page.waitForRequest(/ParticiparCampanha/);
    await botao(page, /^Participar/).click();
    await responder(page, 'Confirmar');
    await envio;
    await segurar(page, /ObterDetalhesCampanha/); // the campaign still offers to take part
    const saindo = page.evaluate(
      () => new Promise<void>((saiu) => addEventListener('ionViewWillLeave', () => saiu(), { capture: true })),
    );
    await page.goBack();
    await saindo;
    await soltar();
    await botao(page, 'Quero Participar!').click();
    await expect(page.getByText('Obrigado, sua contribuição')).toBeVisible();
  });
});

test('a form that is open already turns to the campaign that was chosen last', async ({ page, servico, abrir }) => {
  await abrir('/campanhas');
  const participar = async (campanha: string) => {
    await botao(page, `Ações de ${campanha}`).click();
    await escolherAcao(page, 'Participar');
  };
  await participar('Construção');
  await campo(page, 'Valor da Contribuição').fill('50');
  servico.mudar('ParticiparCampanha', { demora: 800 });
  await botao(page, 'Participar').click();
  await responder(page, 'Confirmar');
  await page.goBack();
  await participar('Cestas');
  await expect(page.getByText('Construção do novo templo: Participação registrada')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Cestas básicas' })).toBeVisible();
  await expect(campo(page, 'Valor da Contribuição')).toHaveValue('');
  servico.mudar('ParticiparCampanha', { corpo: null });
  await botao(page, 'Participar').click();
  await expect(page.locator('ion-alert')).not.toContainText('Total'); // no amount was typed
  await responder(page, 'Confirmar');
  await expect(page.getByText('Obrigado, sua contribuição')).toBeVisible(); // an empty answer is a success
  expect(servico.pedidosDe('ParticiparCampanha').at(-1)?.corpo).toMatchObject({ valor: null, codCampanha: 3 });
});

test('the statement never shows one tab’s or year’s entries under another’s name', async ({
  page,
  servico,
  abertos,
  abrir,
}) => {
  await abrir('/Home.Pagamentos');
  await expect(page.getByText('R$ 1.080,50')).toBeVisible();
  servico.mudar('ListarExtratoContribuicaoPendentes', { status: 500, vezes: 1 });
  await abrirAba(page, 'Pendentes');
  await expect(botao(page, 'Tentar novamente')).toBeVisible();
  await expect(page.getByText('Valor Total')).toHaveCount(0);
  await botao(page, 'Tentar novamente').click();
  await expect(page.getByText('Contribuições aguardando pagamento')).toBeVisible();
  await expect(botao(page, 'Abrir boleto de')).toHaveCount(2);
  await botao(page, /Abrir boleto de ..\/10/).click();
  await expect.poll(() => abertos).toEqual([expect.stringMatching(/boleto\/\d{4}10$/)]);
  servico.mudar('ListarExtratoContribuicaoPendentes', { demora: 1500 });
  await abrirAba(page, 'Efetuados');
  await abrirAba(page, 'Pendentes');
  await abrirAba(page, 'Efetuados');
  await page.waitForTimeout(1800); // long enough for the late answer
  await expect(page.getByText('Contribuições já efetuadas')).toBeVisible();
  await expect(page.getByText('R$ 1.080,50')).toBeVisible();

  const total = page.locator('.linha', { hasText: 'Valor Total' });
  servico.mudar('ListarExtratoContribuicao', { corpo: [{ valor: 10.1 }, { valor: 0.2 }, {}] });
  await abrirAba(page, 'Pendentes');
  await abrirAba(page, 'Efetuados');
  await expect(total).toContainText('R$ 10,30');
  servico.mudar('ListarExtratoContribuicao', { corpo: [{ valor: 0.1 }, { valor: 0.2 }, { valor: -0.3 }] });
  await abrirAba(page, 'Pendentes');
  await abrirAba(page, 'Efetuados');
  await expect(page.getByText('-R$ 0,30')).toBeVisible();
  await expect(total).toHaveCount(0);

  servico.mudar('ComboExtratoAno', { corpo: [] }); // who has only gifts that wait to be paid
  await abrir('/Home.Pagamentos');
  await expect(page.getByText('Contribuições aguardando pagamento')).toBeVisible();
  await expect(botao(page, 'Abrir boleto de')).toHaveCount(2);
  await expect(page.locator('ion-segment-button')).toHaveCount(0);
});

test('a new year is offered to whoever comes back, and the chosen one stays', async ({ page, servico, abrir }) => {
  const anos = (...codigos: number[]) => ({ corpo: codigos.map((codigo) => ({ codigo, descricao: `${codigo}` })) });
  servico.mudar('ComboExtratoAno', anos(2026, 2025));
  await abrir('/Home.Pagamentos');
  await escolher(page, 'Selecione o período', '2025');
  await expect
    .poll(() => servico.pedidosDe('ListarExtratoContribuicao').at(-1)?.endereco)
    .toBe('ListarExtratoContribuicao?ano=2025');
  await botao(page, 'Abrir o menu').click();
  await page.locator('ion-menu').getByText('Hinário').first().click();
  await expect(page.locator('app-hinario')).toBeVisible();
  servico.mudar('ComboExtratoAno', anos(2027, 2026, 2025));
  await page.goBack();
  const periodo = page.locator('ion-select').filter({ visible: true });
  await expect(periodo).toContainText('2025');
  await periodo.click();
  await expect(page.getByRole('radio')).toHaveText(['2027', '2026', '2025']);
  await expect(page.getByRole('radio', { name: '2025' })).toBeChecked();
});

test('the giving page opens also when its address can’t be read, and a church without one says so', async ({
  page,
  servico,
  abertos,
  abrir,
}) => {
  await abrir('/home');
  servico.mudar('ObterUrlContribuicaoOnline', { status: 500 });
  await page.getByRole('button', { name: 'Meu perfil', exact: true }).click();
  await page.locator('ion-modal').getByText('Contribuições').click();
  await botao(page, 'Efetuar Contribuição').click();
  await expect.poll(() => abertos).toEqual([`https://contribuir.veredaviva.example/p/${MEMBRO.codigo}`]);
  for (const endereco of ['', 'https://', 'Aviso: em breve.', 'Em breve.']) {
    servico.mudar('ObterUrlContribuicaoOnline', { corpo: JSON.stringify(endereco) });
    await abrir('/Home.Pagamentos');
    await botao(page, 'Efetuar Contribuição').click();
    await expect(page.getByText('A sua igreja ainda não tem uma página para contribuir online.')).toBeVisible();
  }
  expect(abertos).toHaveLength(1);
  Object.assign(servico.dados.portal, { podeContribuicaoOnLine: false, podeExtrato: false });
  await abrir('/Home.Pagamentos');
  await expect(page.getByText('Contribuições já efetuadas')).toBeVisible();
  await expect(botao(page, 'Efetuar Contribuição')).toHaveCount(0);
  await expect(page.getByText('Selecione o período')).toHaveCount(0);
});
