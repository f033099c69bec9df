import { campo, escolher, escolherAcao, expect, LIDER, type Page, perderCodigo, responder, test } from '../base.ts';

const OLIVEIRAS = 'Monte das Oliveiras';

async function contagem(page: Page, visitantes: number, participantes = 12): Promise<void> {
  await page.getByRole('button', { name: `Ações de ${OLIVEIRAS}` }).click();
  const folha = page.locator('ion-action-sheet');
  await expect(folha.getByRole('button', { name: `Visitantes (${visitantes})` })).toBeVisible();
  await expect(folha.getByRole('button', { name: `Participantes (${participantes})` })).toBeVisible();
  await escolherAcao(page, 'Fechar');
}

test.beforeEach(async ({ page, entrar, abrir }) => {
  await entrar(LIDER);
  await abrir('/Home.PequenosGrupos');
  await page.getByRole('button', { name: `Ações de ${OLIVEIRAS}` }).click();
  await escolherAcao(page, 'Visitantes (3)');
});

test('a new visitor is registered for the group, and stands in its list and its count', async ({ page, servico }) => {
  await page.getByRole('button', { name: 'Adicionar visitantes' }).click();
  await campo(page, 'Nome').fill('Zuleica Prado');
  await escolher(page, 'Sexo', 'FEMININO');
  await page.getByRole('button', { name: 'Data nascimento' }).click();
  await page.locator('ion-modal').getByRole('button', { name: 'Confirmar' }).click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  const salvar = page.getByRole('button', { name: 'SALVAR VISITANTE' });
  servico.mudar('SalvarVisitantePG', { status: 400, corpo: 'Grupo encerrado.', vezes: 1 });
  await salvar.click();
  await expect(page.getByText('Grupo encerrado.')).toBeVisible();
  await expect(campo(page, 'Nome')).toHaveValue('Zuleica Prado');
  await salvar.dblclick();

  await expect(page).toHaveURL(/PequenosGrupos\/visitantes$/);
  await expect(page.getByRole('button', { name: 'Zuleica Prado' })).toBeVisible();
  const pedidos = servico.pedidosDe('SalvarVisitantePG');
  expect(pedidos).toHaveLength(2);
  expect(pedidos[1].endereco).toBe('SalvarVisitantePG?CodigoPG=11');
  expect(pedidos[1].corpo).toMatchObject({ nome: 'Zuleica Prado', codLocalDecisao: null, parentes: [] });
  await contagem(page, 4);

  // After the registration "back" leads to the groups, and not to the form again.
  await page.goBack();
  await expect(page).toHaveURL(/Home\.PequenosGrupos$/);
});

test('only who leaves the group lowers its count of visitors', async ({ page, servico }) => {
  const [entra, sai] = ['Cod. 132', 'Cod. 136'].map((codigo) => page.getByRole('button', { name: codigo }));
  const nome = servico.dados.pessoas.find(({ codigo }) => codigo === 132)?.nome;
  const incluir = async (resposta: 'Sim' | 'Não') => {
    await entra.click();
    await escolherAcao(page, 'Adicionar como participante do grupo');
    await expect(page.getByText(`Confirma a inclusão de ${nome} como Participante do grupo`)).toBeVisible();
    await responder(page, resposta);
  };
  await incluir('Não');
  expect(servico.pedidosDe('TornaParticipantePG')).toHaveLength(0);
  await incluir('Sim');
  await expect(page.getByText(`${nome} foi adicionado com sucesso.`)).toBeVisible();
  await expect(entra).toHaveCount(0);
  await contagem(page, 3);

  await sai.click();
  await escolherAcao(page, 'Enviar Mensagem');
  await campo(page, 'Recado').fill('Até quarta!');
  await page.getByRole('button', { name: 'Publicar Recado' }).click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  expect(servico.pedidosDe('SalvarPublicacao')[0].corpo).toMatchObject({ CodigoDestinatario: 136, Tipo: 'R' });

  await sai.click();
  await escolherAcao(page, 'Retirar do Grupo');
  await campo(page, 'Informe o motivo da saida').fill('Mudou-se.');
  await page.getByRole('button', { name: 'Confirmar Saída' }).click();
  await expect(sai).toHaveCount(0);
  await contagem(page, 2);
  expect(servico.pedidosDe('SalvarSaidaPG')[0].endereco).toMatch(/&Situacao=N$/);
});

test('a registration in Kids that could not open makes no visitor of the group one of Kids', async ({ page }) => {
  await page.getByRole('button', { name: 'Abrir o menu' }).click();
  await page.getByRole('link', { name: 'Kids' }).click();
  const devolver = await perderCodigo(page, 'app-cadastro-visitante');
  await page.getByRole('button', { name: 'Voluntário' }).click();
  await escolherAcao(page, 'Cadastrar visitante');
  await expect(page.locator('ion-toast')).toContainText('Verifique a sua conexão');
  await devolver();
  await page.goBack();
  await page.getByRole('button', { name: 'Adicionar visitantes' }).click();
  const cadastro = page.locator('app-cadastro-visitante');
  await expect(cadastro.getByRole('heading', { name: OLIVEIRAS })).toBeVisible();
});
