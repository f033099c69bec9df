import { campo, escolherAcao, expect, LIDER, perderResposta, segurar, test, fecharMensagem } from '../base.ts';

// These tests cover late and lost answers, on a few screens that stand for all the others.

test('whoever closes a modal in the middle of its write finds in the list what they wrote', async ({
  page,
  entrar,
  abrir,
}) => {
  await entrar();
  await abrir('/Home.PessoaVeiculo');
  await page.getByRole('button', { name: 'Incluir Veículo' }).click();
  await campo(page, 'Placa').fill('NOV4A11');
  const soltar = await segurar(page, /SalvarVeiculo/);
  await page.getByRole('button', { name: 'Salvar' }).click();
  await page.getByRole('button', { name: 'Fechar' }).click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await soltar();
  await expect(page.getByText('NOV4A11')).toBeVisible();
});

test('whoever goes back before the answer finds in the list what they did', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  await entrar(LIDER);
  await abrir('/Home.PequenosGrupos');
  await page.getByRole('button', { name: 'Ações de Monte das Oliveiras' }).click();
  await escolherAcao(page, 'Participantes (12)');
  await page.getByRole('button', { name: 'Adicionar participante' }).click();
  await page.getByRole('searchbox').fill('Ester');
  await page.getByRole('button', { name: 'Ester Pereira Prado' }).click();
  const soltar = await segurar(page, /SalvarInscricaoPG/);
  const enviada = page.waitForRequest(/SalvarInscricaoPG/);
  await page.getByRole('button', { name: 'Confirmar inscrição' }).click();
  await enviada;
  const lidas = servico.pedidosDe('ListarParticipantesPG').length;
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Adicionar participante' })).toBeVisible();
  await page.waitForTimeout(300);
  expect(servico.pedidosDe('ListarParticipantesPG')).toHaveLength(lidas);
  await soltar();
  await expect(page.locator('app-participantes button.linha')).toHaveCount(13);
});

test('a lost answer is told until the person closes the message, and the list behind is read anew', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  await page.clock.install();
  await entrar();
  await abrir('/Home.PessoaVeiculo');
  await page.getByRole('button', { name: 'Incluir Veículo' }).click();
  await campo(page, 'Placa').fill('NOV4A11');
  await perderResposta(page, /SalvarVeiculo/);
  await page.getByRole('button', { name: 'Salvar' }).click();
  await page.getByText('Não sabemos se deu certo.').waitFor();
  await page.clock.fastForward(3500); // a toast would have disappeared by now
  await fecharMensagem(page, 'Não sabemos se deu certo.');
  await expect(campo(page, 'Placa')).toHaveValue('NOV4A11');
  await page.getByRole('button', { name: 'Fechar' }).click();
  await expect(page.getByText('NOV4A11')).toBeVisible();
  expect(servico.pedidosDe('SalvarVeiculo')).toHaveLength(1);
});
