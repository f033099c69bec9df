// Drawn people: a bust on a 256 x 256 field, composed of skin, hair, clothing and details.
const { COR, Tela, mistura } = require('./comum');

/**
 * busto looks a tone up by key and mixes shadow, eye, mouth and brow colours out of it, so a new
 * skin needs just one hex value here. There is no fallback for a key missing from the table.
 */
const PELE = {
  clara: '#f6cdb0',
  rosada: '#efb796',
  morena: '#d99a6c',
  parda: '#bd7d50',
  negra: '#8a5534',
  retinta: '#63391f',
};
/**
 * The key branco is also compared by name in busto, where it raises the share of skin in the
 * eyebrows from 0.1 to 0.15. Renaming it here alone would silently lose that case.
 */
const CABELO = {
  preto: '#231d1e',
  castanho: '#4a2f22',
  mel: '#8a5a33',
  loiro: '#d5a458',
  ruivo: '#a8502a',
  grisalho: '#9aa0a0',
  branco: '#e4e5e0',
};

// Hair: "tras" is drawn behind the head, "frente" over it. The skull spans x 82..174, y 62..176.
const CACHOS = (pts, r) => pts.map(([x, y, k = 1]) => `<circle cx="${x}" cy="${y}" r="${r * k}"/>`).join('');
/**
 * A cut needs frente; tras is optional, and without it nothing is drawn behind the head. Each
 * value is either bare path data or finished markup, and caminho tells them apart by the first
 * character, so markup must start with "<" with no space before it. Neither form names a fill,
 * because the hair colour comes from the wrapper. In CACHOS lists the optional third number scales
 * the radius: [98, 82, 0.8] with r = 13 draws a circle of radius 10.4.
 */
const CORTES = {
  curto: {
    frente:
      'M80 116C72 70 98 48 130 48C164 48 184 72 176 116C172 108 171 98 167 90C150 92 120 90 104 80C94 88 86 100 80 116Z',
  },
  raspado: {
    frente: 'M82 108C78 72 100 54 128 54S178 72 174 108C170 92 164 84 156 80C138 75 118 75 100 80C92 84 86 92 82 108Z',
  },
  topete: {
    frente:
      'M81 114C76 92 80 74 92 66C92 50 122 38 146 44C168 46 182 68 175 114C171 100 168 92 162 84C142 88 116 84 106 74C96 84 86 96 81 114Z',
  },
  lado: {
    frente:
      'M80 118C72 76 92 50 126 47C162 45 186 70 176 118C173 106 170 96 165 88C140 90 112 82 100 70C102 84 92 100 80 118Z',
  },
  entradas: {
    frente:
      'M81 118C74 84 88 53 128 52S182 84 175 118C171 106 166 96 161 88C160 76 154 66 146 63C138 60 118 60 110 63C102 66 96 76 95 88C90 96 85 106 81 118Z',
  },
  careca: {
    frente: 'M81 128C77 112 79 98 86 90C88 104 86 116 86 126ZM175 128C179 112 177 98 170 90C168 104 170 116 170 126Z',
  },
  crespo: {
    frente: CACHOS(
      [
        [90, 92],
        [92, 76],
        [104, 62],
        [120, 54],
        [138, 54],
        [154, 62],
        [165, 76],
        [167, 92],
        [112, 70],
        [128, 68],
        [145, 70],
        [98, 82, 0.8],
        [158, 82, 0.8],
      ],
      13,
    ),
  },
  ondulado: {
    frente: CACHOS(
      [
        [86, 102, 0.8],
        [90, 84],
        [102, 66, 1.1],
        [122, 56, 1.2],
        [144, 58, 1.2],
        [162, 72, 1.1],
        [170, 92, 0.9],
        [118, 72],
        [138, 74, 0.9],
        [100, 80, 0.8],
      ],
      14,
    ),
  },
  liso: {
    tras: 'M74 120C68 66 96 44 128 44S188 66 182 120C184 152 188 186 192 214C168 226 88 226 64 214C68 186 72 152 74 120Z',
    frente: 'M78 130C70 76 94 46 128 46S186 76 178 130C174 106 158 86 132 68C112 88 88 104 78 130Z',
  },
  franja: {
    tras: 'M72 120C66 64 96 42 128 42S190 64 184 120L186 176C170 192 86 192 70 176Z',
    frente:
      'M78 128C70 74 94 46 128 46S186 74 178 128C176 116 174 106 171 99C146 106 110 106 85 99C82 106 80 116 78 128Z',
  },
  chanel: {
    tras: 'M70 122C62 64 94 42 128 42S194 64 186 122C190 144 190 162 186 176C170 184 150 180 128 180S86 184 70 176C66 162 66 144 70 122Z',
    frente:
      'M78 134C68 78 92 46 130 46C168 46 188 80 178 134C176 110 166 92 150 82C132 92 104 90 98 80C92 96 82 110 78 134Z',
  },
  ondas: {
    tras: 'M74 112C64 62 98 42 128 42S192 62 182 112C196 128 186 146 194 162C204 182 192 202 196 218C170 232 86 232 60 218C64 202 52 182 62 162C70 146 60 128 74 112Z',
    frente: 'M78 132C66 78 92 44 132 46C170 48 188 82 178 132C174 108 160 90 144 74C122 98 90 100 78 132Z',
  },
  coque: {
    tras: '<circle cx="128" cy="40" r="24"/>',
    frente: 'M79 122C72 74 96 48 128 48S184 74 177 122C174 98 156 78 128 76S82 98 79 122Z',
  },
  rabo: {
    tras: 'M150 50C196 44 214 84 204 128C200 154 206 172 196 190C182 178 176 150 180 124C182 96 172 78 150 70Z',
    frente: 'M79 122C70 72 96 46 130 47C164 48 186 74 177 122C172 96 156 80 138 72C112 76 88 92 79 122Z',
  },
  black: {
    tras: CACHOS(
      [
        [128, 62, 1.5],
        [92, 70, 1.25],
        [164, 70, 1.25],
        [72, 98, 1.15],
        [184, 98, 1.15],
        [70, 128],
        [186, 128],
        [82, 150, 0.8],
        [174, 150, 0.8],
        [110, 48, 1.1],
        [146, 48, 1.1],
      ],
      30,
    ),
    frente: CACHOS(
      [
        [90, 94, 0.8],
        [98, 80],
        [112, 71],
        [128, 68],
        [144, 71],
        [158, 80],
        [166, 94, 0.8],
      ],
      13,
    ),
  },
  cacheado: {
    tras: CACHOS(
      [
        [128, 58, 1.4],
        [96, 66, 1.2],
        [160, 66, 1.2],
        [76, 92, 1.1],
        [180, 92, 1.1],
        [70, 122, 1.1],
        [186, 122, 1.1],
        [66, 152, 1.1],
        [190, 152, 1.1],
        [72, 182],
        [184, 182],
        [86, 200, 0.8],
        [170, 200, 0.8],
      ],
      23,
    ),
    frente: CACHOS(
      [
        [86, 104, 0.8],
        [92, 88],
        [104, 75, 1.1],
        [120, 66, 1.1],
        [138, 66, 1.1],
        [154, 75, 1.1],
        [165, 88],
        [171, 104, 0.8],
      ],
      13,
    ),
  },
  trancas: {
    tras:
      '<path d="M72 118C64 66 96 42 128 42S192 66 184 118L182 150H74Z"/>' +
      [68, 79, 90, 166, 177, 188]
        .map((x) =>
          Array.from(
            { length: 9 },
            (_, i) => `<ellipse cx="${x + (x < 128 ? -1 : 1) * i * 0.6}" cy="${100 + i * 14}" rx="6.500" ry="8.500"/>`,
          ).join(''),
        )
        .join(''),
    frente: 'M78 128C70 74 94 46 128 46S186 74 178 128C172 100 154 82 129 66C104 82 84 100 78 128Z',
  },
  curtinho: {
    tras: 'M76 122C66 66 96 42 128 42S190 66 180 122C182 134 178 146 172 152L84 152C78 146 74 134 76 122Z',
    frente:
      'M78 124C66 74 92 44 128 44C168 44 190 76 178 124C175 108 170 98 163 92C140 94 116 88 108 76C102 92 86 102 78 124Z',
  },
};

/**
 * Each entry returns markup laid over the torso, which busto has already filled with c, so only
 * collars, trims and openings belong here. The arguments are the garment colour, the detail colour
 * and the skin colour. The detail colour shows in camiseta, gravata, decote and moletom; the other
 * garments take their tints from c or use fixed colours.
 */
const ROUPAS = {
  camiseta: (c, e) => `<path d="M100 202C108 226 148 226 156 202L164 205C156 238 100 238 92 205Z" fill="${e}"/>`,
  social: (c) =>
    `<path d="M128 222L96 198L88 212L110 240ZM128 222L160 198L168 212L146 240Z" fill="${mistura(c, '#ffffff', 0.35)}"/><path d="M128 224V262" stroke="#000" stroke-opacity=".22" stroke-width="2.500"/><circle cx="132" cy="244" r="2.200" fill="#fff" opacity=".8"/>`,
  blazer: (c, e) =>
    `<path d="M98 196L128 262L158 196C150 210 106 210 98 196Z" fill="#fbfaf6"/><path d="M98 194L82 204L94 228L88 234L126 264L128 262ZM158 194L174 204L162 228L168 234L130 264L128 262Z" fill="${mistura(c, '#ffffff', 0.14)}"/>`,
  // Reuses the blazer and appends the tie, which must come second to lie on the white shirt front.
  // Reading ROUPAS inside its own literal works because the lookup waits until the function is
  // called.
  gravata: (c, e) => ROUPAS.blazer(c, e) + `<path d="M121 214H135L132 226L137 262H119L124 226Z" fill="${e}"/>`,
  // The opening is a triangle of skin colour painted over the torso, not a hole in it, so it needs
  // the same tone as the neck. The stroked trim follows and covers its edge.
  decote: (c, e, pele) =>
    `<path d="M100 196L128 236L156 196Z" fill="${pele}"/><path d="M96 198L128 240L160 198" fill="none" stroke="${e}" stroke-width="5" stroke-linejoin="round"/>`,
  gola: (c, e) =>
    `<path d="M100 190C112 204 144 204 156 190L160 212C146 226 110 226 96 212Z" fill="${mistura(c, '#ffffff', 0.16)}"/>`,
  moletom: (c, e) =>
    `<path d="M84 204C96 186 104 190 106 196C114 216 142 216 150 196C152 190 160 186 172 204C160 236 96 236 84 204Z" fill="${mistura(c, '#000000', 0.14)}"/><path d="M114 226V250M142 226V250" stroke="${e}" stroke-width="3.500" stroke-linecap="round"/>`,
};

/**
 * Turns a hair shape into coloured markup. For coque, tras begins with "<circle" and goes into a
 * filled group; curto has a plain "M80 116..." string that becomes a path, and its absent tras
 * yields an empty string.
 */
const caminho = (f, cor) => (f ? (f[0] === '<' ? `<g fill="${cor}">${f}</g>` : `<path d="${f}" fill="${cor}"/>`) : '');

/** The bust alone, without a background. */
function busto({
  pele = 'parda',
  cabelo = 'preto',
  corte = 'curto',
  roupa = 'camiseta',
  cor = COR.verde,
  detalhe = COR.ambar,
  barba,
  oculos,
  brinco,
  faixa,
  idade,
  aberto,
}) {
  const p = PELE[pele],
    c = CABELO[cabelo],
    sombra = mistura(p, '#5a1f14', 0.24),
    traco = mistura(p, '#2a1210', 0.78),
    h = CORTES[corte];
  const boca = mistura(p, '#a8323a', 0.5),
    sobra = mistura(c, p, cabelo === 'branco' ? 0.15 : 0.1);
  const pelo = (d, op = 1) => `<path d="${d}" fill="${c}" opacity="${op}"/>`;
  // The beards are functions so that only the chosen one is built, and they sit inside busto
  // because pelo closes over this person's hair colour. The lookup by barba has no fallback: an
  // omitted beard is skipped, but an unknown name ends in a call on undefined.
  const barbas = {
    cheia: () =>
      pelo(
        'M81 122C84 132 88 138 96 139C108 138 114 136 128 136S148 138 160 139C168 138 172 132 175 122C178 156 160 186 128 186S78 156 81 122Z',
      ) + '',
    // Nearly the outline of cheia, but at 0.28 opacity, so the skin shows through as stubble.
    rala: () =>
      pelo(
        'M81 122C84 136 92 142 100 142C112 138 144 138 156 142C164 142 172 136 175 122C177 154 158 181 128 181S79 154 81 122Z',
        0.28,
      ),
    cavanhaque: () =>
      pelo('M106 146C108 136 118 135 128 137C138 135 148 136 150 146C152 166 146 184 128 184S104 166 106 146Z'),
    bigode: () =>
      pelo('M104 148C108 137 120 135 128 139C136 135 148 137 152 148C144 147 136 146 128 146S112 147 104 148Z'),
  };
  // Left x, right x, corner height and the level of the lower control points. Under a thick beard
  // or moustache the mouth is 32 wide instead of 40 and starts at y 151, just clear of bigode,
  // whose lower edge ends at y 148. The curve stops short of fundo: with 148 and 169 its lowest
  // point is 0.25 x 148 + 0.75 x 169 = 163.75.
  const sorriso = barba && barba !== 'rala' ? [112, 144, 151, 164] : [108, 148, 148, 169];
  const [x1, x2, y, fundo] = sorriso;
  // SVG paints in document order, so the sequence of these pieces is the layering. Back hair goes
  // under the torso, the neck under the clothes, and the ears under the face, which hides their
  // inner halves. The beard precedes the mouth so that the lips stay visible. Front hair covers
  // the forehead, the headband covers that hair, and the glasses come last, with lenses at 0.16
  // opacity so the eyes show through. Optional pieces must yield an empty string, or the text
  // "undefined" would land in the markup.
  return `<g>${caminho(h.tras, mistura(c, '#000000', 0.16))}
<path d="M22 262C24 224 56 210 98 200L158 200C200 210 232 224 234 262Z" fill="${cor}"/>
<path d="M104 164H152V198C152 224 104 224 104 198Z" fill="${p}"/><path d="M104 170C114 188 142 188 152 170V180C142 200 114 200 104 180Z" fill="${sombra}" opacity=".75"/>
${ROUPAS[roupa](cor, detalhe, p)}
<ellipse cx="81" cy="126" rx="9" ry="14" fill="${p}"/><ellipse cx="175" cy="126" rx="9" ry="14" fill="${p}"/><path d="M78 121Q83 126 79 132M178 121Q173 126 177 132" fill="none" stroke="${sombra}" stroke-width="2.500"/>
${brinco ? `<circle cx="79" cy="143" r="4" fill="${brinco}"/><circle cx="177" cy="143" r="4" fill="${brinco}"/>` : ''}
<path d="M82 108C82 74 100 58 128 58S174 74 174 108C176 150 158 180 128 180S80 150 82 108Z" fill="${p}"/>
<ellipse cx="98" cy="144" rx="11" ry="8" fill="#e8604c" opacity=".16"/><ellipse cx="158" cy="144" rx="11" ry="8" fill="#e8604c" opacity=".16"/>
${barba ? barbas[barba]() : ''}
<path d="M${x1} ${y}C${x1 + 8} ${y + 3} ${x2 - 8} ${y + 3} ${x2} ${y}C${x2 - 4} ${fundo} ${x1 + 4} ${fundo} ${x1} ${y}Z" fill="${aberto ? '#5e1c24' : '#fff'}" stroke="${boca}" stroke-width="2.600" stroke-linejoin="round"/>
${aberto ? `<path d="M${x1 + 5} ${y + 3}C${x1 + 12} ${y + 5} ${x2 - 12} ${y + 5} ${x2 - 5} ${y + 3}L${x2 - 9} ${y + 8}H${x1 + 9}Z" fill="#fff"/><ellipse cx="128" cy="${fundo - 5.5}" rx="9" ry="3.500" fill="#d9706c"/>` : ''}
<path d="M128 124C132 132 134 137 127 138" fill="none" stroke="${sombra}" stroke-width="3.200" stroke-linecap="round"/>
${[107, 149].map((x) => `<ellipse cx="${x}" cy="120" rx="5.200" ry="6.400" fill="${traco}"/><circle cx="${x + 1.8}" cy="117.500" r="1.800" fill="#fff"/>`).join('')}
<path d="M96 106Q106 99 116 104M140 104Q150 99 160 106" fill="none" stroke="${mistura(sobra, traco, 0.35)}" stroke-width="4.200" stroke-linecap="round"/>
${idade ? `<path d="M92 130Q95 134 99 135M164 130Q161 134 157 135M101 150Q99 156 102 161M155 150Q157 156 154 161" fill="none" stroke="${sombra}" stroke-width="2" stroke-linecap="round"/>` : ''}
${caminho(h.frente, c)}
${faixa ? `<path d="M80 100C84 74 106 62 128 62S172 74 176 100L172 84C164 58 146 48 128 48S92 58 84 84Z" fill="${faixa}"/>` : ''}
${oculos ? `<g fill="#fff" fill-opacity=".16" stroke="${oculos}" stroke-width="3.400"><rect x="91" y="108" width="32" height="26" rx="11"/><rect x="133" y="108" width="32" height="26" rx="11"/><path d="M123 118Q128 114 133 118M91 116L82 114M165 116L174 114" fill="none"/></g>` : ''}</g>`;
}

/**
 * The position of a card fixes both its exported name and its background: the first is pessoa-01,
 * the thirteenth pessoa-13. Inserting or moving a card therefore renames and recolours the ones
 * after it, so new people belong at the end. Omitted fields take the defaults of busto; the first
 * card, for example, gets black hair.
 */
const FICHAS = [
  { pele: 'parda', corte: 'curto', roupa: 'social', cor: '#2c6e8f', barba: 'rala' },
  { pele: 'retinta', corte: 'raspado', roupa: 'blazer', cor: '#24312f', barba: 'cheia' },
  { pele: 'clara', cabelo: 'castanho', corte: 'topete', roupa: 'moletom', cor: '#1d8074', detalhe: '#fbfaf6' },
  {
    pele: 'morena',
    cabelo: 'grisalho',
    corte: 'lado',
    roupa: 'gravata',
    cor: '#33475b',
    detalhe: '#b8483a',
    oculos: '#3a3a3a',
    idade: 1,
  },
  { pele: 'negra', corte: 'crespo', roupa: 'camiseta', cor: '#f4b544', detalhe: '#fbfaf6', oculos: '#2b2320' },
  { pele: 'rosada', cabelo: 'ruivo', corte: 'ondulado', roupa: 'social', cor: '#4f7f5c', barba: 'cheia' },
  {
    pele: 'clara',
    cabelo: 'branco',
    corte: 'careca',
    roupa: 'gola',
    cor: '#7d5a8a',
    oculos: '#6a5a4a',
    idade: 1,
    barba: 'bigode',
  },
  { pele: 'morena', corte: 'ondulado', roupa: 'camiseta', cor: '#c9583f', detalhe: '#fbe6c8' },
  {
    pele: 'negra',
    cabelo: 'grisalho',
    corte: 'entradas',
    roupa: 'blazer',
    cor: '#0f5c55',
    barba: 'cavanhaque',
    idade: 1,
  },
  { pele: 'clara', corte: 'lado', roupa: 'moletom', cor: '#3b5fa0', detalhe: '#fbfaf6', oculos: '#222' },
  {
    pele: 'parda',
    cabelo: 'castanho',
    corte: 'topete',
    roupa: 'camiseta',
    cor: '#24312f',
    detalhe: '#f4b544',
    barba: 'cavanhaque',
  },
  { pele: 'rosada', cabelo: 'loiro', corte: 'curto', roupa: 'social', cor: '#e8eef0', detalhe: '#9ab0b5' },
  { pele: 'parda', corte: 'ondas', roupa: 'decote', cor: '#b8483a', detalhe: '#d97a5f', brinco: COR.ambar },
  { pele: 'retinta', corte: 'black', roupa: 'camiseta', cor: '#f4b544', detalhe: '#fbe6c8', brinco: '#fbfaf6' },
  { pele: 'clara', cabelo: 'loiro', corte: 'liso', roupa: 'blazer', cor: '#1d8074' },
  {
    pele: 'rosada',
    cabelo: 'branco',
    corte: 'curtinho',
    roupa: 'gola',
    cor: '#5b7fa6',
    oculos: '#8a4a5a',
    idade: 1,
    brinco: '#fbfaf6',
  },
  { pele: 'negra', corte: 'trancas', roupa: 'decote', cor: '#0f5c55', detalhe: '#bfe0d4', brinco: COR.ambar },
  { pele: 'clara', corte: 'franja', roupa: 'social', cor: '#e7a9a0', detalhe: '#c27468' },
  { pele: 'morena', cabelo: 'castanho', corte: 'rabo', roupa: 'camiseta', cor: '#3b5fa0', detalhe: '#dfe8f5' },
  { pele: 'negra', corte: 'cacheado', roupa: 'blazer', cor: '#8a3b52', oculos: '#2b2320', brinco: COR.ambar },
  { pele: 'clara', cabelo: 'ruivo', corte: 'chanel', roupa: 'gola', cor: '#2f6b52' },
  {
    pele: 'parda',
    cabelo: 'grisalho',
    corte: 'coque',
    roupa: 'decote',
    cor: '#6b5b95',
    detalhe: '#cfc6e6',
    idade: 1,
    brinco: '#fbfaf6',
  },
  { pele: 'morena', cabelo: 'mel', corte: 'cacheado', roupa: 'moletom', cor: '#ee9d2b', detalhe: '#fbfaf6' },
  {
    pele: 'retinta',
    corte: 'coque',
    roupa: 'camiseta',
    cor: '#fbfaf6',
    detalhe: '#bfe0d4',
    faixa: '#ee9d2b',
    brinco: '#ee9d2b',
  },
];
const FUNDOS = [
  ['#d7ebe3', '#a9d2c5'],
  ['#fdeccb', '#f6d08a'],
  ['#dfe9f3', '#b3cbe0'],
  ['#f8ded3', '#eebca6'],
  ['#e6e4f2', '#c4bfe0'],
  ['#e9f0d6', '#c9d9a2'],
];

const retrato = (i) => () => {
  // The 256 field of busto is doubled to fill 512 and moved down by 4. The shoulders end at y 262,
  // which lands at 262 x 2 + 4 = 528, below the canvas, so no gap shows at the foot.
  const t = new Tela(512, 512);
  // With six backgrounds a step of 5 walks back one place each time: cards 0, 1, 2 get pairs 0, 5,
  // 4. The extra 2 from card 12 on keeps the second dozen from repeating the first in step: card
  // 12 gets 62 % 6 = 2, where card 0 got 0. The step must share no factor with the number of
  // pairs; with five pairs, each dozen would have a single background.
  t.fundo(...FUNDOS[(i * 5 + (i > 11 ? 2 : 0)) % FUNDOS.length]);
  t.add(
    '<circle cx="256" cy="250" r="208" fill="#fff" opacity=".28"/>',
    `<g transform="translate(0 4) scale(2)">${busto(FICHAS[i])}</g>`,
  );
  return t.svg();
};

// The portraits are exported as functions, so loading the module draws nothing; each call builds a
// new canvas.
module.exports = {
  busto,
  FICHAS,
  retratos: Object.fromEntries(FICHAS.map((_, i) => ['pessoa-' + String(i + 1).padStart(2, '0'), retrato(i)])),
};
