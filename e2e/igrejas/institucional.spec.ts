/*
 * These tests show a church's own HTML in a frame within the application and check what it may and
 * may not do there. The HTML comes from the portal's data, so each test sets it before opening the
 * screen. Links are followed through real windows or through the list of opened addresses, and
 * code that must not run would leave a trace in an array expected to stay empty. The later tests
 * cover forms, a foreign page that takes over the frame, and a return to the screen after the text
 * has changed.
 */
import { expect, passarUmMinuto, test } from '../base.ts';

/**
 * If this ran inside the frame, it would hand a value from the application's storage to `invadir`,
 * which the first test records. It holds no double quotes, so it fits into the attributes below.
 */
const INVADIR = 'invadir(parent.localStorage.KeyToken)';
/**
 * The page tries to run code from its load event, a script, a broken image and a link. It also
 * mixes link forms (HTML, SVG and a fragment) with video frames, one of which keeps its address in
 * `data-src`. The 3000px margin puts the last paragraph out of view, so that reaching it proves a
 * scroll.
 */
const PAGINA = `<!doctype html><html><head><style>body { margin: 40px }</style></head><body onload="${INVADIR}">
  <h2>Somos a Vereda Viva</h2><script>invadir(document.title)</script><img src="x" onerror="${INVADIR}">
  <a href="https://visite.example/mapa"><svg width="20" height="20"><use href="#alfinete" /></svg>Visite</a>
  <svg height="30"><a xlink:href="https://visite.example/desenho"><text y="20">Desenho</text></a></svg> <a href="javascript:${INVADIR}">Perigo</a> <a href="#fim">Fim</a>
  <iframe width="560" height="315" src="//www.youtube.com/embed/culto"></iframe> <iframe src="https://visite.example/mapa"></iframe>
  <iframe src="about:blank" data-src="https://www.youtube.com/embed/coral"></iframe>
  <p style="margin-top: 3000px" id="fim">Até domingo</p></body></html>`;

test.beforeEach(async ({ context, servico, entrar }) => {
  servico.dados.portal['institucional'] = PAGINA;
  // Set on the context so that it also covers the windows opened by links, not just the frames.
  await context.route(/visite\.example|youtube|ytimg/, (rota) => rota.fulfill({ body: 'Mapa' }));
  await entrar();
});

test('shows the church’s page apart from the application, and opens its links outside', async ({ page, abrir }) => {
  const invasoes: unknown[] = [];
  // An exposed function exists in every frame of the page, so the church's code would find it if
  // it ran; an empty array therefore means that it did not run.
  await page.exposeFunction('invadir', (achado: unknown) => invasoes.push(achado));
  const janelas: string[] = [];
  // Counts every window, including one that an unwanted step might open without being awaited.
  page.on('popup', (janela) => janelas.push(janela.url()));
  await abrir('/Home.Institucional');
  const pagina = page.frameLocator('iframe');
  await expect(pagina.getByText('Somos a Vereda Viva')).toBeVisible();
  // The page's own style asks for 40px, and the application's rule has to win.
  await expect(pagina.locator('body')).toHaveCSS('margin', '0px');

  await pagina.getByRole('link', { name: 'Perigo' }).click();
  // This message names an address and a base as a link request would, but comes from the
  // application's window and not from the frame, so it must open nothing.
  await page.evaluate(() =>
    window.postMessage({ href: 'https://visite.example/outra-janela', base: document.baseURI }, '*'),
  );
  await pagina.getByRole('link', { name: 'Fim' }).click();
  await expect(pagina.getByText('Até domingo')).toBeInViewport();
  for (const [nome, endereco] of [
    ['Desenho', 'https://visite.example/desenho'],
    ['Visite', 'https://visite.example/mapa'],
  ]) {
    const [janela] = await Promise.all([page.waitForEvent('popup'), pagina.getByText(nome, { exact: true }).click()]);
    await expect(janela).toHaveURL(endereco);
  }
  await expect(pagina.getByText('Até domingo')).toBeVisible();
  // The check needs a single match, so of the three frames only the map is left; both videos have
  // become links.
  await expect(pagina.locator('iframe')).toHaveAttribute('src', 'https://visite.example/mapa');
  const videos = pagina.getByRole('link', { name: 'Assistir ao vídeo' });
  // The address comes from `data-src`: embed/coral turns into watch?v=coral.
  await expect(videos.last()).toHaveAttribute('href', 'https://www.youtube.com/watch?v=coral');
  const [janela] = await Promise.all([page.waitForEvent('popup'), videos.first().click()]);
  await expect(janela).toHaveURL('https://www.youtube.com/watch?v=culto');
  // Three windows: the drawing, the map and the video. The script link, the posted message and the
  // fragment opened none.
  expect(janelas).toHaveLength(3);
  expect(invasoes).toEqual([]);
});

test('sends the forms of the church’s page, and lets none bring the application into its frame', async ({
  page,
  servico,
  abrir,
}) => {
  const enviados: unknown[] = [];
  await page.route('https://lista.example/', (rota) => {
    enviados.push(rota.request().postData());
    return rota.fulfill({ contentType: 'text/html', body: 'Recebido' });
  });
  // The first form names no address, so a plain submission would load the document's own address
  // in the frame. That "Assinar" can still be tapped afterwards shows that the church's page
  // stayed there.
  servico.dados.portal['institucional'] = `<form><button>Procurar</button></form>
    <form action="https://lista.example/" method="post" target="_blank"><input name="nome" value="Ana"><button>Assinar</button></form>`;
  await abrir('/Home.Institucional');
  const pagina = page.frameLocator('iframe');
  await pagina.getByText('Procurar').click();
  await pagina.getByText('Assinar').click();
  // The answer appears in the frame although the form asks for a new window.
  await expect(pagina.getByText('Recebido')).toBeVisible();
  expect(enviados).toEqual(['nome=Ana']);
  await page.evaluate(() => history.back()); // leads from the answer to the church's page
  await expect(pagina.getByText('Assinar')).toBeVisible();
});

test('obeys no foreign page to which the church’s own leads the frame', async ({ page, servico, abertos, abrir }) => {
  // Unlike the church's page, this one does run its script. It repeats its request every 100 ms,
  // so one is sure to arrive while the test listens.
  const alheia = `<h1>Outro site</h1><script>
    const pedir = () => parent.postMessage({ href: 'https://golpe.example/', base: document.baseURI }, '*');
    pedir();
    setInterval(pedir, 100);
  </script>`;
  await page.route('https://alheio.example/', (rota) => rota.fulfill({ contentType: 'text/html', body: alheia }));
  const pagina = page.frameLocator('iframe');
  // Waits until a message has really reached the application. Without this, an empty list of
  // opened addresses could just mean that nothing had been asked yet.
  const alheiaPediu = async () => {
    await expect(pagina.getByText('Outro site')).toBeVisible();
    await page.evaluate(() => new Promise((ouvida) => addEventListener('message', () => ouvida(true), { once: true })));
  };

  // The refresh takes the frame to the foreign page without any tap.
  servico.dados.portal['institucional'] = '<meta http-equiv="refresh" content="0;url=https://alheio.example/">';
  await abrir('/Home.Institucional');
  await alheiaPediu();
  expect(abertos).toEqual([]);

  servico.dados.portal['institucional'] =
    '<a href="https://alheio.example/" click>Parceiro</a> <a href="https://visite.example/mapa">Visite</a>';
  await abrir('/Home.Institucional');
  await pagina.getByText('Parceiro').click();
  await alheiaPediu();
  await page.evaluate(() => history.back()); // only the frame goes back, to the church's page, which is obeyed again
  await pagina.getByText('Visite').click();
  // Exactly one address: the church's link was obeyed, and none of the foreign page's repeated
  // requests was.
  await expect.poll(() => abertos).toEqual(['https://visite.example/mapa']);
});

test('shows the page once when the person comes back, as the church has it now', async ({ page, servico, abrir }) => {
  await abrir('/Home.Institucional');
  await page.frameLocator('iframe').getByText('Somos a Vereda Viva').waitFor();
  // Changed after the first showing, so the new text can only come from a later reading.
  servico.dados.portal['institucional'] = '<p>Mudamos de endereço</p>';
  await passarUmMinuto(page);
  await page.getByRole('button', { name: 'Abrir o menu' }).click();
  await page.getByRole('link', { name: 'Agenda Igreja' }).click();
  await page.getByRole('button', { name: 'Noite dos jovens' }).first().waitFor();
  await page.goBack();
  await expect(page.frameLocator('iframe').getByText('Mudamos de endereço')).toBeVisible();
  // The return must replace the old frame, not add a second one beside it.
  await expect(page.locator('app-institucional iframe')).toHaveCount(1);
});
