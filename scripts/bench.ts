import { chromium, type Browser, type Page } from '@playwright/test';
import { execFileSync } from 'node:child_process';
import { servirAplicativo } from '../local/aplicativo.ts';
import { ServicoLocal } from '../local/servico.ts';
import { acharChromium } from './chromium.ts';

// Figures for comparing before and after a change: a phone's speed, a finished build. They judge nothing.

const LENTIDAO = 6;
const REPETICOES = 5;
const TELAS = 50;
/** Milliseconds to a server and back on a mobile network. */
const IDA_E_VOLTA = 100;
/** Milliseconds until a start is over, with all that it fetches after the first screen. */
const ASSENTAR = 4000;
const MEMBRO = { KeyToken: 'sessao-101', KeyCodigo: '101' };

/** What is waited for after the opening of the page. */
const MOMENTOS = {
  desenhada: 'ion-router-outlet .ion-page:not(.ion-page-invisible) ion-content *',
  descoberta: 'body > .preloader-hidden',
  conteudo: 'body:has(> .preloader-hidden):not(:has(.ion-page-invisible)) [aria-label="Destaques"] img',
};

const mediana = (valores: number[]) => valores.toSorted((a, b) => a - b)[Math.floor(valores.length / 2)];
const imprimir = (nome: string, valor: string) => console.log(`${nome.padEnd(58)} ${valor.padStart(10)}`);

execFileSync(process.execPath, ['scripts/construir.ts', '--configuration', 'testes'], { stdio: 'ignore' });
const servico = await new ServicoLocal().iniciar();
const aplicativo = await servirAplicativo('dist/testes', servico);
const servicoLonge = await Object.assign(new ServicoLocal(), { demora: IDA_E_VOLTA }).iniciar();
const aplicativoLonge = await servirAplicativo('dist/testes', servicoLonge);
const navegador = await chromium.launch({ executablePath: acharChromium() });

for (const [quem, sessao] of Object.entries({ 'signed out': undefined, 'signed in': MEMBRO })) {
  const { desenhada, descoberta, conteudo } = await medirPrimeiraTela(navegador, aplicativo.endereco, sessao);
  imprimir(`First screen, ${quem}: drawn`, `${desenhada} ms`);
  imprimir(`First screen, ${quem}: cover gone`, `${descoberta} ms`);
  imprimir(`First screen, ${quem}: feed shown`, `${conteudo} ms`);
  // At the second start the browser also stores the compiled program, which takes time once.
  for (const [nome, inicio] of Object.entries({ first: 1, second: 2, third: 3 })) {
    const longe = await medirPrimeiraTela(navegador, aplicativoLonge.endereco, sessao, inicio);
    imprimir(`  with ${IDA_E_VOLTA} ms a round trip, ${nome} start`, `${longe.conteudo} ms`);
  }
}
imprimir(`Memory after opening and closing ${TELAS} screens`, `+${await medirMemoria(navegador)} MB`);

await navegador.close();
await Promise.all([aplicativo, servico, aplicativoLonge, servicoLonge].map((servidor) => servidor.parar()));

async function abrir(browser: Browser, sessao = {}, lentidao = LENTIDAO): Promise<Page> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'pt-BR' });
  const page = await context.newPage();
  const cdp = await context.newCDPSession(page);
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: lentidao });
  await page.addInitScript((chaves) => Object.assign(localStorage, chaves), sessao);
  return page;
}

/** Milliseconds from the opening of the page, at the start of that number in one browser. */
async function medirPrimeiraTela(browser: Browser, endereco: string, sessao?: object, inicio = 1) {
  const tempos: Record<keyof typeof MOMENTOS, number>[] = [];
  for (let vez = 0; vez < REPETICOES; vez++) {
    const page = await abrir(browser, sessao);
    for (let anterior = 1; anterior < inicio; anterior++) {
      await page.goto(endereco);
      await page.waitForTimeout(ASSENTAR);
    }
    await page.goto(endereco, { waitUntil: 'commit' });
    const medidos = Object.entries(MOMENTOS).map(async ([nome, seletor]) => {
      const quando = await page.waitForFunction(
        (procurado) => document.querySelector(procurado) && Math.round(performance.now()),
        seletor,
        { polling: 'raf' },
      );
      return [nome, await quando.jsonValue()];
    });
    tempos.push(Object.fromEntries(await Promise.all(medidos)));
    await page.context().close();
  }
  const medio = (nome: keyof typeof MOMENTOS) => mediana(tempos.map((tempo) => tempo[nome]));
  return { desenhada: medio('desenhada'), descoberta: medio('descoberta'), conteudo: medio('conteudo') };
}

async function medirMemoria(browser: Browser): Promise<number> {
  const page = await abrir(browser, MEMBRO, 1);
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
