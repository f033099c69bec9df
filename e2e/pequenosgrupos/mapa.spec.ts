import { abrirSubmenu, campo, escolher, expect, responder, test, type Page, toast } from '../base.ts';

const MAPA = '/Home.PequenosGruposMapa';
const marcador = (page: Page, titulo: string) => page.locator('app-mapa').getByRole('button', { name: titulo });
const janela = (page: Page) => page.locator('app-janela-pontos');

async function filtrar(page: Page, escolha: () => Promise<void>) {
  await page.getByRole('button', { name: /Filtros$/ }).click();
  await escolha();
  const achados = page.waitForResponse(/ListarEnderecoMapa/);
  await page.getByRole('button', { name: 'Procurar', exact: true }).click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  await achados; // until then the former markers may be there
}

test.beforeEach(({ entrar }) => entrar());

test('finds a group on the map by weekday, and asks to join it', async ({ page, servico, abrir }) => {
  await abrir('/home');
  await page.getByRole('button', { name: 'Abrir o menu' }).click();
  await abrirSubmenu(page, 'Procurar Células');
  await page.getByRole('link', { name: 'Por Geolocalização' }).click();
  await expect(marcador(page, 'lugares próximos').first()).toBeVisible();

  await filtrar(page, () => escolher(page, 'Dia do Encontro', 'Domingo'));
  expect(servico.pedidosDe('ListarEnderecoMapa').at(-1)?.endereco).toMatch(/&diaSemana=0$/);
  await expect(marcador(page, 'lugares próximos')).toHaveCount(0);
  await marcador(page, 'Fonte de Jacó').click();
  await expect(janela(page)).toContainText('Domingo / 20:00');
  await janela(page).getByRole('button', { name: 'Participar' }).click();
  await expect(page.getByText('Confirma a inscrição em Fonte de Jacó?')).toBeVisible();
  await responder(page, 'Sim');
  await expect(toast(page, 'Inscrição realizada com sucesso!')).toBeVisible();
  expect(servico.pedidosDe('SalvarInscricaoMapaPG')).toHaveLength(1);
  expect(servico.pedidosDe('ListarEnderecoMapa')).toHaveLength(2);

  await filtrar(page, () => escolher(page, 'Dia do Encontro', 'Domingo'));
  await marcador(page, 'Fonte de Jacó').click();
  await expect(janela(page).getByRole('button')).toHaveText(['Indicar']);
});

test('two groups in one house are two groups, whatever their names', async ({ page, servico, abrir }) => {
  const nome = 'Ágape <b>jovem</b>';
  const pg = servico.dados.grupos.lista.find(({ codPG }) => codPG === 22);
  Object.assign(pg ?? {}, { descPG: nome });
  await abrir(MAPA);
  await marcador(page, 'lugares próximos').first().waitFor();
  await filtrar(page, () => campo(page, 'Nome do Grupo').fill('ág'));
  await marcador(page, '2 lugares próximos').click();
  await marcador(page, 'MÚLTIPLOS ENCONTRADOS').last().click();

  const agape = janela(page).locator('section', { hasText: nome });
  const agua = janela(page).locator('section', { hasText: 'Água Viva' });
  await agape.getByRole('button', { name: 'Participar' }).click();
  await expect(page.getByText(`Confirma a inscrição em ${nome}?`)).toBeVisible();
  await responder(page, 'Sim');
  await expect(toast(page, 'Inscrição realizada com sucesso!')).toBeVisible();

  await marcador(page, 'MÚLTIPLOS ENCONTRADOS').last().click();
  await agua.getByRole('button', { name: 'Participar' }).click();
  await responder(page, 'Sim');
  await expect.poll(() => servico.pedidosDe('SalvarInscricaoMapaPG').length).toBe(2);
  expect(servico.pedidosDe('SalvarInscricaoMapaPG').map(({ endereco }) => endereco.split('=')[1])).toEqual([
    '22',
    '21',
  ]);

  await agape.getByRole('button', { name: 'Indicar' }).click();
  await campo(page, 'Nome do Indicado').fill('Tomé');
  await campo(page, 'Celular').pressSequentially('11987654321');
  await campo(page, 'e-mail').fill('tome@veredaviva.example');
  await page.getByRole('button', { name: 'Enviar Indicação' }).click();
  await expect(toast(page, 'Indicação enviada com sucesso!')).toBeVisible();
  expect(servico.pedidosDe('EnviarNovaIndicacaoPG')[0].corpo).toMatchObject({ CodigoPG: 22 });
});

test('a search that finds nothing leaves no markers, and the map opens again', async ({ page, servico, abrir }) => {
  const marcadores = page.locator('app-mapa').getByRole('button', { name: /lugares|Igreja|Betânia/ });
  await page.route('**/maps/api/js?*', (rota) => rota.abort(), { times: 1 });
  await abrir(MAPA);
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(marcadores.first()).toBeVisible();

  servico.mudar('ListarEnderecoMapa', { corpo: [], vezes: 1 });
  await filtrar(page, () => campo(page, 'Bairro').fill('Lua'));
  expect(servico.pedidosDe('ListarEnderecoMapa').at(-1)?.endereco).toContain('&descBairro=Lua&');
  await expect(page.getByText('Nenhum grupo encontrado para apresentação.')).toBeVisible();
  await expect(marcadores).toHaveCount(0);
  await page.getByRole('button', { name: 'Todos' }).click();
  await expect(marcadores.first()).toBeVisible();

  await page.getByRole('button', { name: 'Abrir o menu' }).click();
  await page.getByRole('link', { name: 'Destaques' }).click();
  await expect(page.locator('app-mapa')).toHaveCount(0);
  await page.getByRole('button', { name: 'Abrir o menu' }).click();
  await abrirSubmenu(page, 'Procurar Células');
  await page.getByRole('link', { name: 'Por Geolocalização' }).click();
  await expect(marcadores.first()).toBeVisible();
  await filtrar(page, () => campo(page, 'Nome do Grupo').fill('nenhum'));
  await marcador(page, 'Igreja Vereda Viva').click();
  await expect(janela(page)).toContainText('Rua das Acácias');
  await expect(janela(page).getByRole('button')).toHaveCount(0);
});
