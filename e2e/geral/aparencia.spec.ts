import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type axe from 'axe-core';
import { expect, type Page } from '../base.ts';
import { anotarExcecoes, telas, test } from '../telas.ts';
import { dificeisDeTocar } from './toque.ts';

const AXE = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

const TOLERADO: axe.RunOptions['rules'] = {
  // The host page switches zooming off: the phone's own text size enlarges the application.
  'meta-viewport': { enabled: false },
  // The picture header of a page stands beside its content, and is no second banner.
  region: { enabled: false },
};

/** The structure that a PDF declares is not checked: it may name parts that the viewer has not drawn. */
const ALHEIO = '.pdfViewer .structTree';

const TAMANHOS = [
  { nome: 'phone', width: 390, height: 844, texto: '' },
  { nome: 'desktop', width: 1280, height: 800, texto: '' },
  { nome: 'phone with large text', width: 390, height: 844, texto: '200%' },
];

/** Barriers for people who don't see, hear or point, one line each. */
async function obstaculos(page: Page): Promise<string[]> {
  const { violations } = await page.evaluate(
    ([exclude, rules]) => (window as unknown as { axe: typeof axe }).axe.run({ exclude }, { rules }),
    [ALHEIO, TOLERADO] as const,
  );
  return violations.flatMap(({ id, nodes }) => nodes.map((no) => `${id}: ${no.target.join(' ')} ${no.failureSummary}`));
}

/** Pages, bars and pickers whose content is wider than they are: it scrolls sideways or is cut off. */
const largosDemais = (page: Page) =>
  page.evaluate(async () => {
    const paginas = [
      ...document.querySelectorAll<HTMLElement & { getScrollElement(): Promise<HTMLElement> }>('ion-content'),
    ];
    const rolagens = await Promise.all(paginas.map((pagina) => pagina.getScrollElement()));
    const barras = [...document.querySelectorAll('ion-toolbar')].flatMap(({ shadowRoot }) => [
      ...(shadowRoot?.querySelectorAll<HTMLElement>('.toolbar-container') ?? []),
    ]);
    const calendarios = document.querySelectorAll<HTMLElement>('ion-datetime');
    return [document.documentElement, ...rolagens, ...barras, ...calendarios]
      .filter(({ scrollWidth, clientWidth }) => scrollWidth > clientWidth + 1)
      .map(({ innerText, scrollWidth, clientWidth }) => `${scrollWidth} > ${clientWidth}: ${innerText.slice(0, 80)}`);
  });

/** Dates, and words of up to nine letters, that go on in a second line: what stands beside them leaves no room. */
const partidas = (page: Page) =>
  page.evaluate(() => {
    const inteiras = /\d+\/\d+\/\d+|(?<![\p{L}\d.@/-])\p{L}{2,9}(?![\p{L}\d.@/-])/gu;
    const trecho = document.createRange();
    const textos = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    const achadas = new Set<string>();
    while (textos.nextNode()) {
      const no = textos.currentNode as Text;
      for (const { 0: texto, index } of no.data.matchAll(inteiras)) {
        trecho.setStart(no, index);
        trecho.setEnd(no, index + texto.length);
        const linhas = new Set([...trecho.getClientRects()].map(({ top }) => top));
        if (linhas.size > 1 && !no.parentElement?.closest('.pdfViewer, .so-para-leitores')) {
          achadas.add(texto);
        }
      }
    }
    return [...achadas];
  });

/** Checks are repeated for a while, because a page, a new size or a document is drawn in several steps. */
const emEspera = expect.configure({ soft: true });

for (const tela of telas) {
  test(`${tela.nome}: everybody can use it, and nothing scrolls sideways`, async ({ page, mostrar }) => {
    const excecoes = anotarExcecoes(page);
    await mostrar(tela);
    await emEspera.poll(() => dificeisDeTocar(page), 'as large as a finger').toEqual([]);
    await page.evaluate(AXE);
    for (const { nome, texto, ...medidas } of TAMANHOS) {
      await page.setViewportSize(medidas);
      await page.evaluate((tamanho) => (document.documentElement.style.fontSize = tamanho), texto);
      await emEspera.poll(() => largosDemais(page), nome).toEqual([]);
      await emEspera.poll(() => partidas(page), nome).toEqual([]);
      await emEspera.poll(() => (texto ? [] : obstaculos(page)), nome).toEqual([]);
    }
    expect(excecoes).toEqual([]);
  });
}
