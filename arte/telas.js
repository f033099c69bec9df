// The build's own backgrounds and default pictures: name -> [drawing, colours of the palette, dither].
const { COR, Tela, morro, n, sorte } = require('./comum');
const { sol, trilha, araucaria, mata } = require('./paisagem');
const { marca } = require('./marca');

/**
 * Paints from far to near. Each morro call returns its ridge as f, and the trail and trees that
 * follow use that f, so they must come after their own hill and before the next one, which then
 * covers their lower parts. Trails widen (5 to 46, 34 to 120, 96 to 640) and trees grow (62, 130,
 * 300) towards the viewer to give depth.
 */
function login() {
  const t = new Tela(1080, 1920),
    r = sorte(4);
  t.fundo('#062826', '#0a3b37', '#10524c', '#2a7468', '#2a7468');
  // The power 1.6 crowds the stars towards the top: a draw of 0.5 lands near y 185 instead of 280.
  for (let i = 0; i < 46; i++)
    t.add(
      `<circle cx="${n(r(0, 1080))}" cy="${n(r(0, 1) ** 1.6 * 560)}" r="${n(r(0.8, 2.4))}" fill="#fff6da" opacity="${n(r(0.2, 0.7))}"/>`,
    );
  t.brilho(790, 770, 640, COR.ambarForte, 0.6);
  sol(t, 790, 742, 60, { halo: 3.6, op: 0.5 });
  let f = morro(t, { y: 770, amp: 26, onda: 1.1, fase: 2.6, cores: ['#35776a', '#1d6a60', '#1d6a60'], luz: 0.35 });
  f = morro(t, { y: 850, amp: 36, onda: 0.9, fase: 0.6, cores: ['#216c60', '#135850', '#135850'], luz: 0.3 });
  trilha(t, f, {
    x: 780,
    w: 5,
    ate: [720, 1010, 46],
    voltas: 3,
    giro: 1.7,
    lado: -1,
    cores: ['#dcae5d', '#8f8650', '#6b7a50'],
  });
  mata(t, f, 40, 420, 8, 62, '#16584e', 5, araucaria);
  f = morro(t, { y: 985, amp: 42, onda: 0.8, fase: 3.4, cores: ['#17635a', '#0d4a44', '#0d4a44'], luz: 0.22 });
  trilha(t, f, { x: 700, w: 34, ate: [600, 1260, 120], voltas: 2, giro: 1.1, lado: -1, cores: ['#6f7c51', '#3f6b55'] });
  mata(t, f, 830, 1070, 4, 130, '#0e4b44', 9, araucaria);
  f = morro(t, { y: 1185, amp: 50, onda: 0.7, fase: 0.4, cores: ['#0e4d46', '#09332f', '#072b28'], luz: 0.16 });
  trilha(t, f, {
    x: 600,
    w: 96,
    ate: [620, 2050, 640],
    voltas: 2,
    giro: 0.75,
    lado: -1,
    cores: ['#4d7558', '#266054', '#124a44'],
  });
  // The range starts at -10 so that a tree can be cut by the left edge.
  mata(t, f, -10, 190, 2, 300, '#08332f', 12, araucaria);
  f = morro(t, { y: 1840, amp: 46, onda: 0.6, fase: 1.9, cores: ['#07302c', '#052422'], luz: 0.08 });
  return t.svg();
}

/** Soft bands like hills at night, for white text. */
function calma(h, cores, ondas) {
  const t = new Tela(1080, h);
  t.fundo(...cores);
  for (const o of ondas) morro(t, o);
  return t;
}

function menu() {
  const t = new Tela(1080, 1600);
  t.fundo('#0f5c55', '#0c4b45', '#0a3b37', '#0a3b37');
  t.brilho(900, 60, 560, COR.verdeClaro, 0.55);
  t.add(
    `<circle cx="905" cy="150" r="66" fill="${COR.ambar}" opacity=".16"/><circle cx="905" cy="150" r="120" fill="${COR.ambar}" opacity=".07"/>`,
  );
  morro(t, { y: 330, amp: 34, onda: 0.9, fase: 0.8, cores: ['#13665d', '#0d4d47', '#0b413c'], luz: 0.1 });
  const f = morro(t, { y: 430, amp: 40, onda: 0.8, fase: 3.2, cores: ['#0f574f', '#0b423d', '#0a3b37'], luz: 0.1 });
  // The stops here are pairs of colour and opacity. They fall from 0.34 to 0, so the path melts
  // into the hill instead of reaching its end at y 1250.
  trilha(t, f, {
    x: 800,
    w: 16,
    ate: [620, 1250, 300],
    voltas: 3,
    giro: 1,
    lado: -1,
    cores: [
      ['#7fb9a6', 0.34],
      ['#7fb9a6', 0.08],
      ['#7fb9a6', 0],
      ['#7fb9a6', 0],
    ],
  });
  morro(t, { y: 1330, amp: 40, onda: 0.8, fase: 1.2, cores: ['#0b423d', '#08332f'], luz: 0.08 });
  return t.svg();
}

function carteirinha() {
  const t = new Tela(1080, 1920);
  t.fundo('#0a3b37', '#10605a', '#2a9183', '#1d8074', '#0f5c55');
  // Fine contour lines, like those of a map, meet in a light band behind the card.
  for (let i = 0; i < 20; i++) {
    // Twenty lines, 74 apart, run from y 90 to 1496. The sine varies the bend between 20 and 100
    // from line to line, so neighbours differ a little, and a second sine keeps the opacity
    // between 0.03 and 0.15. The lines run from x -20 to 1100, past both edges, to hide their
    // ends.
    const y = 90 + i * 74,
      a = 60 + 40 * Math.sin(i / 4);
    t.add(
      `<path d="M-20 ${n(y)}C260 ${n(y - a * 2)} 420 ${n(y + a * 1.6)} 640 ${n(y)}S960 ${n(y - a)} 1100 ${n(y + a * 0.5)}" fill="none" stroke="#e3f0ea" stroke-opacity="${n(0.5 + 0.5 * Math.sin(i / 3)) * 0.12 + 0.03}" stroke-width="2"/>`,
    );
  }
  morro(t, { y: 1560, amp: 44, onda: 0.8, fase: 0.4, cores: ['#12635a', '#0c4b45'], luz: 0.16 });
  const f = morro(t, { y: 1680, amp: 40, onda: 0.9, fase: 3.1, cores: ['#0d4f48', '#083430'], luz: 0.16 });
  trilha(t, f, {
    x: 560,
    w: 14,
    ate: [520, 1980, 190],
    voltas: 2,
    giro: 1,
    cores: [
      ['#f4b544', 0.8],
      ['#f4b544', 0.25],
    ],
  });
  return t.svg();
}

/**
 * The shoulders reach y 530, below the 512 canvas, so their base is cropped. The head is two
 * discs, radius 100 under radius 90, which leaves a pale rim 10 wide.
 */
function pessoa() {
  const t = new Tela(512, 512);
  t.fundo('#eef6f2', '#cfe5dc');
  t.add('<circle cx="256" cy="238" r="190" fill="#fff" opacity=".45"/>');
  const cor = t.grad(['#7dbbad', '#3f8f82']);
  t.add(`<path d="M60 530C60 400 140 338 256 338S452 400 452 530Z" fill="${cor}"/>`);
  t.add(
    '<path d="M150 362C190 418 322 418 362 362C330 344 296 338 256 338S182 344 150 362Z" fill="#d9ece4" opacity=".5"/>',
  );
  t.add(`<circle cx="256" cy="212" r="100" fill="#dcede6"/><circle cx="256" cy="212" r="90" fill="${cor}"/>`);
  return t.svg();
}

function banner() {
  const t = new Tela(1200, 675);
  t.fundo('#0f5c55', '#1d8074', '#69ab95', '#f3d795');
  t.brilho(600, 430, 400, '#ffe3a0', 0.7);
  morro(t, { y: 440, amp: 24, onda: 1.3, fase: 1, cores: ['#6fae97', '#3f8f7f'], luz: 0.4 });
  // f is reassigned below: the trees stand on this middle hill and the trail lies on the front
  // one, so each call has to stay next to its hill.
  let f = morro(t, { y: 490, amp: 26, onda: 1, fase: 4, cores: ['#3b8c7b', '#1d7569'], luz: 0.35 });
  mata(t, f, 40, 330, 7, 50, '#1f6d60', 3, araucaria);
  f = morro(t, { y: 560, amp: 24, onda: 0.9, fase: 1.4, cores: ['#1d7569', '#0f5c55', '#0a3b37'], luz: 0.3 });
  trilha(t, f, { x: 640, w: 14, ate: [640, 700, 130], voltas: 2, giro: 1, lado: -1, cores: ['#f9dc97', '#d9b767'] });
  // Added last so that no hill covers it.
  t.add(marca(492, 104, 216));
  return t.svg();
}

/**
 * Passing the same colour twice gives a flat ground. add returns the canvas, which lets svg be
 * chained.
 */
const splash = () => {
  const t = new Tela(2732, 2732);
  t.fundo(COR.verde, COR.verde);
  return t.add(marca(1066, 1036, 600)).svg();
};

// The drawings are listed uncalled, so requiring this module renders nothing.
module.exports = {
  'bg-login': [login, 160, 0.5],
  'bg-menu': [menu, 96, 0.5],
  'bg-carteirinha': [carteirinha, 80, 0],
  orvalia: [pessoa, 96, 0.5],
  'orvalia-banner-default': [banner, 128, 0.5],
  'icon/splash': [splash, 64, 0],
};
