// Landscape pieces: sky, sun, clouds, trees, chapel, winding path.
const { COR, sorte, mistura, n, vereda } = require('./comum');

function sol(t, x, y, r, { cor = COR.ambar, halo = 5, op = 0.75 } = {}) {
  t.brilho(x, y, r * halo, cor, op);
  t.add(`<circle cx="${x}" cy="${y}" r="${r}" fill="${t.grad([mistura(cor, '#ffffff', 0.45), cor])}"/>`);
}

/**
 * Winding path over the hill f: it leaves the ridge at x with width w and goes down to [x, y, width],
 * with so many half turns, swinging by giro x its width.
 */
function trilha(t, f, { x, w, ate, voltas = 2, giro = 1.5, lado = 1, cores, achatado = 0.34 }) {
  const y = f(x) - w * 0.1,
    p = [];
  for (let i = 0; i <= 36; i++) {
    const k = i / 36,
      g = k ** 1.7,
      l = w + (ate[2] - w) * g;
    p.push([x + (ate[0] - x) * g + lado * giro * l * Math.sin(Math.PI * voltas * k), y + (ate[1] - y) * g, l]);
  }
  t.add(`<g clip-path="${t.recorte(f.forma)}"><path d="${vereda(p, achatado)}" fill="${t.grad(cores)}"/></g>`);
}

const nuvem = (x, y, s, cor = '#fff', op = 0.5) =>
  `<g transform="translate(${n(x)} ${n(y)}) scale(${s})" fill="${cor}" opacity="${op}"><path d="M-70 14C-92 14 -92 -12 -68 -14C-66 -34 -36 -42 -22 -28C-10 -50 30 -48 36 -22C54 -32 74 -18 68 -6C88 -6 88 14 70 14Z"/></g>`;

const passaros = (x, y, s, cor = COR.tinta, op = 0.5) =>
  `<g transform="translate(${x} ${y}) scale(${s})" fill="none" stroke="${cor}" stroke-opacity="${op}" stroke-width="2.400" stroke-linecap="round">${[
    [0, 0, 1],
    [34, -14, 0.8],
    [58, 6, 0.7],
  ]
    .map(
      ([a, b, k]) =>
        `<path d="M${a - 12 * k} ${b - 5 * k}Q${a - 4 * k} ${b - 8 * k} ${a} ${b}Q${a + 4 * k} ${b - 8 * k} ${a + 12 * k} ${b - 5 * k}"/>`,
    )
    .join('')}</g>`;

/** Round-crowned tree of height s, standing at x, y; the light comes from the upper right. */
function arvore(x, y, s, cor = COR.verde, tronco = '#4a3a2a', brilho = 0.22) {
  const c = (a, b, r, k) => `<circle cx="${a}" cy="${b}" r="${r}" fill="${k}"/>`,
    luz = mistura(cor, '#fff3c4', brilho),
    sombra = mistura(cor, '#05211f', 0.28);
  return (
    `<g transform="translate(${n(x)} ${n(y)}) scale(${n(s) / 100})"><path d="M-4 2L-3 -42L3 -42L5 2Z" fill="${tronco}"/><path d="M0 -30L-16 -48M0 -26L15 -46" stroke="${tronco}" stroke-width="3.500"/>` +
    c(-18, -52, 20, sombra) +
    c(16, -50, 20, cor) +
    c(-2, -74, 25, cor) +
    c(-14, -62, 16, cor) +
    c(8, -80, 15, luz) +
    c(20, -58, 10, luz) +
    '</g>'
  );
}
const ipe = (x, y, s) => arvore(x, y, s, '#f0a830', '#5a4330');

/** The tall pine of the south of Brazil: bare trunk, branches raised like a candlestick. */
const araucaria = (x, y, s, cor = COR.escuro) =>
  `<g transform="translate(${n(x)} ${n(y)}) scale(${n(s) / 100})" fill="${cor}"><path d="M-2.200 2L-1 -86L1 -86L2.200 2Z"/>${[
    [-60, 17, -78],
    [-66, 29, -88],
    [-72, 17, -95],
    [-78, 5, -99],
  ]
    .map(([b, l, c]) =>
      [-1, 1]
        .map(
          (d) =>
            `<path d="M0 ${b}Q${d * l * 0.8} ${b} ${d * l} ${c}" fill="none" stroke="${cor}" stroke-width="2"/><ellipse cx="${d * l}" cy="${c}" rx="9" ry="4.500"/><ellipse cx="${d * l * 0.62}" cy="${(b + c) / 2 - 3}" rx="7" ry="4"/>`,
        )
        .join(''),
    )
    .join('')}</g>`;

/** Trees scattered along a hill's ridge between two x. */
function mata(t, f, x1, x2, qtd, tam, cor, semente, especie = arvore) {
  const r = sorte(semente);
  for (let i = 0; i < qtd; i++) {
    const x = x1 + ((x2 - x1) * (i + r(0.1, 0.9))) / qtd,
      s = tam * r(0.7, 1.15);
    t.add(especie(x, f(x) + s * 0.06, s, mistura(cor, COR.escuro, r(0, 0.3))));
  }
}

/** Small white chapel with a tower, its base centre at x, y, about 150 wide at s = 1. */
const capela = (x, y, s, { parede = COR.creme, sombra = '#d9e2d6', telhado = '#c9673a', luz = COR.ambar } = {}) =>
  `<g transform="translate(${n(x)} ${n(y)}) scale(${s})">
<path d="M-14 0V-58L40 -58H78V0Z" fill="${sombra}"/><path d="M-22 -54L-6 -84H70L86 -54Z" fill="${telhado}"/><path d="M-6 -84H70L72 -80H-8Z" fill="#fff" opacity=".25"/>
${[12, 36, 60].map((a) => `<path d="M${a - 5} -14V-34A5 5 0 0 1 ${a + 5} -34V-14Z" fill="${luz}"/>`).join('')}
<path d="M-62 0V-96H-14V0Z" fill="${parede}"/><path d="M-67 -94L-38 -142L-9 -94Z" fill="${telhado}"/><path d="M-38 -142L-9 -94H-26Z" fill="#000" opacity=".14"/>
<path d="M-38 -166V-140M-46 -157H-30" stroke="${parede}" stroke-width="4"/>
<circle cx="-38" cy="-76" r="8" fill="${luz}"/><path d="M-49 0V-30A11 11 0 0 1 -27 -30V0Z" fill="#7a4a2b"/><path d="M-38 0V-41" stroke="#5b351d" stroke-width="1.500"/></g>`;

module.exports = { sol, trilha, nuvem, passaros, arvore, ipe, araucaria, mata, capela };
