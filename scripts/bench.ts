import { chromium, type Browser, type Page } from '@playwright/test';
import { execFileSync } from 'node:child_process';
import { servirAplicativo } from '../local/aplicativo.ts';
import { ServicoLocal } from '../local/servico.ts';
import { acharChromium } from './chromium.ts';

// Figures for comparing before and after a change: a phone's speed, a finished build. They judge nothing.

const LENTIDAO = 6;
const REPETICOES = 5;
const LINHAS = 300;
const TELAS = 50;

const mediana = (valores: number[]) => valores.toSorted((a, b) => a - b)[Math.floor(valores.length / 2)];
const imprimir = (nome: string, valor: string) => console.log(`${nome.padEnd(58)} ${valor.padStart(10)}`);

execFileSync('ng', ['build', '--configuration', 'testes'], { stdio: 'ignore' });
const servico = await new ServicoLocal().iniciar();
const aplicativo = await servirAplicativo('dist/testes', servico);
const navegador = await chromium.launch({ executablePath: acharChromium() });

const visitante = await medirPrimeiraTela(navegador);
imprimir('First screen, signed out: drawn', `${visitante.desenhada} ms`);
imprimir('First screen, signed out: cover gone', `${visitante.descoberta} ms`);
const membro = await medirPrimeiraTela(navegador, 'sessao-101');
imprimir('First screen, signed in: drawn', `${membro.desenhada} ms`);
imprimir('First screen, signed in: cover gone', `${membro.descoberta} ms`);
for (const [nome, pagina] of Object.entries({ 'cards of our own': 'cartoes', 'framework rows': 'ion-items' })) {
  imprimir(`${LINHAS} ${nome}: drawn`, `${await medirLista(navegador, `/amostras/lista-${pagina}`)} ms`);
}
imprimir(`Memory after opening and closing ${TELAS} screens`, `+${await medirMemoria(navegador)} MB`);

await navegador.close();
await Promise.all([aplicativo.parar(), servico.parar()]);

async function abrir(browser: Browser, token?: string, lentidao = LENTIDAO): Promise<Page> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'pt-BR' });
  const page = await context.newPage();
  const cdp = await context.newCDPSession(page);
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: lentidao });
  await page.addInitScript((sessao) => {
    if (sessao) {
      localStorage.setItem('KeyToken', sessao);
    }
  }, token);
  return page;
}

/** Milliseconds from the opening of the page until the start page is drawn, and until the cover is gone. */
async function medirPrimeiraTela(browser: Browser, token?: string) {
  const tempos: { desenhada: number; descoberta: number }[] = [];
  for (let vez = 0; vez < REPETICOES; vez++) {
    const page = await abrir(browser, token);
    await page.goto(aplicativo.endereco, { waitUntil: 'commit' });
    const quando = (seletor: string) =>
      page.waitForFunction((s) => document.querySelector(s) && Math.round(performance.now()), seletor, {
        polling: 'raf',
      });
    const [desenhada, descoberta] = await Promise.all([
      quando('ion-router-outlet .ion-page:not(.ion-page-invisible) ion-content *'),
      quando('body > .preloader-hidden'),
    ]);
    tempos.push({ desenhada: await desenhada.jsonValue(), descoberta: await descoberta.jsonValue() } as never);
    await page.context().close();
  }
  return {
    desenhada: mediana(tempos.map((tempo) => tempo.desenhada)),
    descoberta: mediana(tempos.map((tempo) => tempo.descoberta)),
  };
}

/** The sample pages draw their rows on a click and write down how long it took. */
async function medirLista(browser: Browser, endereco: string): Promise<number> {
  const tempos: number[] = [];
  servico.dados.portal['paginaInicial'] = endereco;
  for (let vez = 0; vez < REPETICOES; vez++) {
    const page = await abrir(browser);
    await page.goto(aplicativo.endereco);
    await page.locator('body > .preloader-hidden').waitFor({ state: 'attached' });
    await page.getByRole('button', { name: 'Desenhar' }).click();
    tempos.push(Number(await page.getByTestId('tempo').textContent()));
    await page.context().close();
  }
  delete servico.dados.portal['paginaInicial'];
  return mediana(tempos);
}

async function medirMemoria(browser: Browser): Promise<number> {
  const page = await abrir(browser, 'sessao-101', 1);
  await page.goto(aplicativo.endereco);
  await page.locator('body > .preloader-hidden').waitFor({ state: 'attached' });
  const cdp = await page.context().newCDPSession(page);
  const memoria = async () => {
    await cdp.send('HeapProfiler.collectGarbage');
    return (await cdp.send('Runtime.getHeapUsage')).usedSize / 2 ** 20;
  };
  const tela = page.locator('app-alterarsenha');
  const abrirEFechar = async (vezes: number) => {
    for (let vez = 0; vez < vezes; vez++) {
      // As the browser's "forward" does, without loading the page anew.
      await page.evaluate(() => {
        history.pushState(null, '', '/r/Home.Password');
        dispatchEvent(new PopStateEvent('popstate'));
      });
      await tela.waitFor();
      await page.goBack();
      await tela.waitFor({ state: 'detached' });
    }
  };
  await abrirEFechar(5); // what is loaded once does not count
  const antes = await memoria();
  await abrirEFechar(TELAS);
  return Math.round((await memoria()) - antes);
}
