import { expect, test, type Page } from '../base.ts';

const quadro = (endereco: string) => `<p><iframe src="${endereco}"></iframe></p>`;

async function abrirDoMenu(page: Page, opcao: string): Promise<void> {
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('navigation', { name: 'Menu principal' }).getByText(opcao).click();
}

test('plays a video in its frame and stops it when the person moves on', async ({ page, servico, abrir }) => {
  await abrir('/home');
  await page.getByRole('button', { name: 'A semente: quando a noite parece longa' }).click();
  await expect(page).toHaveURL(/\/r\/homedetalhe\/1\?detalhe=video&codIgreja=1&origem=1$/);
  await expect(page.getByRole('heading', { name: 'A semente: quando a noite parece longa' })).toBeVisible();
  await expect(page.locator('iframe')).toHaveAttribute('src', /caminho\.webm$/);
  expect(servico.pedidos.at(-1)?.endereco).toBe('ObterMediaPorCodigo?codigo=1&tipo=video&codIgreja=1');
  await abrirDoMenu(page, 'Vídeos');
  await expect(page).toHaveURL(/\/r\/homevideos$/);
  // The video's page stays in the stack, but its player is gone until the person comes back.
  await expect(page.locator('iframe')).toHaveCount(0);
  await page.goBack();
  await expect(page.locator('iframe')).toBeVisible();
});

test('shows an audio item or a video, not the other one with the same code that was opened before', async ({
  page,
  abrir,
}) => {
  await abrir('/home');
  await page.getByRole('button', { name: 'A semente: quando a noite parece longa' }).click();
  const titulo = page.locator('app-detalhe h1');
  await expect(titulo).toHaveText('A semente: quando a noite parece longa');
  await abrirDoMenu(page, 'Áudios');
  await page.getByRole('button', { name: 'Conversa na Vereda' }).first().click();
  await expect(page).toHaveURL(/homedetalhe\/1\?detalhe=audio/);
  await expect(titulo).toContainText('Conversa na Vereda');
  await expect(page.locator('audio')).toBeAttached();

  await abrirDoMenu(page, 'Vídeos');
  await expect(page).toHaveURL(/homevideos$/);
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Destaques' })).toBeVisible();
  await page.goBack();
  await expect(titulo).toContainText('Conversa na Vereda');
  await page.goBack();
  await expect(page).toHaveURL(/homeaudio$/);
  await page.goBack();
  await expect(titulo).toHaveText('A semente: quando a noite parece longa');
});

test('runs nothing that the text of a video brings along', async ({ page, servico, abrir }) => {
  const avisos: string[] = [];
  page.on('dialog', (aviso) => {
    avisos.push(aviso.message());
    void aviso.dismiss();
  });
  const perigo = `<img src="x" onerror="alert('imagem')"><iframe src="javascript:alert('quadro')"></iframe>`;
  const corpo = {
    codigo: 1,
    tipo: 'Embedded',
    titulo: 'Mensagem',
    url: perigo,
    descricao: `<b>Oi</b>${perigo}`,
    origem: 1,
  };
  servico.mudar('ObterMediaPorCodigo', { corpo });
  await abrir('/homedetalhe/1?detalhe=video&origem=2&codIgreja=15');
  await expect(page.getByText('Oi', { exact: true })).toBeVisible();
  await expect(page.locator('iframe')).toHaveCount(0);
  expect(avisos).toEqual([]);
  expect(servico.pedidos.at(-1)?.endereco).toBe('ObterMediaPorCodigo?codigo=1&tipo=video&codIgreja=0&origem=2');
});

test('plays on the phone what can be played there', async ({ page, servico, telefone, abrir }) => {
  const video = {
    codigo: 1,
    tipo: 'Video',
    titulo: 'Mensagem',
    urlThumbnail: 'x.jpg',
    url: 'https://videos.example/1',
  };
  servico.mudar('ObterMediaPorCodigo', { corpo: { ...video, youtubeIframe: quadro('https://videos.example/e/1') } });
  await abrir('/homedetalhe/1?detalhe=video');
  await page.getByRole('button', { name: 'Assistir' }).click();
  await expect
    .poll(() => telefone.chamadas.find(({ metodo }) => metodo.startsWith('InAppBrowser'))?.opcoes)
    .toEqual({ url: 'https://videos.example/1' });
  servico.mudar('ObterMediaPorCodigo', { corpo: { ...video, urlThumbnail: null } });
  await abrir('/homedetalhe/1?detalhe=video');
  await expect(page.getByRole('button', { name: 'Assistir' })).toBeVisible();

  const embutido = { ...video, tipo: 'EMBEDDED', url: quadro('//videos.example/a') + quadro('//videos.example/b') };
  servico.mudar('ObterMediaPorCodigo', { corpo: embutido });
  await page.route('https://videos.example/**', (rota) => rota.fulfill({ body: 'player' }));
  await abrir('/homedetalhe/1?detalhe=video');
  await expect(page.locator('iframe')).toHaveAttribute('src', 'https://videos.example/a');
});

test('plays a sound, and those in its text, until the person opens another screen', async ({
  page,
  servico,
  abrir,
}) => {
  const som = `${servico.dados.enderecoDosArquivos}audio/oracao-da-noite.mp3`;
  servico.mudarTexto = (texto, chave) =>
    chave === 'descricao' ? `<audio autoplay><source src="${som}"></audio>` : texto;
  const sons = page.locator('app-detalhe audio');
  const tocando = () => sons.evaluateAll((todos: HTMLAudioElement[]) => todos.map(({ paused }) => !paused));
  await abrir('/homeaudio');
  await page.getByRole('button', { name: 'Conversa na Vereda' }).first().click();
  await expect.poll(tocando).toEqual([true, false]);
  await sons.last().evaluate((audio: HTMLAudioElement) => audio.play());
  await abrirDoMenu(page, 'Vídeos');
  await expect(page).toHaveURL(/\/r\/homevideos$/);
  await expect.poll(tocando).toEqual([false, false]);
});

test('opens the file of a news item', async ({ page, servico, abrir }) => {
  await abrir('/homedetalhe/1?detalhe=boletim');
  await expect(page.getByRole('heading', { name: /Agenda de/ })).toBeVisible();
  await page.getByRole('button', { name: 'Abrir boletim' }).click();
  await expect(page).toHaveURL(/\/viewPdf\?file=.*boletim\.pdf&back=/);

  servico.mudar('ObterBoletimEletronico', { queda: true });
  await abrir('/homedetalhe/99?detalhe=boletim');
  const deNovo = page.getByRole('button', { name: 'Tentar novamente' });
  await expect(deNovo).toBeVisible();
  servico.mudar('ObterBoletimEletronico', { corpo: '"Erro interno"' });
  await deNovo.click();
  await expect(page.getByText('Erro interno')).toBeVisible();
  servico.mudar('ObterBoletimEletronico', { corpo: null });
  await deNovo.click();
  await expect(page.getByText('Nenhum resultado foi encontrado.')).toBeVisible();
});
