// The church's mark (two leaves in a V, a path between them, the sun above) and its lettering.
const { COR, vereda } = require('./comum');

/**
 * Both leaves as one closed outline in a square of 100 units. CAMINHO, MEIO and the sun use the
 * same units, so they have to be redrawn together.
 */
const FOLHAS = 'M7 16C30 19 48 29 51 45C54 29 70 19 93 16C99 53 85 89 50 99C15 89 1 53 7 16Z';
/**
 * Points are x, y and width, from 2.5 at the top to 18 at the foot. The last one lies at y 104,
 * below the leaf tip at 99, so the gap stays open at the bottom.
 */
const CAMINHO = vereda(
  [
    [52, 34, 2.5],
    [51.5, 43, 3],
    [47, 53, 5],
    [40.5, 62, 7],
    [46, 71.5, 9],
    [57, 80, 11],
    [56, 90, 14],
    [44, 104, 18],
  ],
  0.8,
);
/**
 * Everything to the right of the path. It runs past the square because the mask trims it to the
 * leaves.
 */
const MEIO = 'M52 0L52 36C52 46 47 53 45 55C37 64 44 70 50 74C60 81 60 90 44 104L110 104L110 0Z';

/** Mark of side s at x, y. */
function marca(x, y, s, { esquerda = COR.creme, direita = '#bfe0d4', sol = COR.ambar } = {}) {
  // The id comes from the placement: marca(6, 12, 226) gives m6_12_226. The mask body is the same
  // in each call, so marks with equal ids still draw alike.
  const id = 'm' + [x, y, s].join('_').replace(/[.-]/g, '');
  // White keeps and black cuts, so the background shows through the path. The sun stands outside
  // the masked group and stays whole.
  return `<g transform="translate(${x} ${y}) scale(${s / 100})">
<defs><mask id="${id}"><path d="${FOLHAS}" fill="#fff"/><path d="${CAMINHO}" fill="#000"/></mask></defs>
<g mask="url(#${id})"><rect width="100" height="100" fill="${esquerda}"/><path d="${MEIO}" fill="${direita}"/></g>
<circle cx="51" cy="14.500" r="12.500" fill="${sol}"/></g>`;
}

const texto = (x, y, tam, peso, conteudo, { cor = COR.creme, ancora = 'start', espaco = 0 } = {}) =>
  `<text x="${x}" y="${y}" font-family="Open Sans" font-size="${tam}" font-weight="${peso}" fill="${cor}" text-anchor="${ancora}" letter-spacing="${espaco}">${conteudo}</text>`;

const quadro = (w, h, corpo) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${w}" height="${h}" viewBox="0 0 ${w} ${h}">${corpo}</svg>`;

const logos = {
  // Toolbar and start-up cover: large lettering, read at 40 px of height.
  logoHeaderPrincipal: () =>
    quadro(
      760,
      250,
      marca(6, 12, 226) +
        texto(254, 118, 118, 700, 'Vereda', { espaco: -2 }) +
        texto(254, 226, 118, 400, 'Viva', { espaco: -1 }),
    ),
  logoHeaderMenu: () =>
    quadro(
      570,
      200,
      marca(4, 14, 172) +
        texto(196, 54, 34, 600, 'IGREJA', { cor: COR.ambar, espaco: 8 }) +
        texto(193, 124, 74, 700, 'Vereda', { espaco: -1 }) +
        texto(193, 190, 74, 400, 'Viva'),
    ),
  // The mark is centred: 170 + 300 / 2 = 320. Both weights share one text element, so the anchor
  // centres the pair.
  logoPortal: () =>
    quadro(
      640,
      620,
      marca(170, 8, 300) +
        texto(324, 388, 40, 600, 'IGREJA', { cor: COR.ambar, ancora: 'middle', espaco: 16 }) +
        `<text x="320" y="490" font-family="Open Sans" font-size="100" fill="${COR.creme}" text-anchor="middle" letter-spacing="-2"><tspan font-weight="700">Vereda</tspan><tspan font-weight="300"> Viva</tspan></text>`,
    ),
  icone: () =>
    quadro(
      512,
      512,
      `<defs><linearGradient id="g" x2="0" y2="1"><stop stop-color="${COR.verdeClaro}"/><stop offset="1" stop-color="${COR.verde}"/></linearGradient></defs><rect width="512" height="512" fill="url(#g)"/>` +
        marca(96, 92, 320),
    ),
  // Browser tab: the mark alone, filling the square, dark enough for light and dark tabs.
  favicon: () => quadro(96, 96, `<rect width="96" height="96" rx="20" fill="${COR.verde}"/>` + marca(9, 8, 78)),
};

module.exports = { marca, texto, logos };
