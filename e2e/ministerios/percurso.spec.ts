/*
 * Follows one volunteer through the whole life of a ministry, with member and leader taking turns
 * on the same phone. Nothing is faked between the steps: each person finds what the other left in
 * the data of the service, so the steps can't be reordered or run alone. Enrolment leads to
 * acceptance, contract and offered days, then to the roster, a meeting, its attendance and its
 * report.
 */
import { campo, escolherAcao, expect, LIDER, MEMBRO, type Page, responder, test } from '../base.ts';

const ADORACAO = 'Música e Adoração';

/** Signs another person in on the same phone. */
const assumir = (page: Page, { codigo, email }: typeof MEMBRO) =>
  page.evaluate(
    ([codigo, email]) => {
      // Runs inside the browser, where variables of the test don't exist, so the values come in as
      // arguments. The page already open isn't told of the change; `comoLider` and `comoMembro`
      // therefore open the list again right after it.
      Object.assign(localStorage, { KeyToken: `sessao-${codigo}`, KeyUsuario: email, KeyCodigo: codigo });
    },
    [String(codigo), email],
  );

test('from the enrolment of a volunteer to the report of a meeting', async ({ page, servico, entrar, abrir }) => {
  // Triples the time limit, as the test plays through several visits in a row.
  test.slow();
  const { voluntarios } = servico.dados.ministerios;
  // The member has to start outside the ministry to be able to enrol. This relies on the test data
  // listing them there: `findIndex` would otherwise give -1 and `splice` would remove the last
  // volunteer.
  voluntarios.splice(
    voluntarios.findIndex(({ codMinisterio, codPessoa }) => codMinisterio === 21 && codPessoa === MEMBRO.codigo),
    1,
  );
  const cartao = (nome: string) => page.getByRole('button', { name: nome }).filter({ visible: true });
  const abrirTela = async (tela: string) => {
    await cartao(`Ações de ${ADORACAO}`).click();
    await escolherAcao(page, tela);
  };
  const comoLider = async () => {
    await assumir(page, LIDER);
    await abrir('/Home.Ministerios');
  };
  const comoMembro = async () => {
    await assumir(page, MEMBRO);
    await abrir('/Home.Ministerios');
  };

  await entrar(MEMBRO);
  await abrir('/Home.MinisterioInscricao');
  await cartao(ADORACAO).click();
  await escolherAcao(page, 'Inscrever');
  await responder(page, 'Sim');
  await expect(page.getByText('Inscrição realizada com sucesso.')).toBeVisible();

  await comoLider();
  // Three people were waiting at the start; the enrolment above makes it 4.
  await abrirTela('Aguardando Liberação (4)');
  await cartao('Cod. 101').click();
  await escolherAcao(page, 'Aceitar');
  await responder(page, 'Sim');
  await expect(cartao('Cod. 101')).toHaveCount(0);

  await comoMembro();
  await page.getByRole('button', { name: 'Assinar Contrato' }).click();
  await page.getByRole('button', { name: 'Ler contrato' }).click();
  // The sheet is closed without viewing the file. Having opened it is enough for the contract to
  // count as read, since the switch below can now be turned on.
  await page.getByRole('dialog', { name: 'Ações' }).press('Escape');
  await page.getByRole('switch', { name: 'Aceito' }).click();
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page.getByText('Contrato de voluntário é válido até')).toBeVisible();
  await abrirTela('Minhas Escalas');
  await page.getByRole('button', { name: 'Informar Disponibilidades' }).click();
  await page.locator('ion-modal .linha').first().click(); // this worship service is held today
  // Offers two days, of which the first row chosen above makes one today. The leader needs that
  // offer, as the filter for available people would otherwise hide the member.
  await page.getByRole('switch', { name: 'Disponível' }).nth(0).click();
  await page.getByRole('switch', { name: 'Disponível' }).nth(1).click();
  await page.getByRole('button', { name: 'Confirmar Disponibilidade' }).click();
  await expect(page.getByText('Confirmado com sucesso!')).toBeVisible();

  await comoLider();
  await abrirTela('Escalas - Planejar');
  await page.locator('app-escala app-celebracao').first().click();
  await page.getByRole('switch', { name: 'Mostrar todos com disponibilidade' }).click();
  await page.getByRole('switch', { name: `Escalar ${MEMBRO.nome}` }).click();
  await page.getByRole('button', { name: 'Salvar' }).click();
  await expect(page.getByText('Escala realizada com sucesso!')).toBeVisible();
  // A successful save closes the celebration. Waiting for it makes sure the next sheet opens from
  // the ministry and not over the roster.
  await expect(page.locator('app-culto-selecionado')).toHaveCount(0);
  await abrirTela('Encontro - Agendar novo');
  await campo(page, 'Horário Inicial').fill('23:30');
  await campo(page, 'Título do encontro').fill('Primeiro ensaio');
  await page.getByRole('button', { name: 'Enviar notificação' }).click();
  await abrirTela('Encontro - Registrar presença');
  await page.locator('app-chamada').getByRole('button', { name: 'Primeiro ensaio' }).click();
  await escolherAcao(page, 'Presença manual');
  await page.getByRole('switch', { name: `Presença de ${MEMBRO.nome}` }).click();
  await page.getByRole('button', { name: 'Salvar' }).click();
  await expect(page.getByText('Presença registrada com sucesso.')).toBeVisible();
  await cartao('Primeiro ensaio').click();
  await escolherAcao(page, 'Registrar relato');
  await page.getByPlaceholder('Relate como foi').last().fill('Começamos bem.');
  await page.locator('ion-modal').getByRole('button', { name: 'Salvar' }).click();
  await expect(page.getByText('Relato da reunião salvo com sucesso.')).toBeVisible();

  await comoMembro();
  await abrirTela('Minhas Escalas');
  // The duty planned by the leader has reached the member, who hasn't answered it yet.
  await expect(page.locator('app-item-agenda', { hasText: ADORACAO })).toContainText('Não Confirmado');
  await comoLider();
  await abrirTela('Encontro - Registrar presença');
  await page.locator('app-chamada').getByRole('button', { name: 'Primeiro ensaio' }).click();
  await escolherAcao(page, 'Presença por código');
  await expect(page.getByRole('switch', { name: 'Presença de' })).toHaveCount(1);
  // The last look goes past the screen to the stored meeting, which proves that the report was
  // kept and not only announced.
  expect(servico.dados.escalas.encontros.find(({ descricao }) => descricao === 'Primeiro ensaio')?.relato).toBe(
    'Começamos bem.',
  );
});
