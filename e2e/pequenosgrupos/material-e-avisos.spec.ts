import { campo, escolherAcao, expect, LIDER, type Page, segurar, test } from '../base.ts';

async function abrirDoGrupo(page: Page, grupo: string, acao: string): Promise<void> {
  await page.getByRole('button', { name: `Ações de ${grupo}` }).click();
  await escolherAcao(page, acao);
}

const VAZIO = 'Não existem materiais cadastrados para exibição.';
const RETIDO = 'Não identificamos o preenchimento do último relatório de encontro';

test.beforeEach(async ({ entrar, abrir }) => {
  await entrar(LIDER);
  await abrir('/Home.PequenosGrupos');
});

test('opens the study material of a group', async ({ page, servico, abertos }) => {
  await page.reload(); // `abertos` records addresses only after the next start of the application
  await abrirDoGrupo(page, 'Monte das Oliveiras', 'Material');
  await expect(page.getByRole('heading', { name: 'Células: Monte das Oliveiras' })).toBeVisible();
  await page.getByRole('button', { name: 'Dinâmica de abertura' }).click();
  await escolherAcao(page, 'Abrir no navegador');
  await page.getByRole('button', { name: 'Convite para o próximo encontro' }).click();
  await escolherAcao(page, 'Abrir no navegador');
  await expect.poll(() => abertos).toEqual([expect.stringMatching(/cafe-comunitario\.jpg$/)]);
  await page.getByRole('button', { name: 'Estudo da semana' }).click();
  await escolherAcao(page, 'Ver Arquivo');
  await expect(page).toHaveURL(/viewPdf/);
  expect(servico.pedidosDe('ListarMaterialEstudoPG')[0].endereco).toBe('ListarMaterialEstudoPG?CodigoPG=11&Lider=true');
});

for (const { caso, liberado, lista, textos } of [
  { caso: 'released, without material', liberado: true, lista: [], textos: [VAZIO] },
  { caso: 'held back', liberado: false, lista: [{ descricao: 'Estudo' }], textos: [RETIDO] },
  { caso: 'held back, without material', liberado: false, lista: [], textos: [VAZIO, RETIDO] },
]) {
  test(`says why there is no material: ${caso}`, async ({ page, servico }) => {
    servico.mudar('ObterConfiguracaoPgLiberaMaterial', { corpo: liberado });
    servico.mudar('ListarMaterialEstudoPG', { corpo: lista });
    await abrirDoGrupo(page, 'Casais em Caminhada', 'Material');
    await expect(page.locator('app-material .cartao')).toContainText(textos);
    await expect(page.getByRole('button', { name: 'Estudo' })).toHaveCount(0);
    expect(servico.pedidosDe('ListarMaterialEstudoPG')[0].endereco).toContain('Lider=false');
  });
}

test('sends a notice to the group once, and keeps it when that fails', async ({ page, servico }) => {
  await abrirDoGrupo(page, 'Monte das Oliveiras', 'Envio de Notificações');
  const enviar = page.getByRole('button', { name: 'Enviar notificação' });
  await enviar.click();
  await expect(page.getByText('Campo ASSUNTO é obrigatório.')).toBeVisible();
  await campo(page, 'Informe o assunto').fill('Encontro');
  await enviar.click();
  await expect(page.getByText('Campo MENSAGEM é obrigatório.')).toBeVisible();
  await campo(page, 'Digite a mensagem').fill('Quarta, às 20h.\nTragam a <b>Bíblia</b>.');

  servico.mudar('EnviarEmailPG', { status: 500, corpo: 'Tente mais tarde.', vezes: 1 });
  await enviar.click();
  await expect(page.getByText('Tente mais tarde.')).toBeVisible();
  await expect(campo(page, 'Informe o assunto')).toHaveValue('Encontro');

  servico.mudar('EnviarEmailPG', { status: 504, vezes: 1 });
  await enviar.click();
  await expect(page.getByText('Não sabemos se deu certo')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();

  const soltar = await segurar(page, /EnviarEmailPG/);
  await enviar.dblclick();
  await soltar();
  await expect(page.getByText('E-mails enviado com sucesso...')).toBeVisible();
  await expect(page).toHaveURL(/Home\.PequenosGrupos$/);
  const email = { CodigoPG: 11, Assunto: 'Encontro', Mensagem: 'Quarta, às 20h.\nTragam a <b>Bíblia</b>.' };
  expect(servico.pedidosDe('EnviarEmailPG').map(({ corpo }) => corpo)).toEqual([email, email, email]);
});
