// Wide banners (1200 x 675). The upper middle tells the story; the lower edge stays quiet for the title.
const { COR, Tela, morro, n, sorte } = require('./comum');
const { sol, trilha, nuvem, passaros, arvore, ipe, araucaria, mata, capela } = require('./paisagem');
const { marca } = require('./marca');
const { busto, FICHAS } = require('./pessoas');
const o = require('./objetos');

/**
 * A new canvas for each banner. desenhar stores these at 1200 pixels wide, so one unit here is one
 * pixel in the file.
 */
const tela = () => new Tela(1200, 675);

function culto() {
  const t = tela();
  t.fundo('#4fa7a0', '#a8d5c5', '#fdeec6', '#fdeec6');
  sol(t, 330, 250, 52, { halo: 7, op: 0.7 });
  t.add(
    nuvem(560, 120, 1.2, '#fff', 0.7),
    nuvem(1040, 90, 0.9, '#fff', 0.6),
    nuvem(110, 150, 0.7, '#fff', 0.5),
    passaros(430, 150, 1.2),
  );
  morro(t, { y: 360, amp: 30, onda: 1.2, fase: 1, cores: ['#a5cfae', '#6db09a'], luz: 0.5 });
  // Only this middle hill's height is kept, for the trees of mata; the hill behind it is scenery.
  // f then passes to the front hill, which carries the path, the larger trees and the chapel, so
  // each use has to come before the next assignment.
  let f = morro(t, { y: 420, amp: 26, onda: 0.8, fase: 3.6, cores: ['#7fbb83', '#4a9a78'], luz: 0.4 });
  mata(t, f, 20, 420, 8, 80, '#3d8a68', 2);
  f = morro(t, { y: 500, amp: 12, onda: 0.6, fase: 0.2, cores: ['#4f9c6b', '#1d6f5c', '#0f5c55'], luz: 0.3 });
  trilha(t, f, { x: 734, w: 46, ate: [620, 760, 300], voltas: 2, giro: 0.5, cores: ['#fbe3ac', '#e2b566'] });
  // The few units added to f sink each foot below the crest, so that no gap shows where the ground
  // slopes: f(630) is about 505.8, which puts the tree at 513.8. The chapel stands at x 806 but
  // takes its height at 740, close to the start of the path at 734.
  t.add(
    arvore(630, f(630) + 8, 170, '#2f7d5f'),
    ipe(1030, f(1030) + 8, 220),
    capela(806, f(740) + 6, 1.9),
    arvore(1130, f(1130) + 14, 150, '#2f7d5f'),
  );
  return t.svg();
}

function ceia() {
  const t = tela();
  t.fundo('#2a1512', '#4f2819', '#7a4424');
  // The glow reaches down to y 860, so it has to come before the table, which covers it from 470
  // on.
  t.brilho(600, 300, 560, '#f5a742', 0.62);
  // luzes, refletores and plateia take the canvas and draw on it themselves. The other helpers
  // from objetos used here return markup, which is lost unless it goes through t.add.
  o.luzes(t, 26, ['#ffcf7a', '#f59a3a'], 4, [20, 380]);
  t.add(
    `<path d="M0 470H1200V675H0Z" fill="${t.grad(['#f3e6cf', '#b99a72'])}"/><path d="M0 470H1200V482H0Z" fill="#fff" opacity=".5"/>`,
  );
  t.add(
    o.trigo(300, 440, 1.5, -38),
    o.trigo(350, 430, 1.6, -18),
    o.trigo(250, 462, 1.4, -58),
    o.vela(170, 500, 1.4, 130),
    o.vela(1030, 500, 1.4, 100),
    o.vela(1100, 520, 1.4, 150),
  );
  t.add(o.calice(720, 530, 2.3), o.pao(450, 530, 1.5), o.uvas(910, 520, 1.5));
  return t.svg();
}

function jovens() {
  const t = tela();
  t.fundo('#12103a', '#3a1d66', '#8a2f74');
  // The screen is drawn twice with the same outline, first in colour and then as a dark veil at
  // 25%. The disc comes after the veil and so keeps its full brightness.
  t.add(
    `<path d="M330 130H870V400H330Z" fill="${t.grad(['#2de0c8', '#f4b544'], 60)}" opacity=".9"/><path d="M330 130H870V400H330Z" fill="#12103a" opacity=".25"/>`,
    `<circle cx="600" cy="262" r="112" fill="${t.grad(['#fff1c2', '#f7a53c'])}"/>`,
  );
  o.refletores(
    t,
    [
      [120, 480, 120, '#38e0cf'],
      [330, 160, 110, '#ff6fae'],
      [600, 600, 150, '#ffd56b'],
      [870, 1060, 110, '#38e0cf'],
      [1080, 740, 120, '#ff6fae'],
    ],
    620,
  );
  // The stage covers what the beams leave below its back edge at y 400. The glow follows, so that
  // it tints the floor, and the figures come last to stay clear of it.
  t.add('<path d="M150 400H1050L1110 470H90Z" fill="#2a1550"/><path d="M90 470H1110V520H90Z" fill="#1a0d3a"/>');
  t.brilho(600, 430, 420, '#ff9ac4', 0.35);
  t.add(o.figura(420, 440, 0.95, 'toca'), o.figura(600, 452, 1.05, 'canta'), o.figura(785, 440, 0.95, 'toca'));
  o.plateia(t, 660, 12, 0.62, { tom: '#1d0f45', forca: 0.7, semente: 3, maos: 0.5 });
  // The nearer row must follow the farther one to overlap it, and its darker tone sets the two
  // apart.
  o.plateia(t, 760, 9, 0.86, { tom: '#0d0826', forca: 0.86, semente: 8, maos: 0.35 });
  return t.svg();
}

function retiro() {
  const t = tela(),
    r = sorte(9);
  t.fundo('#071d33', '#0d3b4f', '#1d6a6c', '#5aa08a');
  // Each star takes four numbers from r, so the moonlight on the water, which uses the same
  // generator, starts after 360 of them. Changing the 90 therefore moves those strokes too. Stars
  // that fall behind the hills are covered later.
  for (let i = 0; i < 90; i++)
    t.add(
      `<circle cx="${n(r(0, 1200))}" cy="${n(r(0, 300))}" r="${n(r(0.7, 2.2))}" fill="#fff" opacity="${n(r(0.3, 0.9))}"/>`,
    );
  sol(t, 930, 110, 42, { cor: '#fff0c4', halo: 5, op: 0.4 });
  let f = morro(t, { y: 330, amp: 40, onda: 1.1, fase: 0.6, cores: ['#2f7a78', '#1a5a5e'], luz: 0.2 });
  f = morro(t, { y: 390, amp: 18, onda: 1.3, fase: 3, cores: ['#175458', '#0f4248'], luz: 0.12 });
  mata(t, f, 0, 1200, 17, 110, '#0f4446', 4, araucaria);
  // The water is a plain band down to y 560. The shore hill drawn over it has its crest between
  // 498.4 and 541.6, always above that edge, so no strip of sky opens between them.
  t.add(`<path d="M0 430H1200V560H0Z" fill="${t.grad(['#4f9a96', '#11454d'])}"/>`);
  // Fourteen strokes from y 440 to 531 begin between x 860 and 950, around the moon at 930, and
  // read as its reflection.
  for (let i = 0; i < 14; i++)
    t.add(
      `<path d="M${n(r(860, 950))} ${440 + i * 7}h${n(r(30, 90))}" stroke="#fff0c4" stroke-width="3" stroke-linecap="round" opacity=".5"/>`,
    );
  f = morro(t, { y: 520, amp: 16, onda: 0.7, fase: 2.2, cores: ['#1b4a3c', '#0b2b28'], luz: 0.2 });
  t.brilho(560, 530, 330, '#f7a23a', 0.6);
  // Tents and fire follow the shore through f. The two large trees have fixed heights instead, as
  // they frame the picture from the foreground and stand on no hill.
  t.add(
    o.barraca(300, f(300) + 36, 1.5),
    o.barraca(830, f(830) + 34, 1.25, '#2f9a8c'),
    o.fogueira(560, f(560) + 48, 1.2),
    araucaria(80, 610, 430, '#06201f'),
    araucaria(1130, 620, 480, '#06201f'),
  );
  return t.svg();
}

function agasalho() {
  const t = tela();
  t.fundo('#cfe0e8', '#e9eef0', '#f6e6cf');
  t.brilho(600, 280, 460, '#fff', 0.9);
  const r = sorte(3);
  // The flakes end at y 487 at the lowest, 480 plus a radius of 7, and so stay clear of the table
  // top at 530.
  for (let i = 0; i < 60; i++)
    t.add(
      `<circle cx="${n(r(0, 1200))}" cy="${n(r(0, 480))}" r="${n(r(2, 7))}" fill="#fff" opacity="${n(r(0.4, 0.9))}"/>`,
    );
  t.add(`<path d="M0 530H1200V675H0Z" fill="${t.grad(['#b98a5a', '#7a5233'])}"/>`);
  t.add('<rect x="420" y="282" width="380" height="90" rx="26" fill="#3b5fa0"/>');
  // The box is last in this call, so it is painted over the sweaters and they seem to lie inside
  // it.
  t.add(
    o.sueter(500, 290, 1.25, '#c9483a', -12),
    o.sueter(720, 290, 1.25, COR.verdeClaro, 12),
    o.sueter(610, 250, 1.3, COR.ambarForte, 2),
    o.caixa(610, 520, 1.5),
  );
  t.add(o.gorro(230, 548, 1.2, '#3b5fa0'), o.gorro(1010, 552, 1.05, '#c9483a'));
  // The scarf is added after the box in order to hang over its front. Its bands and fringe share
  // the span from x 436 to 496, so they have to move together.
  t.add(
    '<path d="M436 350H496V476H436Z" fill="#1d8074"/><path d="M436 392H496V404H436ZM436 416H496V428H436Z" fill="#fbe3ac"/><path d="M441 476v20M453 476v20M466 476v20M479 476v20M491 476v20" stroke="#1d8074" stroke-width="6"/>',
  );
  return t.svg();
}

function construcao() {
  const t = tela();
  t.fundo('#2f7f8f', '#8fc4b8', '#fbdc9a', '#fbdc9a');
  sol(t, 170, 330, 58, { halo: 6, op: 0.8 });
  t.add(nuvem(480, 110, 1.1, '#fff', 0.55), nuvem(1080, 170, 0.9, '#fff', 0.5));
  let f = morro(t, { y: 420, amp: 26, onda: 1.2, fase: 2, cores: ['#8fbf9a', '#5a9c84'], luz: 0.5 });
  mata(t, f, 0, 380, 8, 70, '#4a8f74', 8);
  // The crane goes in before the front hill. Its foot at y 530 lies below that crest, which is
  // never lower than 510.8, so the ground hides it; the building is added afterwards and stands in
  // front.
  t.add(o.guindaste(346, 530, 1.22));
  f = morro(t, { y: 500, amp: 8, onda: 0.7, fase: 2, cores: ['#c89a64', '#8a5f3c', '#5f4230'], luz: 0.4 });
  t.add(o.obra(610, 528, 1.3));
  t.add(
    '<path d="M200 540L250 500L310 540Z" fill="#d9b07a"/><path d="M1010 540h120v-14h-120zM1022 526h96v-14h-96zM1036 512h68v-14h-68z" fill="#c9683f"/>',
  );
  return t.svg();
}

function escola() {
  const t = tela();
  t.fundo('#e8f1ea', '#f7f1e0');
  t.add(`<rect x="350" y="-20" width="500" height="380" rx="12" fill="${t.grad(['#9fd3d6', '#e9f3d9'])}"/>`);
  // The clip repeats the window's rectangle, so that the trees are seen only through the glass; a
  // change to one needs the same change in the other. The rectangle starts at -20, which leaves
  // the upper rounded corners outside the picture. The white frame comes next and covers the cut
  // edges.
  t.add(
    `<g clip-path="${t.recorte('<rect x="350" y="-20" width="500" height="380" rx="12"/>')}">${[
      [420, 380, 260, '#7fbb83'],
      [780, 390, 300, '#6aae84'],
      [600, 400, 200, '#8fc78c'],
    ]
      .map((a) => arvore(...a))
      .join('')}</g>`,
  );
  t.add(
    '<path d="M350 -20V360H850V-20M600 -20V360M350 170H850" fill="none" stroke="#fff" stroke-width="16"/><path d="M330 360H870V380H330Z" fill="#fff"/>',
  );
  t.add(
    `<path d="M352 360L130 675H700L600 360Z" fill="#fff" opacity=".35"/><path d="M0 470H1200V675H0Z" fill="${t.grad(['#d9a468', '#a06c3c'])}"/><path d="M0 470H1200V480H0Z" fill="#fff" opacity=".35"/>`,
  );
  // The first path paints all three books green, and the next two paint the second and third again
  // in their own colours. Titles go on last.
  t.add(
    '<path d="M120 500V300H150V500ZM154 500V280H190V500ZM194 500V318H220V500Z" fill="#0f5c55"/><path d="M154 500V280H190V500Z" fill="#c9583f"/><path d="M194 500V318H220V500Z" fill="#f4b544"/><path d="M158 310H186M158 318H186M124 330H146M198 346H216" stroke="#fff" stroke-width="3" opacity=".7"/>',
  );
  // The plant is drawn around its own origin, with the pot's foot at y 10, and o.em puts it in
  // place.
  t.add(
    o.em(
      1040,
      500,
      1.5,
      '<path d="M0 -40C-40 -70 -50 -110 -40 -130C-10 -110 0 -80 0 -40C4 -90 20 -130 50 -140C56 -100 30 -60 0 -40C-20 -60 -70 -70 -84 -60C-70 -36 -30 -30 0 -40C30 -30 70 -36 84 -66C60 -76 20 -60 0 -40Z" fill="#4f9c6b"/><path d="M-38 -44H38L28 10H-28Z" fill="#fbfaf6"/>',
    ),
  );
  t.add(o.xicara(850, 560, 1.15), o.biblia(560, 470, 1.75, '#0f5c55'));
  t.add(
    o.em(
      300,
      575,
      1.3,
      '<path d="M-70 6L50 -20L54 -6L-66 20Z" fill="#f4b544"/><path d="M50 -20L76 -18L54 -6Z" fill="#f7dcae"/><path d="M-70 6L-82 9L-78 23L-66 20Z" fill="#d9573f"/>',
    ),
  );
  return t.svg();
}

function batismo() {
  const t = tela(),
    r = sorte(5);
  t.fundo('#2a7d8c', '#8fc9bd', '#fde3a6');
  sol(t, 600, 270, 64, { halo: 6.5, op: 0.85 });
  t.add(nuvem(240, 120, 1.1, '#fff', 0.5), nuvem(980, 100, 1.2, '#fff', 0.5));
  let f = morro(t, { y: 310, amp: 40, onda: 1, fase: 4.7, cores: ['#7fb9a0', '#3f8f7f'], luz: 0.5 });
  mata(t, f, 0, 330, 8, 64, '#3a8573', 5);
  mata(t, f, 900, 1200, 7, 64, '#3a8573', 6);
  t.add(`<path d="M0 350H1200V675H0Z" fill="${t.grad(['#f7d58e', '#5fb0a8', '#1b6d74', '#0d4a55'])}"/>`);
  // The glitter widens towards the viewer. The first stroke is at y 356, up to 30 long and 1.5
  // thick; the last is at 645.8, up to 181.8 long and 5.3 thick. Meanwhile the sideways spread
  // grows from 60 to 336 and the opacity falls from 0.8 to 0.2.
  for (let i = 0; i < 70; i++) {
    const y = 356 + i * 4.2,
      w = 30 + i * 2.2;
    t.add(
      `<path d="M${n(600 + r(-1, 1) * (60 + i * 4) - w / 2)} ${n(y)}h${n(w * r(0.4, 1))}" stroke="#fff3cf" stroke-width="${n(1.5 + i / 18)}" stroke-linecap="round" opacity="${n(0.75 - i / 130)}"/>`,
    );
  }
  // Pastor and the baptised, waist-deep, against the light.
  t.add(
    o.costas(466, 526, 0.85, { cor: '#f5f1e6', cabelo: '#2a2322', pele: '#8a5534' }),
    o.costas(668, 535, 0.8, { cor: '#fffaf0', cabelo: '#4a2f22', pele: '#d99a6c', corte: 'longo', bracos: 1 }),
  );
  // This second, opaque sheet of water must follow the two figures: its wavy edge near y 524 hides
  // their lower part, and without it they would stand on the surface.
  t.add(
    `<path d="M0 524C200 514 380 532 600 522S1000 514 1200 526V675H0Z" fill="${t.grad(['#2c8488', '#0d4a55'])}"/><path d="M360 530Q466 512 572 530M570 532Q668 514 770 532M380 552Q580 530 800 552M450 576Q600 560 740 576" fill="none" stroke="#e3f6ee" stroke-width="4" stroke-linecap="round" opacity=".6"/>`,
  );
  return t.svg();
}

function louvor() {
  const t = tela();
  t.fundo('#06211f', '#0f4a46', '#173f3a');
  o.luzes(t, 44, ['#f4b544', '#ee9d2b', '#7fd6c4'], 12, [20, 460], 44);
  // The fifth value of each beam, which jovens leaves out, is set here so that the warm beam is
  // stronger than the green one.
  o.refletores(
    t,
    [
      [420, 520, 190, '#ffd98a', 0.6],
      [860, 690, 190, '#7fe0cf', 0.4],
    ],
    600,
  );
  t.add(
    '<path d="M0 560H1200V675H0Z" fill="#08201e"/><ellipse cx="600" cy="575" rx="380" ry="34" fill="#f4b544" opacity=".25"/>',
  );
  t.add(o.violao(520, 430, 1.65, -14), o.pedestal(740, 580, 1.5, 250));
  return t.svg();
}

function casais() {
  const t = tela();
  t.fundo('#5a3566', '#c45a63', '#f59d5a', '#fdd78e');
  sol(t, 600, 330, 88, { cor: '#ffd27a', halo: 4.5, op: 0.8 });
  t.add(
    nuvem(250, 170, 1.2, '#ffd9c0', 0.35),
    nuvem(960, 140, 1.3, '#ffd9c0', 0.35),
    passaros(800, 210, 1.2, '#4a2440', 0.7),
  );
  morro(t, { y: 400, amp: 24, onda: 1.2, fase: 0.5, cores: ['#a8546a', '#7a3d5c'], luz: 0.4 });
  morro(t, { y: 450, amp: 20, onda: 0.9, fase: 3, cores: ['#7a3d5c', '#4f2a4a'], luz: 0.35 });
  const f = morro(t, { y: 545, amp: 10, onda: 0.6, fase: 1, cores: ['#4a2846', '#2a1730'], luz: 0.3 });
  t.add(
    arvore(130, f(130) + 10, 420, '#3d2342', '#2a1730', 0.1),
    '<path d="M0 40Q300 130 620 60T1200 50" fill="none" stroke="#3d2342" stroke-width="3"/>',
  );
  // The wire sags left of x 620 and rises to the right of it, because T mirrors the first curve's
  // control point. The formula for y has the same two halves, so a new wire needs a new formula.
  // Bulb 4 is at x 317.6 with y about 111.5, and its light is drawn 12 lower.
  for (let i = 0; i < 17; i++) {
    const k = (i + 0.5) / 17,
      x = k * 1200,
      y =
        x < 620
          ? 40 + 62 * Math.sin((Math.PI * x) / 640) + x * 0.03
          : 58 - 14 * Math.sin((Math.PI * (x - 620)) / 580) + 2;
    t.brilho(x, y + 12, 26, '#ffe6a0', 0.9);
    t.add(`<circle cx="${n(x)}" cy="${n(y + 12)}" r="6" fill="#fff6d6"/>`);
  }
  // The group opened by the first string is closed by the last one, so these pieces must stay
  // together and in order. The clip ends the bodies at y 636, behind the lowest slat of the bench
  // (618 to 645), so nothing hangs out below. The turn of -7 degrees leans the second figure
  // towards the first.
  t.add(
    `<g clip-path="${t.recorte('<rect width="1200" height="636"/>')}">`,
    o.costas(520, 590, 1.05, { cor: '#24405a', cabelo: '#231d1e', pele: '#8a5534' }),
    `<g transform="rotate(-7 672 596)">${o.costas(676, 600, 0.98, { cor: '#d9806a', cabelo: '#4a2a20', pele: '#bd7d50', corte: 'longo' })}</g></g>`,
  );
  // Added after the couple, so that the backrest hides them up to its top slat. Slats are 27 high
  // at steps of 30, which leaves gaps of 3.
  t.add(
    [528, 558, 588, 618]
      .map(
        (y) =>
          `<path d="M372 ${y}H828V${y + 27}H372Z" fill="#74483a"/><path d="M372 ${y}H828V${y + 5}H372Z" fill="#b07452"/>`,
      )
      .join(''),
    '<path d="M396 516H416V675H396ZM784 516H804V675H784Z" fill="#3a2230"/>',
  );
  return t.svg();
}

function kids() {
  const t = tela();
  t.fundo('#58bfd6', '#a9e0dc', '#fdf3c8');
  // Radii shrink by 24 while the strokes are 25 wide, so neighbouring bands overlap by 1 and no
  // sky shows between them. The hills drawn later cover the lower half of the rings.
  ['#ef6f5a', '#f7a53c', '#fbd75a', '#7cc576', '#5aa9d6', '#9a7fd0'].forEach((c, i) =>
    t.add(`<circle cx="600" cy="560" r="${470 - i * 24}" fill="none" stroke="${c}" stroke-width="25" opacity=".85"/>`),
  );
  t.add(
    nuvem(150, 380, 1.6, '#fff', 0.95),
    nuvem(1050, 380, 1.6, '#fff', 0.95),
    nuvem(90, 90, 0.9, '#fff', 0.8),
    nuvem(1110, 220, 0.7, '#fff', 0.8),
  );
  t.add(
    o.balao(230, 190, 1.15, ['#ef6f5a', '#fbe3ac']),
    o.balao(1000, 130, 0.9, ['#1d8074', '#f4b544']),
    o.pipa(820, 70, 0.7, '#9a7fd0', -24),
  );
  morro(t, { y: 480, amp: 20, onda: 1, fase: 1, cores: ['#9ad07a', '#6ab56a'], luz: 0.5 });
  const criancas = [
    { corte: 'crespo', pele: 'negra', roupa: 'camiseta', cor: '#ef6f5a', detalhe: '#fff' },
    { corte: 'rabo', pele: 'morena', cabelo: 'castanho', roupa: 'camiseta', cor: '#fbd75a', detalhe: '#fff' },
    { corte: 'ondulado', pele: 'clara', cabelo: 'loiro', roupa: 'moletom', cor: '#5aa9d6', detalhe: '#fff' },
    { corte: 'black', pele: 'parda', roupa: 'camiseta', cor: '#9a7fd0', detalhe: '#fff' },
  ];
  // The children come between the two hills: the front one, added next, covers whatever of them
  // reaches below its crest.
  criancas.forEach((c, i) => t.add(o.em(222 + i * 179, 364 + (i % 2) * 16, 0.86, busto(c))));
  const f = morro(t, { y: 590, amp: 10, onda: 0.8, fase: 3, cores: ['#6ab56a', '#2f8f66', '#1d7560'], luz: 0.5 });
  const r = sorte(2);
  // f(x) plus 16 to 70 keeps every flower on the front hill. Its crest is at 603.5 at the lowest,
  // so a flower's centre is at 673.5 at most, just inside the picture.
  for (let i = 0; i < 26; i++) {
    const x = r(0, 1200),
      y = f(x) + r(16, 70);
    t.add(
      o.em(
        x,
        y,
        r(0.7, 1.2),
        `<g fill="${['#fff', '#fbd75a', '#f7b0a0'][i % 3]}"><circle cx="-5" r="5"/><circle cx="5" r="5"/><circle cy="-5" r="5"/><circle cy="5" r="5"/></g><circle r="3.500" fill="#ee9d2b"/>`,
      ),
    );
  }
  return t.svg();
}

function assembleia() {
  const t = tela();
  t.fundo('#e9dfcb', '#d6c3a0');
  // Each window is 88 wide under a half circle of radius 44, so its top is at 190 - 44 = 146,
  // where the upright bar begins.
  t.add(
    `<path d="M0 0H1200V90H0Z" fill="#b99a6c"/>${[100, 260, 940, 1100].map((x) => `<path d="M${x - 44} 400V190A44 44 0 0 1 ${x + 44} 190V400Z" fill="${t.grad(['#8fcfc4', '#f6e2a8'])}"/><path d="M${x} 146V400M${x - 44} 250H${x + 44}" stroke="#fff" stroke-width="6"/>`).join('')}`,
  );
  t.add(
    `<rect x="390" y="110" width="420" height="240" rx="10" fill="${t.grad([COR.verdeClaro, COR.verde])}"/>`,
    marca(520, 142, 168),
  );
  t.add('<path d="M0 400H1200V675H0Z" fill="#a67c4e"/><path d="M330 400H870L900 440H300Z" fill="#c99a64"/>');
  // Each desk follows its person and covers the lower part. The faces are chosen by position in
  // FICHAS, so a new order in pessoas changes who sits here.
  t.add(
    o.em(470, 262, 0.62, busto(FICHAS[3])),
    '<path d="M478 396H624L612 440H490Z" fill="#7a4a2b"/><path d="M470 384H632V398H470Z" fill="#9a6238"/>',
    o.em(650, 286, 0.56, busto(FICHAS[19])),
    '<path d="M650 420H800V440H650Z" fill="#7a4a2b"/>',
  );
  o.plateia(t, 590, 11, 0.66, { tom: '#4a3524', forca: 0.16, semente: 21, maos: 0 });
  // Voting cards held up.
  [
    [150, 470],
    [395, 455],
    [905, 462],
  ].forEach(([x, y]) =>
    t.add(
      `<path d="M${x} ${y + 110}L${x + 4} ${y + 30}" stroke="#a86c46" stroke-width="17" stroke-linecap="round"/><rect x="${x - 22}" y="${y - 34}" width="52" height="68" rx="5" fill="${COR.ambar}"/><path d="M${x - 10} ${y}l10 10l18 -20" fill="none" stroke="#fff" stroke-width="6"/>`,
    ),
  );
  // The near row has to follow the raised cards, so that it passes in front of the arms and the
  // cards seem to rise from the rows behind.
  o.plateia(t, 720, 8, 0.95, { tom: '#2a2018', forca: 0.3, semente: 33, maos: 0 });
  return t.svg();
}

// desenhar turns each key into a file name, such as destaques/retiro.jpg, and the words on its
// command line are matched against it. A new key therefore means a new file.
module.exports = {
  'culto-de-domingo': culto,
  'ceia-do-senhor': ceia,
  'conferencia-de-jovens': jovens,
  retiro,
  'campanha-do-agasalho': agasalho,
  'construcao-do-novo-templo': construcao,
  'escola-biblica': escola,
  batismo,
  'noite-de-louvor': louvor,
  'encontro-de-casais': casais,
  kids,
  assembleia,
};
