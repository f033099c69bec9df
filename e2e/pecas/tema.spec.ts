import { expect, test } from '../base.ts';

/** Replaces the church's colours by ones that nothing else has, to see which class uses which. */
const CORES = {
  '--cor-geral-destaque': 'rgb(1, 1, 1)',
  '--cor-contrate-destaque': 'rgb(2, 2, 2)',
  '--cor-btn-border': 'rgb(3, 3, 3)',
  '--cor-fontes-titulos': 'rgb(4, 4, 4)',
  '--cor-fontes-labels': 'rgb(5, 5, 5)',
  '--cor-fontes-normal': 'rgb(6, 6, 6)',
  '--background-conteudo-geral': 'rgb(7, 7, 7)',
};
const [DESTAQUE, CONTRASTE, BORDA, TITULOS, LABELS, NORMAL, FUNDO] = Object.values(CORES);

const CLASSES: Record<string, Record<string, string>> = {
  'btn-destaque-normal': { backgroundColor: DESTAQUE, color: CONTRASTE, borderTopWidth: '1px', borderRadius: '10px' },
  'btn-destaque-alternativo': { backgroundColor: DESTAQUE, color: CONTRASTE, borderTopWidth: '1px' },
  'btn-fill-titulo': { backgroundColor: CONTRASTE, color: DESTAQUE, borderRadius: '10px' },
  'btn-outline-normal': { color: BORDA, borderTopColor: BORDA, borderTopWidth: '2px', borderRadius: '35px' },
  'btn-outline-alternativo': { color: TITULOS, borderTopColor: TITULOS, borderRadius: '35px' },
  'btn-outline-titulos': { color: TITULOS, borderTopColor: BORDA, borderRadius: '35px' },
  'card-comum': { backgroundColor: DESTAQUE, color: CONTRASTE },
  ionCardContent: { minHeight: '80px' },
  'card-textos': { color: CONTRASTE },
  titulo: { color: CONTRASTE },
  'cor-textos-titulos': { color: TITULOS },
  'cor-textos-label': { color: LABELS },
  'cor-textos-normal': { color: NORMAL },
  'texto-weight-700': { fontWeight: '700' },
  'la-md': { fontSize: '24px' },
  acoes: { fontSize: '20px' },
  clickable: { cursor: 'pointer' },
  'header-subpagina': { marginLeft: '11px' },
  'acoes-header-subpagina': { fontSize: '25px' },
  'toolbar-segments': { backgroundColor: FUNDO },
  badge: { backgroundColor: CONTRASTE, color: DESTAQUE, borderTopColor: DESTAQUE },
  iosToggle: { width: '50px', height: '25px' },
  'p-5': { paddingLeft: '5px' },
  'p-10': { paddingLeft: '10px' },
  'm-10': { marginLeft: '10px' },
  'pl-10': { paddingLeft: '10px' },
  'pr-10': { paddingRight: '10px' },
  'pt-10': { paddingTop: '10px' },
  'pb-10': { paddingBottom: '10px' },
  'ml-10': { marginLeft: '10px' },
  'mr-10': { marginRight: '10px' },
  'mt-10': { marginTop: '10px' },
  'mb-10': { marginBottom: '10px' },
  'mr-2': { marginRight: '8px' },
  'text-center': { textAlign: 'center' },
  'd-none': { display: 'none' },
  bold: { fontWeight: '700' },
};

test('the church’s colours reach every global class, on the page and in overlays', async ({ page, abrir }) => {
  await abrir('/amostras/campos');
  await page.getByRole('button', { name: 'Data de nascimento' }).click();
  await expect(page.locator('ion-datetime')).toBeVisible();
  const estilos = await page.evaluate(
    ({ cores, classes }) => {
      Object.entries(cores).forEach(([nome, cor]) => document.documentElement.style.setProperty(nome, cor));
      const ler = (onde: string) =>
        Object.fromEntries(
          Object.entries(classes).map(([classe, esperado]) => {
            const elemento = document.createElement('div');
            elemento.className = classe;
            document.querySelector(onde)?.append(elemento);
            const estilo = getComputedStyle(elemento);
            return [classe, Object.fromEntries(Object.keys(esperado).map((nome) => [nome, estilo[nome as 'color']]))];
          }),
        );
      return [ler('ion-content'), ler('ion-modal .ion-page')];
    },
    { cores: CORES, classes: CLASSES },
  );
  expect(estilos).toEqual([CLASSES, CLASSES]);
});

test('stays light where a browser darkens pages on a dark phone', async ({ page, abrir }) => {
  await page.emulateMedia({ colorScheme: 'dark' });
  const navegador = await page.context().newCDPSession(page);
  for (const tela of ['/amostras/campos', '/Home.Institucional']) {
    await abrir(tela);
    await page.waitForLoadState('networkidle');
    const claro = await page.screenshot();
    await navegador.send('Emulation.setAutoDarkModeOverride', { enabled: true });
    expect((await page.screenshot()).equals(claro), tela).toBe(true);
    await navegador.send('Emulation.setAutoDarkModeOverride', {});
  }
});

test('in high contrast, a switch and a tab show whether they are chosen', async ({ page, entrar, abrir }) => {
  await page.emulateMedia({ forcedColors: 'active' });
  await entrar();
  await abrir('/Home.Configuracao');
  const chave = (ligada: boolean) => page.getByRole('switch', { checked: ligada }).first().screenshot();
  expect((await chave(true)).equals(await chave(false))).toBe(false);

  const guia = page.getByRole('button', { name: 'Notificações', exact: true });
  const escolhida = await guia.screenshot();
  await page.getByRole('button', { name: 'Pessoais' }).click();
  await expect(guia).toHaveAttribute('aria-current', 'false');
  expect((await guia.screenshot()).equals(escolhida)).toBe(false);
});
