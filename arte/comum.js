// Drawing kit shared by every picture: palette, canvas with gradients, landscape pieces.
const COR = {
  verde: '#0f5c55',
  verdeClaro: '#1d8074',
  escuro: '#0a3b37',
  ambar: '#f4b544',
  ambarForte: '#ee9d2b',
  creme: '#fbfaf6',
  menta: '#e3f0ea',
  tinta: '#24312f',
};

/** Repeatable random numbers, so that a redraw gives the same picture. */
function sorte(semente) {
  // Spreads neighbouring seeds over the 32-bit range: seed 1 starts at 2654435761, seed 2 wraps
  // round to 1013904226.
  let a = (semente * 2654435761) >>> 0;
  return (min = 0, max = 1) => {
    // Each call moves the state on, so a picture depends on the order of its calls: one more call
    // in the middle changes all the values after it.
    a = (a + 0x6d2b79f5) >>> 0;
    // Math.imul keeps the low 32 bits exact, which a plain product of two such large numbers would
    // lose.
    let t = Math.imul(a ^ (a >>> 15), 1 | a);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return min + (((t ^ (t >>> 14)) >>> 0) / 4294967296) * (max - min);
  };
}

/**
 * One decimal keeps the SVG short. It is used for opacities too, so 0.42 becomes 0.4 and anything
 * under 0.05 becomes 0.
 */
const n = (v) => Math.round(v * 10) / 10;

/** Mixes two #rrggbb colours; p = 0 gives a, p = 1 gives b. */
function mistura(a, b, p) {
  // Channel i sits at characters 1 + 2i and 2 + 2i, so '#0f5c55' gives 5c = 92 for i = 1. The
  // short form '#fff' leaves nothing for the last channel and ends in NaN.
  const c = (h, i) => parseInt(h.slice(1 + i * 2, 3 + i * 2), 16);
  return (
    '#' +
    [0, 1, 2]
      .map((i) =>
        Math.round(c(a, i) + (c(b, i) - c(a, i)) * p)
          .toString(16)
          .padStart(2, '0'),
      )
      .join('')
  );
}

/** Gradient names never repeat, as several drawings may share one page. */
let serie = 0;

/**
 * Definitions and shapes are collected apart and joined by svg(). grad, radial, recorte and borrao
 * store a definition and return the url(...) text for an attribute; add, fundo and brilho put
 * shapes on top of the earlier ones and return the canvas for chaining.
 */
class Tela {
  constructor(w, h) {
    Object.assign(this, { w, h, defs: [], corpo: [] });
  }
  id(def) {
    const id = 'd' + serie++;
    this.defs.push(def(id));
    return id;
  }
  /** Linear gradient from colours ('#hex' or ['#hex', opacity]); angle 0 = downwards, 90 = to the right. */
  grad(cores, angulo = 0) {
    // x and y are half the direction vector, laid out on both sides of the shape's centre. Angle
    // 60 runs from about (0.07, 0.25) to (0.93, 0.75), as fractions of the shape's box.
    const r = (angulo * Math.PI) / 180,
      x = Math.sin(r) / 2,
      y = Math.cos(r) / 2;
    return `url(#${this.id((id) => `<linearGradient id="${id}" x1="${0.5 - x}" y1="${0.5 - y}" x2="${0.5 + x}" y2="${0.5 + y}">${paradas(cores)}</linearGradient>`)})`;
  }
  radial(cores) {
    return `url(#${this.id((id) => `<radialGradient id="${id}">${paradas(cores)}</radialGradient>`)})`;
  }
  recorte(forma) {
    return `url(#${this.id((id) => `<clipPath id="${id}">${forma}</clipPath>`)})`;
  }
  borrao(dp) {
    return `url(#${this.id((id) => `<filter id="${id}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${dp}"/></filter>`)})`;
  }
  add(...p) {
    this.corpo.push(...p);
    return this;
  }
  fundo(...cores) {
    return this.add(`<rect width="${this.w}" height="${this.h}" fill="${this.grad(cores)}"/>`);
  }
  brilho(x, y, r, cor, op = 0.8) {
    return this.add(
      `<circle cx="${n(x)}" cy="${n(y)}" r="${n(r)}" fill="${this.radial([
        [cor, op],
        [cor, op * 0.42],
        [cor, op * 0.12],
        [cor, 0],
      ])}"/>`,
    );
  }
  /**
   * desenho in gravar reads the picture size from the first width and height pair, so these two
   * must stay side by side, in this order, as whole numbers.
   */
  svg() {
    return `<svg xmlns="http://www.w3.org/2000/svg" width="${this.w}" height="${this.h}" viewBox="0 0 ${this.w} ${this.h}"><defs>${this.defs.join('')}</defs>${this.corpo.join('\n')}</svg>`;
  }
}
/**
 * Spaces the colours evenly: four of them land at 0, 33.3, 66.7 and 100%. At least two are needed,
 * as a single one would divide 0 by 0.
 */
const paradas = (cores) =>
  cores
    .map((c, i) => {
      const [cor, op] = Array.isArray(c) ? c : [c, 1];
      return `<stop offset="${n((i / (cores.length - 1)) * 100)}%" stop-color="${cor}" stop-opacity="${op}"/>`;
    })
    .join('');

/** Smooth curve through points [x, y]. */
function curva(p, inicio = 'M') {
  let d = `${inicio}${n(p[0][0])} ${n(p[0][1])}`;
  for (let i = 0; i < p.length - 1; i++) {
    const a = p[Math.max(0, i - 1)],
      b = p[i],
      c = p[i + 1],
      e = p[Math.min(p.length - 1, i + 2)];
    // The control points lie a sixth of the neighbours' distance from each end, so the curve
    // passes through every point without a kink. For x = 0, 6, 12, 18 the piece from 6 to 12 gets
    // 8 and 10. At both ends the missing neighbour is replaced by the end point itself.
    d += `C${n(b[0] + (c[0] - a[0]) / 6)} ${n(b[1] + (c[1] - a[1]) / 6)} ${n(c[0] - (e[0] - b[0]) / 6)} ${n(c[1] - (e[1] - b[1]) / 6)} ${n(c[0])} ${n(c[1])}`;
  }
  return d;
}

/** A path lying on the ground: centre points [x, y, width], seen from a low angle. */
function vereda(pontos, achatado = 0.4) {
  const m = [];
  for (let i = 0; i < pontos.length - 1; i++) {
    const q = [pontos[Math.max(0, i - 1)], pontos[i], pontos[i + 1], pontos[Math.min(pontos.length - 1, i + 2)]];
    // Ten samples for each stretch, leaving out its end, which is the start of the next; the very
    // last point is added after the loops. The width is smoothed along with x and y.
    for (let k = 0; k < 10; k++) {
      const t = k / 10;
      m.push(
        [0, 1, 2].map(
          (j) =>
            0.5 *
            (2 * q[1][j] +
              (q[2][j] - q[0][j]) * t +
              (2 * q[0][j] - 5 * q[1][j] + 4 * q[2][j] - q[3][j]) * t * t +
              (3 * q[1][j] - q[0][j] - 3 * q[2][j] + q[3][j]) * t ** 3),
        ),
      );
    }
  }
  m.push(pontos[pontos.length - 1]);
  const lado = (s) =>
    m.map((p, i) => {
      const a = m[Math.max(0, i - 1)],
        b = m[Math.min(m.length - 1, i + 1)];
      // Dividing by achatado undoes the low viewing angle, so that the sideways step is square to
      // the path on the ground; the step is then flattened again. A path 10 wide looks 10 wide
      // going away from the viewer but 4 thick going across. The 1 covers samples that coincide.
      const dx = b[0] - a[0],
        dy = (b[1] - a[1]) / achatado,
        c = Math.hypot(dx, dy) || 1;
      return [p[0] + (s * (-dy / c) * p[2]) / 2, p[1] + ((s * (dx / c) * p[2]) / 2) * achatado];
    });
  return curva(lado(1)) + curva(lado(-1).reverse(), 'L') + 'Z';
}

/** A hill across the whole canvas; gives back its height at x, to stand things on it. */
function morro(t, { y, amp = 30, onda = 1, fase = 0, cores, luz = 0.16 }) {
  const f = (x) =>
    y +
    amp *
      (Math.sin((x / t.w) * Math.PI * 2 * onda + fase) +
        0.35 * Math.sin((x / t.w) * Math.PI * 4.6 * onda + fase * 2.3));
  const p = [];
  // The points start one step before the left edge and end one step past the right, -50 to 1250 on
  // a 1200 canvas, so the ends of the crest stay out of sight.
  for (let i = -1; i <= 25; i++) p.push([(i / 24) * t.w, f((i / 24) * t.w)]);
  const crista = curva(p);
  // Kept without a fill, so that a caller can reuse the outline; the line below fills in a copy.
  f.forma = `<path d="${crista}L${n(t.w * 1.05)} ${t.h + 5}L${n(-t.w * 0.05)} ${t.h + 5}Z"/>`;
  t.add(f.forma.replace('/>', ` fill="${t.grad(cores)}"/>`));
  if (luz)
    t.add(`<path d="${crista}" fill="none" stroke="#fff2cf" stroke-opacity="${luz}" stroke-width="${n(t.w / 500)}"/>`);
  return f;
}

module.exports = { COR, sorte, mistura, n, Tela, curva, vereda, morro };
