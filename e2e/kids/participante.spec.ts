import {
  bloquearAte,
  expect,
  LIDER,
  MEMBRO,
  responder,
  segurar,
  test,
  type Page,
  fecharMensagem,
  toast,
} from '../base.ts';

const HUB = '/Home.EventosKidsParticipante';

const RUTE = { ...MEMBRO, codigo: 103, email: 'duas@veredaviva.example' };
const SEM_NINGUEM = { ...MEMBRO, codigo: 140 };

const LEITOR = 'CapacitorBarcodeScanner.scanBarcode';
const ETIQUETA = 'NotificarImpressaoEtiquetaKids';

const chave = (page: Page, nome: string) => page.getByRole('switch', { name: nome });
const fecharAvisos = async (page: Page) => {
  await page.locator('ion-toast').getByRole('button', { name: 'X' }).last().click();
  await expect(page.locator('ion-toast')).toHaveCount(0);
};

for (const { quem, pessoa, ve, falta } of [
  { quem: 'a guardian', pessoa: MEMBRO, ve: ['Ações', 'Legenda dos ícones'], falta: ['Voluntário', 'Ver salas'] },
  { quem: 'a guardian on duty', pessoa: LIDER, ve: ['Ações', 'Voluntário'], falta: ['Ver salas'] },
  { quem: 'a volunteer without children', pessoa: RUTE, ve: ['Ver salas', 'Cadastrar visitantes'], falta: ['Ações'] },
  { quem: 'anybody else', pessoa: SEM_NINGUEM, ve: [], falta: ['Ações', 'Ver salas', 'Legenda dos ícones'] },
]) {
  test(`shows ${quem} what is theirs`, async ({ page, entrar, abrir }) => {
    await entrar(pessoa);
    await abrir(HUB);
    const nada = page.getByText('Não existem informações do Kids para exibição!');
    await expect(nada).toBeVisible({ visible: !ve.length });
    for (const nome of ve) {
      await expect(page.getByRole('button', { name: nome })).toBeVisible();
    }
    for (const nome of [...falta, 'Gerar Etiqueta']) {
      await expect(page.getByRole('button', { name: nome })).toHaveCount(0);
    }
    await expect(page.getByRole('switch')).toHaveCount(0); // labels are printed from the phone
  });
}

test('tells of each child what a volunteer has to know', async ({ page, servico, entrar, abrir }) => {
  servico.dados.kids.vinculos.push(
    ...[802, 809].map((codCrianca) => ({ codPessoa: LIDER.codigo, codCrianca, parentesco: 'AUTORIZADO' })),
  );
  await entrar(LIDER);
  await abrir(HUB);
  const [alergia, reserva] = ['Alergias e Problemas Crônicos', 'Não tem reserva, reserva é obrigatória'];
  for (const [nome, marcas] of [
    ['Pedro', [alergia]],
    ['Ana', ['Restrições', 'Pessoa com deficiência']],
    ['Helena', ['Restrições', alergia]],
    ['Davi', ['Aniversariante', reserva]],
    ['Isadora', ['Visitante', reserva]],
  ] as const) {
    const icones = page.locator('app-cartao-crianca', { hasText: nome }).locator('[role=img]');
    await expect.poll(() => icones.evaluateAll((todos) => todos.map((icone) => icone.ariaLabel)), nome).toEqual(marcas);
  }
});

test('lets nobody authorise others to collect a child who is not their own', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  servico.dados.kids.vinculos.push({ codPessoa: RUTE.codigo, codCrianca: 801, parentesco: 'AUTORIZADA' });
  await entrar(RUTE);
  await abrir(HUB);
  await page.getByRole('button', { name: 'Ações' }).click();
  await page.getByRole('button', { name: 'Autorizar Check-out' }).click();
  await expect(toast(page, 'Você não possui Filhos', 'warning')).toBeVisible();
});

test('leaves the tools at hand while the children are read again', async ({ page, servico, entrar, abrir }) => {
  servico.mudar('ObterConfiguracaoKids', { status: 500, vezes: 1 });
  await entrar(RUTE);
  await abrir(HUB);
  const salas = page.getByRole('button', { name: 'Ver salas' });
  await page.getByRole('button', { name: 'Tentar novamente' }).click(); // nobody knew yet that she is on duty
  await salas.click();
  await expect(page.getByRole('heading', { name: 'Salas' })).toBeVisible();
  const ler = await segurar(page, /ObterListaCriancaVinculado/);
  const pedido = page.waitForRequest(/ObterListaCriancaVinculado/);
  await page.goBack();
  await pedido;
  await expect(salas).toBeVisible();
  await ler();
});

test('prints labels, and tells of each child what became of it', async ({ page, telefone, servico, entrar, abrir }) => {
  telefone.responder(LEITOR, { ScanResult: '0042' });
  await entrar();
  await abrir(HUB);
  // The church demands a reservation, and Davi has none.
  await expect(chave(page, 'Davi')).toHaveCount(0);
  await expect(page.getByRole('img', { name: 'Não tem reserva' })).toBeVisible();
  for (const nome of ['Helena', 'Maria', 'Miguel', 'Maria']) {
    await chave(page, nome).click(); // the second tap takes Maria back
  }
  const gerar = page.getByRole('button', { name: 'Gerar Etiqueta/Check-in' });

  servico.mudar(ETIQUETA, { corpo: { sucesso: false, mensagem: 'Impressora sem papel.' }, vezes: 1 });
  await gerar.click();
  await expect(toast(page, 'Impressora sem papel.', 'warning')).toBeVisible();
  await expect(chave(page, 'Helena')).toBeChecked();
  await fecharAvisos(page);
  servico.mudar(ETIQUETA, { queda: true });
  await gerar.click();
  await fecharMensagem(page, 'Não sabemos se deu certo.');
  await expect(chave(page, 'Helena')).toBeChecked();
  servico.restaurar();

  await gerar.click();
  await expect(toast(page, 'Check-in não realizado: Helena Duarte Santos.', 'warning')).toBeVisible();
  expect(servico.pedidosDe(ETIQUETA).at(-1)?.corpo).toEqual({
    codPessoaResponsavel: 101,
    criancas: [{ codigo: 801 }, { codigo: 806 }],
    hashImpressora: '0042',
  });
  await page.getByRole('button', { name: 'Miguel Nogueira: check-in realizado' }).click();
  await expect(page.getByText('Tudo certo!')).toBeVisible();
  await page.getByRole('button', { name: 'Fechar' }).click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Helena Santos: check-in não realizado' }).click();
  await expect(page.getByText('procure um dos responsáveis do departamento')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Efetuar check-in' })).toHaveCount(0);
});

test('forgets on another day who was checked in, and who was chosen for a label', async ({
  page,
  telefone,
  servico,
  entrar,
  abrir,
}) => {
  await page.clock.setFixedTime('2026-03-01T09:00:00');
  telefone.responder(LEITOR, { ScanResult: '0042' });
  await entrar(LIDER);
  await abrir(HUB);
  await chave(page, 'Ana').click();
  await chave(page, 'Helena').click();
  await page.getByRole('button', { name: 'Gerar Etiqueta' }).click();
  const ana = page.getByRole('button', { name: 'Ana Campos: check-in realizado' });
  await expect(ana).toBeVisible();
  await bloquearAte(page, '2026-03-01T12:00:00');
  await expect(ana).toBeVisible();

  servico.dados.kids.vinculos.push({ codPessoa: 102, codCrianca: 808, parentesco: 'AUTORIZADO' });
  await bloquearAte(page, '2026-03-08T09:00:00');
  await expect(chave(page, 'Benjamim')).toBeVisible(); // the children were read again, and nobody is chosen
  await expect(chave(page, 'Ana')).not.toBeChecked();
  await expect(chave(page, 'Helena')).not.toBeChecked();
  await chave(page, 'Pedro').click();
  await page.getByRole('button', { name: 'Gerar Etiqueta' }).click();
  await expect.poll(() => servico.pedidosDe(ETIQUETA).at(-1)?.corpo).toMatchObject({ criancas: [{ codigo: 804 }] });
});

test('hands a child over to somebody who may collect it, and never after a refusal', async ({
  page,
  telefone,
  servico,
  entrar,
  abrir,
}) => {
  await entrar(RUTE);
  await abrir(HUB);
  const retirar = page.getByRole('button', { name: 'Fazer Check-out com QR Code' });
  for (const [lido, texto] of [
    ['7891000315507', 'Não reconhecemos este código.'],
    ['VV-KIDS-01', 'Não reconhecemos este código.'],
    ['0', 'Leitura cancelada...'],
    ['', 'Leitura cancelada...'],
  ]) {
    telefone.responder(LEITOR, { ScanResult: lido });
    await retirar.click();
    await expect(toast(page, texto, 'warning')).toBeVisible();
    await fecharAvisos(page);
  }
  expect(servico.pedidosDe('ObterListaPessoaAutorizada')).toEqual([]);

  telefone.responder(LEITOR, { ScanResult: '807' }); // Lorena is in her room
  const escolher = async (nome: string, codigo: number, resposta: 'Sim' | 'Não') => {
    await page
      .locator('ion-modal')
      .getByRole('button', { name: `Código ${codigo}` })
      .click();
    const pergunta = page.locator('ion-alert');
    await expect(pergunta).toContainText(`Entregar Lorena Cavalcante Vieira a ${nome}`);
    await expect(pergunta).toContainText(`Código de quem retira: ${codigo}.`);
    await responder(page, resposta);
  };
  servico.mudar('CheckoutSala', { corpo: { sucesso: false, mensagem: 'João não pode retirar.' }, vezes: 1 });
  await retirar.click();
  await expect(page.locator('ion-modal').getByText('por Lorena Cavalcante Vieira')).toBeVisible();
  await escolher('João Vitor', 107, 'Sim');
  await fecharMensagem(page, 'João não pode retirar.');
  await expect(page.locator('ion-toast')).toHaveCount(0);

  await retirar.click();
  await escolher('João Vitor', 107, 'Não');
  await escolher('Adriana', 106, 'Sim');
  await expect(toast(page, 'Check-out realizado com sucesso.', 'success')).toBeVisible();
  expect(servico.pedidosDe('CheckoutSala')).toHaveLength(2);
  expect(servico.pedidosDe('CheckoutSala')[1].corpo).toEqual({
    codCrianca: 807,
    codPessoaResponsavelCheckout: 106,
    nomePessoaResponsavelCheckout: 'Adriana Cavalcante Nascimento',
  });
});

test('starts anew after a visit elsewhere, and keeps what is done while it reads again', async ({
  page,
  telefone,
  servico,
  entrar,
  abrir,
}) => {
  telefone.responder(LEITOR, { ScanResult: '0042' });
  await entrar(LIDER);
  await abrir(HUB);
  await chave(page, 'Pedro').click();
  await page.getByRole('button', { name: 'Ações' }).click();
  await page.getByRole('button', { name: 'Autorizar Check-out' }).click();
  await expect(page.getByRole('heading', { name: 'Autorizados para check-out' })).toBeVisible();
  const soltar = await segurar(page, /ObterListaCriancaVinculado/);
  await page.goBack();
  await expect(chave(page, 'Pedro')).not.toBeChecked();
  await chave(page, 'Ana').click();
  await page.getByRole('button', { name: 'Gerar Etiqueta' }).click();
  const ana = page.getByRole('button', { name: 'Ana Campos: check-in realizado' });
  await expect(ana).toBeVisible();
  await chave(page, 'Helena').click();
  servico.dados.kids.vinculos.push({ codPessoa: 102, codCrianca: 808, parentesco: 'AUTORIZADO' });
  await soltar();
  await expect(chave(page, 'Benjamim')).toBeVisible();
  await expect(ana).toBeVisible();
  await expect(chave(page, 'Helena')).toBeChecked();
  await expect(chave(page, 'Pedro')).not.toBeChecked();

  await page.getByRole('button', { name: 'Ações' }).click();
  await page.getByRole('button', { name: 'Ver Ocorrência' }).click();
  await expect(page.getByRole('heading', { name: 'Ocorrências' })).toBeVisible();
  servico.mudar('ObterListaCriancaVinculado', { status: 500, vezes: 1 });
  await page.goBack();
  await chave(page, 'Helena').click();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByRole('button', { name: 'Tentar novamente' })).toBeHidden();
  await expect(chave(page, 'Helena')).toBeChecked();
  await expect
    .poll(() => servico.pedidosDe('ObterListaCriancaVinculado').map(({ endereco }) => endereco.split('?')[1]))
    .toEqual(Array(5).fill('codPessoa=0'));
});
