import { escolherAcao, expect, test } from '../base.ts';

const PLATAFORMA = 'https://www.youtube.com';
const quadro = (endereco: string) => `<iframe src="${endereco}"></iframe>`;

test('on an iPhone, where the platform plays nothing, its videos open on their own page', async ({
  page,
  context,
  servico,
  telefone,
  entrar,
  abrir,
}) => {
  await context.addInitScript(() => Object.assign(Reflect.get(window, 'CapacitorCustomPlatform'), { name: 'ios' }));
  await context.route('https://i.ytimg.com/**', (rota) => rota.fulfill({ path: 'src/assets/logoPortal.png' }));
  await context.route(/player\.example/, (rota) => rota.fulfill({ body: 'Player' }));
  servico.config = { ...servico.config, videoPlayerUrl: PLATAFORMA };
  servico.mudar('ObterAulaEad', { corpo: { descricao: 'Aula', youtubeIframe: quadro(`${PLATAFORMA}/embed/aula`) } });
  const outro = 'https://player.example/1';
  servico.dados.financas.campanhas[0].descricao = `Veja ${quadro(`${PLATAFORMA}/embed/obra`)} ${quadro(outro)}`;
  await entrar();

  const metodo = 'InAppBrowser.openInExternalBrowser';
  const abriu = (url: string) => expect.poll(() => telefone.chamadas).toContainEqual({ metodo, opcoes: { url } });

  await abrir('/homeaovivo');
  await page.getByRole('button', { name: 'Assistir' }).click();
  await abriu(`${PLATAFORMA}/channel/canal-vereda-viva/live`);

  await abrir('/ensinoaula/62/81');
  await expect(page.locator('app-video img')).toHaveAttribute('src', 'https://i.ytimg.com/vi/aula/hqdefault.jpg');
  await page.getByRole('button', { name: 'Assistir' }).click();
  await abriu(`${PLATAFORMA}/watch?v=aula`);

  await abrir('/campanhas');
  await page.getByRole('button', { name: 'Ações de Construção' }).click();
  await escolherAcao(page, 'Detalhes');
  await page.getByRole('link', { name: 'Assistir ao vídeo' }).click();
  await abriu(`${PLATAFORMA}/watch?v=obra`);
  await expect(page.locator('campanhas-detalhes iframe')).toHaveAttribute('src', outro);
});

test('a player opens the page of its video in a window that is not held back', async ({
  page,
  context,
  servico,
  abrir,
}) => {
  const site = 'https://videos.example';
  // With this header a browser refuses to show the page in a window that keeps the limits of the player.
  const headers = { 'Cross-Origin-Opener-Policy': 'same-origin-allow-popups' };
  await context.route(`${site}/**`, (rota) => {
    const noPlayer = rota.request().url().includes('/embed/');
    const body = noPlayer ? '<a href="/watch" target="_blank">Assistir no site</a>' : 'Site aberto';
    return rota.fulfill({ contentType: 'text/html', headers, body });
  });
  servico.config = { videoPlayerUrl: site };
  await abrir('/homeaovivo');
  const [janela] = await Promise.all([
    page.waitForEvent('popup'),
    page.frameLocator('app-video iframe').getByText('Assistir no site').click(),
  ]);
  await expect(janela.getByText('Site aberto')).toBeVisible();
});
