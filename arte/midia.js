// Small pictures: thumbnails of sermons, worship, conversations (640 x 360) and news (640 x 400).
const { COR, Tela, morro, n, sorte, mistura } = require('./comum');
const { sol, trilha, nuvem, passaros, arvore, ipe, araucaria, mata, capela } = require('./paisagem');
const { busto, FICHAS } = require('./pessoas');
const o = require('./objetos');

/**
 * Returns a function, not a picture: the canvas is made anew on each call, so scenes share no
 * drawing state and loading the module draws nothing. Inside desenha the order of calls is the
 * order of painting, with later shapes covering earlier ones.
 */
const cena = (w, h, cores, desenha) => () => {
  const t = new Tela(w, h);
  t.fundo(...cores);
  desenha(t);
  return t.svg();
};
const midia = (cores, desenha) => cena(640, 360, cores, desenha);
const noticia = (cores, desenha) => cena(640, 400, cores, desenha);
const gente = (t, x, s, ficha, extra = {}) => t.add(o.em(x - 128 * s, t.h - 254 * s, s, busto({ ...ficha, ...extra })));

/** Preacher on one side, what the sermon is about on the other. */
const pregacao = (quem, cores, assunto, x = 460) =>
  midia(cores, (t) => {
    // The subject goes first, so the glow and the preacher lie over it. With x at 460, the
    // subjects keep their main shapes in the left half.
    assunto(t);
    t.brilho(x, 170, 190, '#fff', 0.28);
    gente(t, x, 1.2, FICHAS[quem]);
    // The hand is painted after the microphone so that the fingers close over its handle. Its
    // colour is looked up by the preacher's number, and a number without a key here would write
    // "undefined" as the fill: a new preacher needs an entry as well as a place in FICHAS.
    t.add(
      o.microfone(x - 62, 306, 0.62, 24),
      `<path d="M${x - 88} 372C${x - 96} 350 ${x - 92} 336 ${x - 76} 332S${x - 54} 340 ${x - 56} 372Z" fill="${{ 0: '#bd7d50', 1: '#63391f', 3: '#d99a6c', 8: '#8a5534', 19: '#8a5534' }[quem]}"/>`,
    );
  });

const testemunho = (quem, cores, tom) =>
  midia(cores, (t) => {
    // Two white discs behind the person. Where they overlap, the white adds up to 1 - 0.78 * 0.78,
    // about 39%, against 22% in the outer ring.
    t.add(
      `<circle cx="210" cy="190" r="168" fill="#fff" opacity=".22"/><circle cx="210" cy="190" r="136" fill="#fff" opacity=".22"/>`,
    );
    gente(t, 210, 1.22, FICHAS[quem]);
    // The balloon runs from -98 to 90 in its own units, so its middle is 470 - 4 * 1.5 = 464,
    // which is where the heart is placed. The tail points down and left, towards the speaker.
    // Balloon and heart have separate coordinates and must be moved together.
    t.add(
      o.em(
        470,
        172,
        1.5,
        `<path d="M-78 -50H70A20 20 0 0 1 90 -30V30A20 20 0 0 1 70 50H-40L-72 76L-66 50H-78A20 20 0 0 1 -98 30V-30A20 20 0 0 1 -78 -50Z" fill="#fff" opacity=".94"/>`,
      ),
      o.coracao(464, 170, 1.7, tom),
    );
  });

/**
 * Two people at a table. a sits on the left and b on the right, and cor is shared by the
 * headphones and the cup.
 */
const conversa = (a, b, cores, cor) =>
  midia(cores, (t) => {
    // The first guest's number also feeds the seed of the lights, so changing a moves the points
    // of light too.
    o.luzes(t, 16, ['#fff', COR.ambar], a + 3, [0, 230], 26);
    for (const [quem, x] of [
      [a, 190],
      [b, 450],
    ]) {
      gente({ h: 330, add: (p) => t.add(p) }, x, 1.02, FICHAS[quem]);
      // Repeats the sum made in gente: 330 - 254 * 1.02 = 70.92 is the top of the bust, and 116
      // below it the headphones land at 186.92. Changing the floor or the scale above means
      // changing both here.
      t.add(o.fone(x, 330 - 254 * 1.02 + 116, 1.06, cor));
    }
    t.add(`<path d="M0 318H640V360H0Z" fill="#6b4630"/><path d="M0 318H640V324H0Z" fill="#a9744e"/>`);
    // One stand drawn twice, mirrored by d. The left foot runs from 280 to 240 and the right one
    // from 360 to 400, leaving the middle free for the cup.
    for (const [x, d] of [
      [282, -1],
      [358, 1],
    ])
      t.add(
        `<path d="M${x + d * 22} 320V272L${x - d * -2} 252" fill="none" stroke="#20292b" stroke-width="6" stroke-linejoin="round"/><path d="M${x + d * 2} 320H${x + d * 42}" stroke="#20292b" stroke-width="8" stroke-linecap="round"/>`,
        o.microfone(x, 246, 0.62, d * -64),
      );
    t.add(o.xicara(320, 346, 0.42, cor));
  });

/**
 * The table top fills from y down to the canvas height, so the same helper serves both 360 and
 * 400. The width is fixed at 640. Objects that stand on it must be added later.
 */
const mesa = (t, y, cores = ['#8a5a38', '#54341f']) =>
  t.add(
    `<path d="M0 ${y}H640V${t.h}H0Z" fill="${t.grad(cores)}"/><path d="M0 ${y}H640V${y + 5}H0Z" fill="#fff" opacity=".25"/>`,
  );
/**
 * Two ridges, the nearer one 55 lower and painted over the farther. They share c2, where the back
 * one ends and the front one begins. The return value belongs to the front ridge, so woods and
 * paths built on it follow the nearer ground.
 */
const colinas = (t, y, c1, c2, c3) => {
  morro(t, { y, amp: 18, onda: 1.1, fase: 1, cores: [c1, c2], luz: 0.4 });
  return morro(t, { y: y + 55, amp: 14, onda: 0.9, fase: 3.6, cores: [c2, c3], luz: 0.35 });
};

/**
 * Each value is a function that returns the finished SVG text. The numbers given to the helpers
 * are positions in FICHAS.
 */
const midias = {
  'pregacao-o-caminho': pregacao(0, ['#1d8074', '#7fc0a8', '#fbe0a0'], (t) => {
    sol(t, 190, 150, 34, { halo: 5 });
    const f = colinas(t, 190, '#5aa890', '#2d8474', '#0a3b37');
    trilha(t, f, { x: 200, w: 8, ate: [150, 400, 120], voltas: 3, giro: 1, cores: ['#fde9b8', '#e6bd70'] });
  }),
  'pregacao-firmes-na-rocha': pregacao(1, ['#243a5a', '#5a7fa0', '#f3c9a0'], (t) => {
    t.add(
      '<path d="M-20 300L150 60L300 300Z" fill="#4a6688"/><path d="M150 60L300 300H200L170 200L190 150Z" fill="#33496a"/><path d="M150 60L104 125L130 118L146 140L168 112L190 124Z" fill="#fff"/><path d="M140 300L300 130L470 300Z" fill="#3f5878"/><path d="M300 130L470 300H350L310 210Z" fill="#2b3f5d"/><path d="M300 130L264 168L290 164L304 182L322 160L334 164Z" fill="#fff"/>',
      nuvem(90, 150, 0.7, '#fff', 0.5),
    );
    // The hill comes after the mountains and covers their straight lower edge at y 300. Its result
    // goes to mata, which plants on this same line.
    const f = morro(t, { y: 292, amp: 8, cores: ['#2f5a5a', '#122f38'] });
    mata(t, f, 0, 330, 9, 56, '#1f4a4a', 3, araucaria);
  }),
  'pregacao-a-semente': pregacao(3, ['#f6ecd0', '#f3d79a'], (t) => {
    t.add('<circle cx="190" cy="180" r="130" fill="#fff" opacity=".55"/>');
    morro(t, { y: 292, amp: 6, cores: ['#a9784a', '#6b4629'] });
    t.add(o.muda(190, 296, 1.45));
  }),
  'pregacao-pao-da-vida': pregacao(8, ['#3a1f18', '#7a4626'], (t) => {
    t.brilho(190, 200, 220, '#f7b14a', 0.7);
    mesa(t, 280, ['#f0e2c8', '#b99a72']);
    // Wheat first, bread last: the loaf hides the lower ends of the stalks.
    t.add(o.trigo(120, 236, 0.95, -24), o.trigo(160, 228, 1, -6), o.trigo(236, 236, 0.95, 24), o.pao(186, 302, 1.15));
  }),
  'pregacao-luz-do-mundo': pregacao(19, ['#10263f', '#1d5a66', '#3a8f86'], (t) => {
    // The two lists of stops mirror each other, so both beams are strongest beside the lamp and
    // fade to nothing at the outer ends. Swapping one list would light the far end instead.
    t.add(
      `<path d="M172 128L-60 40V190Z" fill="${t.grad(
        [
          ['#ffe9a8', 0],
          ['#ffe9a8', 0.75],
        ],
        90,
      )}"/><path d="M196 128L560 30V226Z" fill="${t.grad(
        [
          ['#ffe9a8', 0.75],
          ['#ffe9a8', 0],
        ],
        90,
      )}"/>`,
    );
    // Added after the beams so that the lamp house, from 168 to 200, covers their inner ends at
    // 172 and 196.
    t.add(
      '<path d="M164 146H204L216 312H152Z" fill="#fbfaf6"/><path d="M161 186H207L210 220H158ZM156 256H212L214 288H154Z" fill="#d9573f"/><path d="M184 146H204L216 312H184Z" fill="#000" opacity=".1"/><path d="M156 138H212V148H156Z" fill="#24312f"/><path d="M168 112H200V138H168Z" fill="#ffe9a8"/><path d="M160 112L184 88L208 112Z" fill="#d9573f"/>',
    );
    // The rock rises to y 306 under the tower, whose foot is at 312, and so hides the flat base.
    t.add('<path d="M40 360C80 300 130 300 184 306S300 320 340 360Z" fill="#0b2530"/>');
  }),
  'louvor-voz-e-violao': midia(['#5a2440', '#b8504a', '#f2a052'], (t) => {
    o.luzes(t, 24, ['#ffd98a', '#fff'], 6);
    t.brilho(300, 190, 240, '#ffe0a0', 0.5);
    gente(t, 270, 1.2, FICHAS[16], { aberto: 1 });
    // The stand's foot is at 372, below the canvas, so just the pole is seen. Its microphone works
    // out at 388 + 9 = 397 and 372 - 135 = 237.
    t.add(o.pedestal(388, 372, 0.9, 150), o.violao(520, 224, 1.02, 12));
  }),
  'louvor-ao-piano': midia(['#0b2230', '#134a52', '#1d8074'], (t) => {
    o.luzes(t, 26, ['#f4b544', '#9fe0d2'], 14, [0, 220]);
    t.brilho(320, 200, 300, '#f4b544', 0.4);
    t.add(
      '<path d="M0 190H640V232H0Z" fill="#14181c"/><path d="M0 190H640V196H0Z" fill="#5a6468"/><path d="M0 226H640V360H0Z" fill="#fbfaf6"/>',
    );
    // White keys are 46 wide. The fifteen lines run from -4 to 640, so the first key is cut
    // slightly by the left edge.
    for (let i = 0; i <= 14; i++) t.add(`<path d="M${i * 46 - 4} 226V360" stroke="#b9c0bc" stroke-width="2.500"/>`);
    // Black keys are left out after the third and seventh white key of each seven, which gives the
    // groups of two and three of a real keyboard. Key i = 0 spans 28 to 56 and is centred on 42,
    // the line between the first two white keys; a new key width has to be changed in both loops.
    for (let i = 0; i < 15; i++)
      if (![2, 6].includes(i % 7))
        t.add(
          `<path d="M${i * 46 + 28} 226h28v78q0 5 -5 5h-18q-5 0 -5 -5Z" fill="#1b2024"/><path d="M${i * 46 + 33} 226h6v70h-6Z" fill="#fff" opacity=".14"/>`,
        );
    t.add(
      o.em(
        320,
        122,
        1.5,
        '<path d="M-30 30V-34L34 -46V18" fill="none" stroke="#fbfaf6" stroke-width="7"/><path d="M-33 -34L37 -47V-32L-33 -19Z" fill="#fbfaf6"/><ellipse cx="-40" cy="32" rx="14" ry="10" fill="#fbfaf6" transform="rotate(-16 -40 32)"/><ellipse cx="24" cy="20" rx="14" ry="10" fill="#fbfaf6" transform="rotate(-16 24 20)"/>',
      ),
    );
  }),
  'louvor-ao-vivo': midia(['#0c1f3d', '#1a5a78', '#f0935a'], (t) => {
    // The beams lean both ways and stop at y 300, behind the stage and the band drawn next.
    o.refletores(
      t,
      [
        [90, 230, 70, '#7fe0ff'],
        [240, 150, 70, '#ffd56b'],
        [400, 490, 70, '#ffd56b'],
        [550, 410, 70, '#7fe0ff'],
      ],
      300,
    );
    t.add(
      '<path d="M60 236H580L620 262H20Z" fill="#14304a"/>',
      o.figura(210, 250, 0.62, 'toca', '#0b1a30'),
      o.figura(320, 256, 0.72, 'canta', '#0b1a30'),
      o.figura(430, 250, 0.62, 'toca', '#0b1a30'),
    );
    // The crowd comes last, so heads and hands overlap the stage. Its tone is the colour of the
    // figures, which keeps both as dark shapes against the light.
    o.plateia(t, 372, 8, 0.48, { tom: '#0b1a30', forca: 0.74, semente: 5, maos: 0.55 });
  }),
  'coral-da-igreja': midia(['#f8e6c4', '#eebd84'], (t) => {
    t.add(
      [0, 1, 2]
        .map(
          (i) =>
            `<path d="M${130 + i * 140} 250V96A50 50 0 0 1 ${230 + i * 140} 96V250Z" fill="${t.grad(['#8fd0c4', '#fdf3d0'])}"/><path d="M${180 + i * 140} 46V250M${130 + i * 140} 140H${230 + i * 140}" stroke="#fff" stroke-width="5"/>`,
        )
        .join(''),
    );
    // Spread over each person's own record by gente: the clothes become the same for the whole
    // choir, and what veste does not name stays personal.
    const veste = { roupa: 'decote', cor: COR.verde, detalhe: COR.ambar, aberto: 1 };
    // Back row, on a floor at 304 and slightly smaller. The front row has to follow it: it stands
    // at 36, 174, 320, 466 and 604, in the gaps between these, and covers their cut lower edges
    // near 305.
    [
      [3, 100],
      [21, 246],
      [8, 394],
      [12, 540],
    ].forEach(([q, x]) => gente({ h: 304, add: (p) => t.add(p) }, x, 0.74, FICHAS[q], veste));
    [
      [14, 36],
      [4, 174],
      [13, 320],
      [0, 466],
      [15, 604],
    ].forEach(([q, x]) => gente(t, x, 0.8, FICHAS[q], veste));
  }),
  'testemunho-recomeco': testemunho(12, ['#f7d9c8', '#e99f7d'], '#d9573f'),
  'testemunho-gratidao': testemunho(6, ['#cfe7de', '#62ac9b'], COR.ambarForte),
  'testemunho-cura': testemunho(17, ['#dfe3f4', '#8c9bd0'], '#c9587a'),
  'podcast-conversa-na-vereda': conversa(10, 22, ['#0f5c55', '#0a3b37'], COR.ambarForte),
  'podcast-fe-e-trabalho': conversa(4, 14, ['#3a2a5c', '#6a3f78'], '#3cc0ae'),
  'estudo-salmos': midia(['#101f2e', '#1f3d44'], (t) => {
    t.brilho(470, 120, 300, '#f7b14a', 0.75);
    mesa(t, 250);
    t.add(o.vela(500, 268, 1.2, 100), o.vela(556, 282, 1.2, 64), o.biblia(270, 244, 1.3));
  }),
  'estudo-parabolas': midia(['#d9ece4', '#f8efd8'], (t) => {
    t.add('<circle cx="320" cy="150" r="190" fill="#fff" opacity=".5"/>');
    mesa(t, 244, ['#d9a468', '#a8743f']);
    t.add(o.muda(110, 262, 0.95), o.biblia(320, 240, 1.25, '#c9583f'), o.xicara(552, 292, 0.85));
  }),
};

const noticias = {
  'mutirao-de-plantio': noticia(['#7fcbd0', '#d9efcf'], (t) => {
    sol(t, 520, 90, 34, { halo: 5 });
    t.add(nuvem(140, 80, 0.8, '#fff', 0.8));
    const f = colinas(t, 220, '#9fd08a', '#5aa56a', '#2f7d5f');
    // Trees on both sides only, from 20 to 200 and from 440 to 620, to keep the centre clear for
    // the large seedling at 320.
    mata(t, f, 20, 200, 3, 90, '#3d8a58', 3);
    mata(t, f, 440, 620, 3, 90, '#3d8a58', 6);
    t.add(
      '<ellipse cx="320" cy="372" rx="420" ry="62" fill="#8a5f3c"/>',
      o.muda(320, 340, 1.35),
      o.muda(120, 362, 0.7),
      o.muda(520, 362, 0.7),
    );
  }),
  'cestas-basicas': noticia(['#fbe6bf', '#f3b96a'], (t) => {
    t.add('<circle cx="320" cy="190" r="170" fill="#fff" opacity=".4"/>');
    mesa(t, 318, ['#a8683a', '#6f4022']);
    t.add(o.cesta(320, 322, 1.5), o.coracao(540, 110, 0.9), o.coracao(104, 150, 0.65, '#fff', -12));
  }),
  'obra-do-templo': noticia(['#4f9fae', '#f7dfa8'], (t) => {
    sol(t, 80, 180, 30, { halo: 5 });
    // The crane goes in before the hill, which at about 322 covers its foot at 330. The building
    // comes after and stands in front of the hill.
    t.add(o.guindaste(110, 330, 0.72));
    morro(t, { y: 322, amp: 5, cores: ['#c89a64', '#7a5236'] });
    t.add(o.obra(370, 342, 0.94));
  }),
  'ensaio-do-coral': noticia(['#20405c', '#4d8a9a'], (t) => {
    o.luzes(t, 20, ['#f4b544', '#fff'], 8, [0, 240]);
    [
      [18, 130],
      [7, 320],
      [20, 510],
    ].forEach(([q, x]) => gente(t, x, 0.98, FICHAS[q], { aberto: 1 }));
    // Open folders at the same 130, 320 and 510 as the singers above, so both lists change
    // together. The dark shape is painted whole, then its left half again in a lighter tone to
    // show the fold.
    t.add(
      [130, 320, 510]
        .map(
          (x) =>
            `<path d="M${x - 54} 330L${x} 342L${x + 54} 330V400H${x - 54}Z" fill="#24312f"/><path d="M${x - 54} 330L${x} 342V400H${x - 54}Z" fill="#34484a"/>`,
        )
        .join(''),
    );
  }),
  'missoes-pelo-mundo': noticia(['#123a4a', '#2a7f8a'], (t) => {
    // One generator supplies x, y and radius in turn. An extra draw inside the loop would shift
    // all the stars after it.
    const r = sorte(7);
    for (let i = 0; i < 50; i++)
      t.add(`<circle cx="${n(r(0, 640))}" cy="${n(r(0, 400))}" r="${n(r(0.7, 2))}" fill="#fff" opacity=".6"/>`);
    t.brilho(320, 205, 250, '#9fe0e0', 0.5);
    // The dotted route ends at 262, 236 and 412, 186. The tips of the pins lie 4 lower at the same
    // x, and as they are added later they cover both ends of the line.
    t.add(
      o.globo(320, 206, 1.55),
      '<path d="M262 236Q330 96 412 186" fill="none" stroke="#fff" stroke-width="4" stroke-dasharray="3 10" stroke-linecap="round"/>',
      o.pino(262, 240, 0.85),
      o.pino(412, 190, 0.85, COR.ambarForte),
    );
  }),
  'curso-de-violao': noticia(['#f4e3c8', '#e2a671'], (t) => {
    t.add('<circle cx="230" cy="200" r="160" fill="#fff" opacity=".35"/>');
    t.add(o.violao(230, 236, 1.2, 24, '#b8602c'));
    gente(t, 470, 1.12, FICHAS[7]);
  }),
  'vigilia-de-oracao': noticia(['#0a1a35', '#16405a', '#2a6a70'], (t) => {
    const r = sorte(3);
    // Stars stop at y 230 because the first ridge begins around 270.
    for (let i = 0; i < 70; i++)
      t.add(
        `<circle cx="${n(r(0, 640))}" cy="${n(r(0, 230))}" r="${n(r(0.6, 1.9))}" fill="#fff" opacity="${n(r(0.4, 1))}"/>`,
      );
    sol(t, 530, 76, 26, { cor: '#fff0c4', halo: 5, op: 0.4 });
    // f is used twice: first for the far ridge that carries the trees, then for the near one. The
    // path and the chapel depend on the second value, so they must stay below the reassignment.
    let f = morro(t, { y: 270, amp: 20, onda: 1, fase: 1, cores: ['#1f555c', '#123a44'] });
    mata(t, f, 0, 640, 12, 70, '#123a44', 5, araucaria);
    f = morro(t, { y: 330, amp: 6, onda: 0.8, fase: 0, cores: ['#12363a', '#071d22'] });
    t.brilho(320, 280, 210, '#f7b14a', 0.55);
    trilha(t, f, { x: 279, w: 24, ate: [300, 450, 130], voltas: 1, giro: 0.3, cores: ['#f7c870', '#8a6a3c'] });
    // f(320) gives the height of the ground under the chapel. The extra 4 sinks it a little, so no
    // gap opens where the ground slopes.
    t.add(capela(320, f(320) + 4, 1.08, { parede: '#cfdcd8', sombra: '#93aaa9', telhado: '#7a3f33', luz: '#ffd56b' }));
  }),
  'cafe-comunitario': noticia(['#e8f1ea', '#f6dfb4'], (t) => {
    t.add('<circle cx="330" cy="170" r="180" fill="#fff" opacity=".5"/>');
    mesa(t, 268, ['#c98a55', '#8a5632']);
    // The pile of rolls is listed from the bottom up: four in the lower row, then three that rest
    // over the gaps and cover them.
    t.add(
      o.pao(330, 300, 0.95),
      o.xicara(140, 330, 1.05, '#d9573f'),
      o.xicara(510, 330, 1.05),
      o.em(
        330,
        354,
        1,
        '<ellipse cy="10" rx="112" ry="18" fill="#fff"/>' +
          [
            [-62, 0],
            [-22, 4],
            [20, 4],
            [60, 0],
            [-40, -22],
            [0, -20],
            [40, -22],
          ]
            .map(
              ([a, b]) =>
                `<circle cx="${a}" cy="${b - 4}" r="21" fill="#e3a94f"/><circle cx="${a - 5}" cy="${b - 10}" r="9" fill="#f6d28a"/>`,
            )
            .join(''),
      ),
    );
  }),
  'torneio-de-futebol': noticia(['#5fb8d6', '#d5eed6'], (t) => {
    t.add(nuvem(120, 70, 0.8, '#fff', 0.9), nuvem(500, 60, 0.7, '#fff', 0.8));
    const f = morro(t, { y: 190, amp: 14, onda: 1.2, fase: 2, cores: ['#6fb58a', '#4a9a78'] });
    mata(t, f, 0, 640, 11, 60, '#3d8a68', 4);
    // Each band reaches down to 400 and the next one covers the rest of it, so they must be drawn
    // from top to bottom. The tops fall at 210, 224, 254, 300 and 362: the bands widen towards the
    // viewer, which gives the field its depth.
    for (let i = 0; i < 5; i++)
      t.add(`<path d="M0 ${210 + i * i * 8 + i * 6}H640V400H0Z" fill="${i % 2 ? '#4fa85a' : '#5dbb67'}"/>`);
    t.add(
      '<g fill="none" stroke="#fff"><path d="M190 246V124H450V246" stroke-width="8"/><path d="M210 246V140H430V246M230 130V246M260 130V246M290 130V246M320 130V246M350 130V246M380 130V246M410 130V246M194 150H446M194 175H446M194 200H446M194 225H446" stroke-width="1.500" opacity=".7"/><path d="M0 248H640M110 248L40 340H600L530 248" stroke-width="4"/></g>',
      o.bola(330, 318, 1.1),
    );
  }),
  'agenda-do-mes': noticia(['#e3f0ea', '#9ccbbd'], (t) => {
    t.add(
      '<circle cx="320" cy="200" r="185" fill="#fff" opacity=".45"/>',
      o.calendario(320, 204, 1.5),
      ipe(90, 372, 170),
      arvore(560, 372, 170, '#2f8a6c'),
    );
    // The ground strip is last because the trees stand at 372 and it starts at 366, hiding the
    // bottoms of their trunks.
    t.add('<path d="M0 366H640V400H0Z" fill="#1d8074"/>');
  }),
  'doacao-de-sangue': noticia(['#fbe3dc', '#f0a294'], (t) => {
    t.add(
      '<circle cx="320" cy="200" r="170" fill="#fff" opacity=".5"/>',
      o.coracao(320, 200, 4, '#d9483c'),
      o.em(
        320,
        208,
        1.35,
        '<path d="M0 -62C26 -24 36 -6 36 14A36 36 0 0 1 -36 14C-36 -6 -26 -24 0 -62Z" fill="#fff"/><path d="M-18 16A18 18 0 0 0 0 34" fill="none" stroke="#f0a294" stroke-width="7" stroke-linecap="round"/>',
      ),
      o.coracao(110, 110, 0.7, '#fff', -14),
      o.coracao(540, 300, 0.9, '#fff', 12),
    );
  }),
  'acampamento-de-adolescentes': noticia(['#5fb3c0', '#fbe3a8'], (t) => {
    sol(t, 320, 170, 36, { halo: 5 });
    t.add(passaros(430, 90, 1));
    morro(t, { y: 200, amp: 24, onda: 1.2, fase: 1, cores: ['#7fb9a0', '#4a957f'], luz: 0.4 });
    // The trees grow on this middle ridge. The front hill is painted after them and in turn
    // carries the tents and the fire.
    let f = morro(t, { y: 250, amp: 12, onda: 1, fase: 3, cores: ['#4a957f', '#2a7464'], luz: 0.3 });
    mata(t, f, 0, 640, 10, 90, '#1f6458', 8, araucaria);
    f = morro(t, { y: 318, amp: 6, onda: 0.8, fase: 1, cores: ['#7cb56a', '#2f7d5f'], luz: 0.4 });
    t.add(o.barraca(140, 348, 0.95, '#d9573f'), o.barraca(500, 348, 0.95), o.fogueira(322, 366, 0.6));
  }),
};

module.exports = { midias, noticias };
