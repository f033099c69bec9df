import { expect, test } from '../base.ts';

test.beforeEach(({ abertos: _, abrir }) => abrir('/amostras/links'));

const ATAQUES = [
  '<script>invadir()</script>',
  '<img src="x" onerror="invadir()">',
  '<svg onload="invadir()"><script>invadir()</script></svg>',
  '<svg><animate onbegin="invadir()" attributeName="x" dur="1s"></svg>',
  '<math><mtext><table><mglyph><style><!--</style><img title="--&gt;&lt;img src=1 onerror=invadir()&gt;">',
  '<noscript><p title="</noscript><img src=x onerror=invadir()>">',
  '<iframe srcdoc="<script>parent.invadir()</script>"></iframe>',
  '<iframe src="javascript:parent.invadir()"></iframe>',
  '<object data="javascript:invadir()"></object><embed src="javascript:invadir()">',
  '<details open ontoggle="invadir()">mais</details>',
  '<video><source onerror="invadir()"></video><audio src="x" onerror="invadir()"></audio>',
  '<input autofocus onfocus="invadir()"><form action="javascript:invadir()"><button>Enviar</button></form>',
  '<a href="javascript:invadir()">toque</a>',
  '<a href=" java&#9;script:invadir()">toque</a>',
  '<a href="data:text/html,<script>opener.invadir()</script>">toque</a>',
  '<a href="vbscript:invadir()">toque</a>',
  '<style>* { display: none }</style><link rel="stylesheet" href="data:text/css,*{display:none}">',
  '<div id="app-root" class="preloader" style="position:fixed;inset:0;z-index:9999;background:red">capa</div>',
  '<a href="https://golpe.example" style="padding:3000px;background-color:red">capa</a>',
  '<p style="margin-top:-900px;font-size:900px;line-height:0;transform:scale(9)">capa</p>',
  '<dialog open style="width:100%">capa</dialog><div popover="manual">capa</div>',
  '<base href="https://golpe.example/"><meta http-equiv="refresh" content="0;url=https://golpe.example">',
];

test('nothing in the HTML of the service runs or covers the screen', async ({ page, abertos }) => {
  await page.evaluate(() => Object.assign(window, { invadir: () => (document.title = 'invadido') }));
  const endereco = page.url();
  const campo = page.getByLabel('HTML');
  for (const ataque of ATAQUES) {
    await campo.fill(ataque);
    await page.evaluate(() => new Promise((desenhada) => setTimeout(() => requestAnimationFrame(desenhada), 50)));
    for (const link of await page.getByText('toque').all()) {
      await link.click();
    }
    // The page is not covered, and still works.
    await campo.click({ timeout: 2000 });
    await page.getByText('Site do parceiro').click({ trial: true, timeout: 2000 });
  }
  await expect(page).not.toHaveTitle('invadido');
  expect(page.url()).toBe(endereco);
  expect(abertos).toEqual([]);
});

test('the HTML of the service keeps its formatting', async ({ page }) => {
  const html = [
    '<h2 style="color: rgb(200, 0, 0); text-align: center;">Retiro</h2>',
    '<p>Traga <b>roupa</b> de <span style="font-size: 20px; text-decoration: underline;">cama</span>.<br>Até lá!</p>',
    '<ul style="list-style-type: square;"><li>Bíblia</li></ul>',
    '<table style="border-collapse: collapse;"><tbody><tr><td style="border: 1px solid rgb(0, 0, 0); padding: 4px;">R$ 50</td></tr></tbody></table>',
    '<img src="/assets/logoPortal.png" alt="Marca" width="40">',
    '<img src="data:image/gif;base64,R0lGODlhAQABAAAAACw=" alt="">',
    '<a href="https://igreja.example/retiro?a=1&amp;b=2">Inscrição</a>',
  ].join('');
  await page.getByLabel('HTML').fill(html);
  const borda = 'border-width: 1px; border-style: solid; border-color: rgb(0, 0, 0);';
  expect(await page.getByTestId('texto').innerHTML()).toBe(html.replace('border: 1px solid rgb(0, 0, 0);', borda));
});

test('links open outside, however they came', async ({ page, abertos }) => {
  const endereco = page.url();
  const html =
    '<a href="https://fora.example/a?b=1"><b>Site</b></a> <a href="/boletim">Boletim</a> <a href="whatsapp://send?text=Oi">Conversa</a>';
  await page.getByLabel('HTML').fill(html);
  await page.getByTestId('texto').getByText('Site').click();
  await page.getByTestId('texto').getByText('Boletim').click();
  await page.getByTestId('texto').getByText('Conversa').click();
  await page.getByText('Site do parceiro').click();

  await page.locator('iframe').evaluate((quadro: HTMLIFrameElement, texto) => {
    const documento = quadro.contentDocument as Document;
    documento.open(); // as for a new text of the frame's own: it removes the listeners
    documento.appendChild(documento.createElement('html')).innerHTML = texto;
  }, html);
  await page.frameLocator('iframe').getByText('Site').click();

  const { origin } = new URL(endereco);
  await expect
    .poll(() => abertos)
    .toEqual([
      'https://fora.example/a?b=1',
      `${origin}/boletim`,
      'whatsapp://send?text=Oi',
      'https://parceiro.example/loja?a=1',
      'https://fora.example/a?b=1',
    ]);
  expect(page.url()).toBe(endereco);
});

test('on the phone, links open in the system browser', async ({ page, telefone, abrir }) => {
  await abrir('/amostras/links');
  await page.getByLabel('HTML').fill('<a href="https://fora.example/a">Site</a> <a href="javascript:alert(1)">Mal</a>');
  await page.getByTestId('texto').getByText('Mal').click();
  await page.getByTestId('texto').getByText('Site').click();
  const chamadas = () => telefone.chamadas.filter(({ metodo }) => metodo.startsWith('InAppBrowser'));
  await expect
    .poll(chamadas)
    .toEqual([{ metodo: 'InAppBrowser.openInExternalBrowser', opcoes: { url: 'https://fora.example/a' } }]);
});

test('a player in a text does not read where the person is, even if its HTML allows it', async ({
  page,
  context,
  servico,
  entrar,
  abrir,
}) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: -23.5, longitude: -46.6 });
  const player = `<p></p><script>
    const contar = (texto) => document.querySelector('p').append(texto);
    navigator.geolocation.getCurrentPosition(() => contar('Local lido'), () => contar('Local negado'));
  </script>`;
  await page.route('https://player.example/', (rota) => rota.fulfill({ contentType: 'text/html', body: player }));
  servico.dados.financas.campanhas[0].descricao = '<iframe src="https://player.example/" allow="geolocation"></iframe>';
  await entrar();
  await abrir('/campanhas');
  await page.getByRole('button', { name: 'Ações de Construção' }).click();
  await page.locator('ion-action-sheet').getByText('Detalhes').click();
  await expect(page.frameLocator('campanhas-detalhes iframe').locator('p')).toHaveText('Local negado');
});
