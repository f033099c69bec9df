import { abrirAba, escolher, expect, listaFalhou, test } from '../base.ts';

const TOTAIS = 'ListarTotalizadorCadastroVisitante';
const MES = { codigoMes: 'M-03', descricaoMes: 'MARÇO', totalCadastrosCulto: 3, totalCadastrosPg: 0 };

test.beforeEach(async ({ page, servico, entrar, abrir }) => {
  await page.clock.setFixedTime('2026-05-10T12:00:00');
  servico.mudar(TOTAIS, { corpo: [MES] });
  await entrar();
  await abrir('/visitantesTotalizacao');
});

test('goes back year by year, and opens a month of the year on view', async ({ page, servico }) => {
  await page.getByRole('button', { name: 'Ano atual' }).click();
  await page.getByRole('button', { name: 'Ano Anterior' }).click();
  await page.getByRole('button', { name: 'Ano Anterior' }).click();
  await expect(page.getByRole('heading', { name: 'Visitantes em: 2024' })).toBeVisible();
  expect(servico.pedidosDe(TOTAIS).map(({ endereco }) => endereco.slice(-4))).toEqual(['2026', '2025', '2024']);

  const visitante = { codigo: 301, nome: 'Alice Ramos', descArrolamento: 'VISITANTE' };
  const visitantesCulto = [
    { data: '2024-03-03T00:00:00', visitantes: null },
    { data: '2024-03-05T00:00:00', visitantes: [visitante] },
  ];
  const corpo = { visitantesCulto };
  servico.mudar('ListarDetalhesVisitantesMensal', { corpo });
  await page.getByRole('button', { name: 'Março Celebrações 3' }).click();
  await expect(page.getByText('05/03/2024 (1)')).toBeVisible();
  expect(servico.pedidosDe('ListarDetalhesVisitantesMensal')[0].endereco).toContain(
    '?anoReferencia=2024&mesReferencia=M-03',
  );
  await abrirAba(page, 'Células');
  await expect(page.getByText('Não existem visitantes registrados em Células!')).toBeVisible();

  await abrirAba(page, 'Celebrações');
  await page.getByRole('button', { name: 'Alice Ramos' }).click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await expect.poll(() => servico.pedidosDe('BuscarDadosPessoais')[0]?.endereco).toContain('CodigoPessoa=301');
});

test('shows no month of another year when a year cannot be read', async ({ page, servico }) => {
  await expect(page.getByText('Março')).toBeVisible();
  servico.mudar(TOTAIS, { queda: true });
  await page.getByRole('button', { name: 'Ano Anterior' }).click();
  await expect(listaFalhou(page)).toBeVisible();
  await expect(page.getByText('Março')).toBeHidden();
  servico.mudar(TOTAIS, { corpo: [] });
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByText('Nenhum visitante foi registrado em 2025.')).toBeVisible();
});

test('registers a visitor only of a chosen celebration, and counts them afterwards', async ({ page, servico }) => {
  const corpo = [{ codigo: 12, descricao: 'Celebração da noite' }];
  servico.mudar('ListarCalendarioCulto60Dias', { corpo });
  await page.getByRole('button', { name: 'Novo' }).click();
  await page.getByRole('button', { name: 'Cadastrar Visitante' }).click();
  await expect(page.getByText('Selecione a celebração.')).toBeVisible();

  await escolher(page, 'Qual celebração o visitante estava presente?', 'Celebração da noite');
  await page.getByRole('button', { name: 'Cadastrar Visitante' }).click();
  await expect(page).toHaveURL(/cadastroVisitante$/);
  await expect(page.locator('ion-modal')).toHaveCount(0);

  servico.mudar(TOTAIS, { corpo: [{ ...MES, totalCadastrosCulto: 4 }] });
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Março Celebrações 4' })).toBeVisible();
});
