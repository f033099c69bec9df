import {
  botao,
  campo,
  expect,
  fecharMensagem,
  type Page,
  perderCodigo,
  perderResposta,
  responder,
  test,
} from '../base.ts';

const ANTIGO = { dataInscricao: '2020-02-01T08:00:00', linkBoleto: 'https://veredaviva.example/boleto/antigo' };

const pergunta = (page: Page) => page.locator('ion-alert', { hasText: 'não poderá vê-lo de novo' });
const lista = (page: Page) => page.locator('eventos-inscricao');

async function pagarCom(page: Page, forma: string): Promise<void> {
  await page.getByRole('radio', { name: forma, exact: true }).click();
  if (forma.startsWith('Cartão')) {
    await campo(page, 'Número do cartão').fill('4111 1111 1111 1111');
  }
  await botao(page, 'Confirmar').click();
}

const convidado = (chave: number, nome: string | null) => ({
  ...{ chave, nome, codInscricao: 24, cupom: '', desconto: 0, apenasPagamento: false, listaAcompanhante: [] },
});
const INSCRICAO = {
  ehEvento: true,
  eventoSelecionado: { codigo: 2, descricao: 'Encontro de casais' },
  inscricoes: [{ codigo: 24, descricao: 'Sem hospedagem', valor: 80 }],
  perguntaResposta: [convidado(1, 'Téo Reis'), convidado(2, null)],
};

test.beforeEach(async ({ page, entrar, entregar }) => {
  await entrar();
  await entregar('/eventospagamento', INSCRICAO, 'INSCRICAO');
  await expect(page.getByText('Total: R$ 160,00')).toBeVisible();
});

test('the bill comes back to whoever only pays and has not opened it', async ({ page }) => {
  await pagarCom(page, 'Boleto');
  await botao(page, 'Finalizar').click();
  await responder(page, 'Ficar');
  await page.goBack();
  await expect(pergunta(page)).toContainText('boleto');
  await responder(page, 'Voltar ao pagamento');
  const janela = page.waitForEvent('popup');
  await botao(page, 'Visualizar boleto').click();
  await janela;
  await botao(page, 'Finalizar').click();
  await expect(lista(page)).toBeVisible();
  await expect(pergunta(page)).toHaveCount(0);
});

test('after a lost answer, whoever only pays is not charged again', async ({ page, servico }) => {
  await perderResposta(page, /RealizarIncricaoEvento/);
  await pagarCom(page, 'Cartão de crédito');
  await fecharMensagem(page, 'Não sabemos se a inscrição foi feita');
  await botao(page, 'Confirmar').click();
  await fecharMensagem(page, 'Já existe inscrição em nome de Téo Reis em Encontro de casais');
  await expect(lista(page)).toBeVisible();
  expect(servico.pedidosDe('RealizarIncricaoEvento')).toHaveLength(1);
});

test('after a lost answer, a message that can’t be had charges nobody, and a reload is offered', async ({
  page,
  entregar,
  servico,
}) => {
  await perderCodigo(page, 'AlertController');
  await entregar('/eventospagamento', INSCRICAO, 'INSCRICAO');
  await perderResposta(page, /RealizarIncricaoEvento/);
  await pagarCom(page, 'Cartão de crédito');
  await expect(page.getByText('Verifique a sua conexão')).toBeVisible();
  const oferta = page.waitForEvent('dialog');
  await botao(page, 'Confirmar').click();
  await (await oferta).dismiss();
  await expect(lista(page)).toBeVisible();
  expect(servico.pedidosDe('RealizarIncricaoEvento')).toHaveLength(1);
});

test('the newest bill is there after a lost answer', async ({ page, context, servico }) => {
  servico.trocarResposta = (resposta, endpoint) =>
    endpoint === 'GET ObterInformacoesInscricao'
      ? { ...(resposta as object), boletos: [...(resposta as { boletos: object[] }).boletos, ANTIGO] }
      : resposta;
  await perderResposta(page, /RealizarIncricaoEvento/);
  await pagarCom(page, 'Boleto');
  await fecharMensagem(page, 'Não sabemos se a inscrição foi feita');
  await pagarCom(page, 'Pix'); // changes nothing any more
  await fecharMensagem(page, 'Já existe inscrição');
  const aberto = context.waitForEvent('request', (pedido) => pedido.url().includes('/boleto/'));
  await botao(page, 'Visualizar boleto').click();
  expect((await aberto).url()).toMatch(/\d$/);
});
