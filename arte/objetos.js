// Things that appear in the scenes. Each is drawn around 0,0 and placed with x, y, scale, turn.
const { COR, mistura, n, sorte } = require('./comum');

/**
 * SVG applies the list from right to left: the drawing turns about its own 0,0, is then scaled,
 * and is moved last. So x and y are canvas units that neither s nor giro disturbs. A giro of 0 is
 * left out, and one passed on as undefined takes the default 0, so helpers may hand theirs over
 * unchecked.
 */
const em = (x, y, s, corpo, giro = 0) =>
  `<g transform="translate(${n(x)} ${n(y)}) scale(${s})${giro ? ` rotate(${giro})` : ''}">${corpo}</g>`;
/**
 * Bare shapes without a group, with the base at 0,0 and the tip at -38. vela and fogueira wrap
 * them in a transform of their own.
 */
const chama =
  '<path d="M0 0C-13 -4 -12 -20 -4 -29C-3 -22 1 -22 1 -38C14 -26 15 -5 0 0Z" fill="#f7a92f"/><path d="M0 -2C-7 -5 -6 -14 0 -20C6 -13 7 -5 0 -2Z" fill="#fff0b8"/>';

/**
 * An open book centred on the spine, about 272 wide. Painted from the cover up: pages, the shadow
 * in the fold, the lines of writing, and the ribbon on top.
 */
const biblia = (x, y, s, capa = '#7a3b2a') => {
  // Five lines per page, the right side mirroring the left. The outer ends step by 9 and the inner
  // ones by 9.8, so the lines spread towards the spine: the first goes from 10 to 14, the last
  // from 46 to 53.2.
  const linhas = [0, 1, 2, 3, 4]
    .map(
      (i) =>
        `<path d="M-112 ${10 + i * 9}C-80 ${0 + i * 9.5} -40 ${2 + i * 9.8} -14 ${14 + i * 9.8}M112 ${10 + i * 9}C80 ${0 + i * 9.5} 40 ${2 + i * 9.8} 14 ${14 + i * 9.8}"/>`,
    )
    .join('');
  return em(
    x,
    y,
    s,
    `<path d="M-136 70L-122 -8L0 4L122 -8L136 70L0 86Z" fill="${capa}"/>
<path d="M0 4C-30 -18 -84 -20 -118 -8L-130 60C-88 46 -34 52 0 74Z" fill="#fbf6e8"/><path d="M0 4C30 -18 84 -20 118 -8L130 60C88 46 34 52 0 74Z" fill="#f1e8d2"/>
<path d="M0 4C-12 -4 -22 -8 -34 -11L-36 56C-22 60 -10 66 0 74Z" fill="#000" opacity=".06"/><g fill="none" stroke="#9a8f78" stroke-width="2.200" opacity=".7">${linhas}</g>
<path d="M4 6L9 78L16 104L22 94L30 98L14 74Z" fill="${COR.ambarForte}"/>`,
  );
};

/**
 * Stands on y 0 with the rim at -106. The right half is painted again in a darker gold for volume,
 * so both outlines must be edited together.
 */
const calice = (x, y, s) =>
  em(
    x,
    y,
    s,
    `<ellipse cx="0" cy="2" rx="46" ry="9" fill="#000" opacity=".18"/>
<path d="M-38 -106H38C38 -62 24 -46 7 -42V-14C22 -11 34 -4 34 2H-34C-34 -4 -22 -11 -7 -14V-42C-24 -46 -38 -62 -38 -106Z" fill="#d9a441"/><path d="M10 -106H38C38 -62 24 -46 7 -42V-14C22 -11 34 -4 34 2H10Z" fill="#b07d2b"/>
<ellipse cx="0" cy="-106" rx="38" ry="9" fill="#f0c768"/><ellipse cx="0" cy="-105" rx="32" ry="6.500" fill="#6b1f35"/><path d="M-28 -92C-27 -72 -20 -60 -12 -54" fill="none" stroke="#fff3cf" stroke-width="4" stroke-linecap="round" opacity=".8"/>`,
  );

/**
 * The four cuts are one shape repeated every 38 units, from -58 to 56, over the lighter top of the
 * crust.
 */
const pao = (x, y, s) =>
  em(
    x,
    y,
    s,
    `<ellipse cx="0" cy="4" rx="104" ry="12" fill="#000" opacity=".18"/><path d="M-100 -2C-112 -48 -56 -70 0 -70S112 -48 100 -2C60 8 -60 8 -100 -2Z" fill="#c98442"/><path d="M-92 -22C-84 -56 -40 -66 0 -66S84 -58 92 -24C60 -44 -50 -46 -92 -22Z" fill="#e0a565"/>
${[-58, -20, 18, 56].map((a) => `<path d="M${a - 8} -20C${a - 6} -40 ${a + 4} -54 ${a + 16} -60C${a + 12} -44 ${a + 6} -28 ${a - 8} -20Z" fill="#f7dcae"/>`).join('')}`,
  );

/**
 * Five pairs of grains hang on the stalk from y -66 to 2, 17 apart, and each grain turns 28
 * degrees about its own centre. The ellipse at -84 closes the tip. giro tilts the whole ear about
 * 0,0, which lies on the stalk just below the last pair.
 */
const trigo = (x, y, s, giro) =>
  em(
    x,
    y,
    s,
    `<path d="M0 60Q4 0 0 -70" fill="none" stroke="#c99a45" stroke-width="4"/>${[0, 1, 2, 3, 4].map((i) => `<ellipse cx="-9" cy="${-66 + i * 17}" rx="6" ry="12" fill="#eebd5c" transform="rotate(-28 -9 ${-66 + i * 17})"/><ellipse cx="10" cy="${-66 + i * 17}" rx="6" ry="12" fill="#d9a03f" transform="rotate(28 10 ${-66 + i * 17})"/>`).join('')}<ellipse cx="0" cy="-84" rx="6" ry="13" fill="#eebd5c"/>`,
    giro,
  );

/**
 * Twelve grapes in rows of 3, 4, 3 and 2. They overlap, since the radius of 13 is more than half
 * the spacing, so the order of the list decides which one lies in front.
 */
const uvas = (x, y, s) =>
  em(
    x,
    y,
    s,
    `<path d="M0 -52Q4 -70 16 -76" stroke="#6b5130" stroke-width="5" fill="none"/><path d="M4 -56C20 -84 50 -78 58 -62C44 -46 20 -44 4 -56Z" fill="#5d8a4a"/>${[
      [-24, -40],
      [0, -44],
      [24, -40],
      [-34, -20],
      [-12, -22],
      [12, -22],
      [33, -20],
      [-20, 0],
      [2, -1],
      [22, 0],
      [-6, 18],
      [12, 18],
    ]
      .map(
        ([a, b]) =>
          `<circle cx="${a}" cy="${b}" r="13" fill="#6a2f5d"/><circle cx="${a - 4}" cy="${b - 4}" r="4" fill="#b07aa4"/>`,
      )
      .join('')}`,
  );

/**
 * h is measured before scaling: with h 100 and s 1.2 the candle is 120 tall on the canvas. The
 * wick reaches h + 9 while the flame starts at h + 5, so they overlap by 4 and the flame never
 * floats. A taller candle does not get a larger flame.
 */
const vela = (x, y, s, h = 80) =>
  em(
    x,
    y,
    s,
    `<path d="M-15 0V${-h}H15V0Z" fill="#fbf3dc"/><path d="M5 0V${-h}H15V0Z" fill="#dccfae"/><ellipse cx="0" cy="${-h}" rx="15" ry="4" fill="#fffaf0"/><path d="M0 ${-h}V${-h - 9}" stroke="#4a3a2a" stroke-width="2.500"/><g transform="translate(0 ${-h - 5})">${chama}</g>`,
  );

/**
 * 0,0 lies in the upper part of the body, with the head at -180 and the foot at 124; giro swings
 * the guitar about that point. The neck is painted before the body and its lower end once more
 * over it, followed by the sound hole and bridge. The strings come last so that they cross all of
 * these.
 */
const violao = (x, y, s, giro, cor = '#c67b3a') =>
  em(
    x,
    y,
    s,
    `<path d="M-7 20L-6 -142H6L7 20Z" fill="#5a3a24"/><path d="M-10 -142L-13 -180H13L10 -142Z" fill="#3f2818"/>${[-172, -160, -149].map((b) => `<circle cx="-16" cy="${b}" r="3.500" fill="#e8dcc0"/><circle cx="16" cy="${b}" r="3.500" fill="#e8dcc0"/>`).join('')}
<path d="M0 -22C34 -26 48 0 38 22C32 34 40 44 50 58C68 92 42 124 0 124S-68 92 -50 58C-40 44 -32 34 -38 22C-48 0 -34 -26 0 -22Z" fill="${cor}" stroke="#6b3d1d" stroke-width="5"/><path d="M-30 -2C-38 20 -22 32 -36 60C-46 88 -30 108 -6 112C-40 116 -58 92 -44 60C-30 34 -46 24 -30 -2Z" fill="#fff" opacity=".2"/>
<path d="M-7 -24H7V22H-7Z" fill="#5a3a24"/><circle cx="0" cy="34" r="18" fill="#3a2114" stroke="#f0d09a" stroke-width="3"/><path d="M-24 84H24V92H-24Z" fill="#4a2c18"/><path d="M-4 -140V86M0 -140V86M4 -140V86" stroke="#f5e9cf" stroke-width="1.100"/>`,
    giro,
  );

/**
 * 0,0 is at the collar, between the head above and the handle that runs down to 84. Turning it
 * therefore swings both ends about the collar, and a hand has to be placed along the turned
 * handle.
 */
const microfone = (x, y, s, giro) =>
  em(
    x,
    y,
    s,
    `<path d="M-10 8H10L6 84H-6Z" fill="#2b3335"/><path d="M2 8H10L6 84H2Z" fill="#11181a"/><path d="M-14 -2H14V12H-14Z" fill="#b9c2c2"/><circle cx="0" cy="-20" r="22" fill="#8d9999"/><path d="M-20 -26H20M-22 -18H22M-19 -10H19M-10 -39V-1M0 -42V0M10 -39V-1" stroke="#5d6868" stroke-width="2"/><path d="M-14 -30Q-8 -38 2 -38" stroke="#fff" stroke-width="4" stroke-linecap="round" fill="none" opacity=".7"/>`,
    giro,
  );

/**
 * The microphone is a second group beside the pole, not inside it, so its offsets are multiplied
 * by s here. altura is in units before scaling: 150 at s 0.9 lifts the microphone 135.
 */
const pedestal = (x, y, s, altura = 260) =>
  em(
    x,
    y,
    s,
    `<path d="M0 0V${-altura}" stroke="#20292b" stroke-width="7"/><path d="M-44 4Q0 -18 44 4Z" fill="#20292b"/>`,
  ) + microfone(x + 10 * s, y - altura * s, s * 0.9, 28);

/**
 * The sides are tints of cor made with mistura, so cor has to be a colour mistura can read. The
 * ground line is y 0, and the tent reaches further right (110) than left (-90), so x is not its
 * exact middle.
 */
const barraca = (x, y, s, cor = COR.ambarForte) =>
  em(
    x,
    y,
    s,
    `<path d="M-90 0L-10 -92L70 0Z" fill="${cor}"/><path d="M-10 -92L70 0H110L26 -86Z" fill="${mistura(cor, '#3a1a10', 0.4)}"/><path d="M-10 -92L-34 0H18Z" fill="#fff1c2"/><path d="M-10 -92L-34 0H-46Z" fill="${mistura(cor, '#ffffff', 0.3)}"/><path d="M-10 -92L18 0H30Z" fill="${mistura(cor, '#3a1a10', 0.2)}"/>`,
  );

/**
 * The logs lie under the flames. The tall flame is drawn first and the two small ones over it; at
 * 2.2 times 38, plus the lift of 6, it rises almost 90 units above the ground.
 */
const fogueira = (x, y, s) =>
  em(
    x,
    y,
    s,
    `<path d="M-44 2L36 -14M44 2L-36 -14" stroke="#5b3a24" stroke-width="12" stroke-linecap="round"/><g transform="translate(0 -6) scale(2.200)">${chama}</g><g transform="translate(-20 -6) scale(1.200)">${chama}</g><g transform="translate(20 -6) scale(1.300)">${chama}</g>`,
  );

/**
 * The handle is painted before the bowl, which hides where they join. The bottom is at y 0 and the
 * steam rises to -114, so a cup needs nearly twice its own height free above it.
 */
const xicara = (x, y, s, cor = COR.verdeClaro) =>
  em(
    x,
    y,
    s,
    `<ellipse cx="0" cy="2" rx="62" ry="10" fill="#fff"/><ellipse cx="0" cy="5" rx="62" ry="9" fill="#000" opacity=".1"/><path d="M36 -52C66 -56 66 -16 28 -16" fill="none" stroke="${cor}" stroke-width="9"/><path d="M-40 -62H40C40 -22 28 0 0 0S-40 -22 -40 -62Z" fill="${cor}"/><ellipse cx="0" cy="-62" rx="40" ry="8" fill="${mistura(cor, '#ffffff', 0.4)}"/><ellipse cx="0" cy="-61" rx="34" ry="5.500" fill="#4a2a18"/><path d="M-12 -78C-22 -92 -2 -98 -12 -114M12 -78C2 -92 22 -98 12 -114" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".6"/>`,
  );

/**
 * Roughly centred on 0,0, from -30 to 34. cor goes straight into the fill, so a short form such as
 * '#fff' works here.
 */
const coracao = (x, y, s, cor = '#d9573f', giro = 0) =>
  em(
    x,
    y,
    s,
    `<path d="M0 34C-44 6 -40 -30 -18 -30C-8 -30 -2 -24 0 -16C2 -24 8 -30 18 -30C40 -30 44 6 0 34Z" fill="${cor}"/>`,
    giro,
  );

/**
 * The collar, cuffs and hem are cor mixed towards black, and the stripes are translucent white, so
 * a single colour dresses the whole sweater. The lower arms stand apart from the body, down to y
 * 52.
 */
const sueter = (x, y, s, cor, giro = 0) =>
  em(
    x,
    y,
    s,
    `<path d="M-44 -58L-92 -34L-104 46L-76 52L-62 -2V66H62V-2L76 52L104 46L92 -34L44 -58C30 -40 -30 -40 -44 -58Z" fill="${cor}"/><path d="M-44 -58C-30 -40 30 -40 44 -58L36 -62C24 -50 -24 -50 -36 -62Z" fill="${mistura(cor, '#000000', 0.25)}"/><path d="M-62 -4H62V10H-62ZM-62 18H62V24H-62Z" fill="#fff" opacity=".6"/><path d="M-62 56H62V66H-62ZM-105 40L-77 46L-76 54L-104 48ZM105 40L77 46L76 54L104 48Z" fill="${mistura(cor, '#000000', 0.2)}"/>`,
    giro,
  );

/**
 * The bobble comes first, so the cap covers its lower part. 0,0 is the middle of the band, not the
 * top or the foot of the hat.
 */
const gorro = (x, y, s, cor) =>
  em(
    x,
    y,
    s,
    `<circle cx="0" cy="-58" r="15" fill="#fbfaf6"/><path d="M-50 0C-54 -66 54 -66 50 0Z" fill="${cor}"/><path d="M-56 -12H56V12H-56Z" fill="${mistura(cor, '#ffffff', 0.35)}"/>`,
  );

/**
 * The heart is placed outside the box's group, so its offset is scaled by hand: 34 units up, close
 * to the middle of the front, which runs from -110 to 40. The front reaches 40 below y, unlike the
 * objects here that stand on 0.
 */
const caixa = (x, y, s, cor = '#c99459') =>
  em(
    x,
    y,
    s,
    `<path d="M-150 -110L-190 -70L-140 -60Z" fill="${mistura(cor, '#ffffff', 0.2)}"/><path d="M150 -110L190 -70L140 -60Z" fill="${mistura(cor, '#ffffff', 0.2)}"/><path d="M-150 -110H150L142 40H-142Z" fill="${cor}"/><path d="M-150 -110H150L149 -92H-149Z" fill="#000" opacity=".12"/>`,
  ) + coracao(x, y - 34 * s, s * 1.1, '#fbfaf6');

/**
 * cores needs two entries. The stripes come from stacking: the full shape in the first colour, a
 * narrower one in the second, then the narrowest in the first again. Drawn in another order, the
 * wide shape would hide the others.
 */
const balao = (x, y, s, cores) =>
  em(
    x,
    y,
    s,
    `<path d="M0 34C-44 12 -58 -16 -58 -40A58 58 0 0 1 58 -40C58 -16 44 12 0 34Z" fill="${cores[0]}"/><path d="M0 34C-22 10 -28 -14 -28 -42C-28 -74 -16 -98 0 -98S28 -74 28 -42C28 -14 22 10 0 34Z" fill="${cores[1]}"/><path d="M0 34C-8 10 -10 -14 -10 -42C-10 -74 -6 -98 0 -98S10 -74 10 -42C10 -14 8 10 0 34Z" fill="${cores[0]}"/><path d="M-12 28L-10 56M12 28L10 56" stroke="#6b4a2c" stroke-width="2"/><path d="M-13 54H13L10 74H-10Z" fill="#a8703c"/>`,
  );

/**
 * Leans 20 degrees unless told otherwise. The tail hangs to 196, far longer than the diamond, and
 * turns with it.
 */
const pipa = (x, y, s, cor, giro = 20) =>
  em(
    x,
    y,
    s,
    `<path d="M0 -50L34 0L0 56L-34 0Z" fill="${cor}"/><path d="M0 -50L34 0H0Z" fill="#fff" opacity=".5"/><path d="M0 0L0 56L-34 0Z" fill="#000" opacity=".12"/><path d="M0 56C20 80 -20 100 6 130S-10 170 10 196" fill="none" stroke="#fff" stroke-width="3"/>`,
    giro,
  );

/**
 * The mast stands on 0,0 and the arm reaches to 290 on the right, against 96 for the counterweight
 * on the left. Leave room for that when choosing x.
 */
const guindaste = (x, y, s, cor = COR.ambarForte) => {
  // Fifteen crosses of 24 units fill the mast from 0 to -360, just short of its top at -366. A
  // taller mast needs more of them.
  const x1 = Array.from(
    { length: 15 },
    (_, i) => `M-9 ${-i * 24}L9 ${-i * 24 - 24}M9 ${-i * 24}L-9 ${-i * 24 - 24}`,
  ).join('');
  // Thirteen triangles, 20 wide, placed end to end from 20 to 280, with feet on the lower bar at
  // -366 and points on the upper one at -384. Both strings begin with M, so they can be appended
  // to the paths below.
  const x2 = Array.from({ length: 13 }, (_, i) => `M${20 + i * 20} -366L${30 + i * 20} -384L${40 + i * 20} -366`).join(
    '',
  );
  return em(
    x,
    y,
    s,
    `<g fill="none" stroke="${cor}" stroke-width="4"><path d="M-9 0V-366M9 0V-366${x1}" stroke-width="3"/><path d="M-90 -366H290M10 -384H280${x2}" stroke-width="3"/><path d="M0 -430L-80 -368M0 -430L200 -384M0 -430L-9 -366M0 -430L9 -366" stroke-width="2.500"/></g><path d="M-96 -366H-50V-336H-96Z" fill="#56646a"/><path d="M8 -364H34V-338H8Z" fill="#fbfaf6"/><path d="M230 -366V-322" stroke="#3a4a4a" stroke-width="2"/><path d="M204 -322H256V-308H204Z" fill="#8d5a3a"/>`,
  );
};

/** New church building, half finished, with scaffolding. */
const obra = (x, y, s) => {
  // Seven courses of eleven bricks. Odd courses move 12 to the right, half of the 24 pitch, for
  // the usual bond. A brick of 21 by 11 in a pitch of 24 by 14 leaves joints of 3, where the wall
  // colour shows. The last brick ends at 83, inside the wall's edge at 92.
  const tijolos = Array.from({ length: 7 }, (_, i) =>
    Array.from(
      { length: 11 },
      (_, j) => `<path d="M${-190 + j * 24 + (i % 2) * 12} ${-14 - i * 14}h21v11h-21z"/>`,
    ).join(''),
  ).join('');
  // Poles, crossbars and braces collected into a single path. The planks drawn later start 4 above
  // the bars at -40, -90 and -140, so those heights go together.
  const andaime =
    [110, 160, 210].map((a) => `M${a} 0V-190`).join('') +
    [-40, -90, -140, -186].map((b) => `M104 ${b}H216`).join('') +
    'M110 0L160 -90M160 0L210 -90M110 -90L160 -186M160 -90L210 -186';
  // The order builds the depth: wall, bricks, posts and roof frame, then the tower, then the
  // scaffolding across it. The door is last because the bricks are laid straight through its
  // opening.
  return em(
    x,
    y,
    s,
    `<path d="M-200 0V-118H92V0Z" fill="#e3c9a8"/><g fill="#cf7f52">${tijolos}</g><path d="M-206 -118H100V-130H-206Z" fill="#b9c2bd"/>
${[-196, -124, -52, 20, 84].map((a) => `<path d="M${a} -130V-176H${a + 11}V-130Z" fill="#a9b4af"/>`).join('')}
<path d="M-212 -176L-54 -252L106 -176M-212 -176H106M-133 -214V-176M-54 -252V-176M26 -214V-176M-133 -214L-94 -176M-133 -214L-172 -176M26 -214L-14 -176M26 -214L66 -176" fill="none" stroke="#8a5a34" stroke-width="7"/>
<path d="M100 0V-226L160 -268L220 -226V0Z" fill="#f3efe4"/><path d="M160 0V-268L220 -226V0Z" fill="#dcdccf"/><path d="M160 -330V-268M142 -308H178" stroke="#f3efe4" stroke-width="8"/><path d="M144 -150V-200A16 16 0 0 1 176 -200V-150Z" fill="${COR.verdeClaro}"/>
<path d="${andaime}" stroke="#6a7a7a" stroke-width="4" fill="none"/><path d="M104 -44H216V-38H104ZM104 -94H216V-88H104ZM104 -144H216V-138H104Z" fill="#c99459"/>
<path d="M-80 0V-66A26 26 0 0 1 -28 -66V0Z" fill="#5b4632"/>`,
  );
};

/**
 * The pads are 20 wide and centred on the ends of the band at -56 and 56. cor paints all of it,
 * and 0,0 falls between the pads.
 */
const fone = (x, y, s, cor) =>
  em(
    x,
    y,
    s,
    `<path d="M-56 10C-64 -84 64 -84 56 10" fill="none" stroke="${cor}" stroke-width="10"/><rect x="-66" y="-6" width="20" height="40" rx="9" fill="${cor}"/><rect x="46" y="-6" width="20" height="40" rx="9" fill="${cor}"/>`,
  );

/**
 * 0,0 is at soil level, with the mound going 8 lower and the top leaf reaching -146. The soil is
 * under the stem and the leaves cover the stem's upper end.
 */
const muda = (x, y, s) =>
  em(
    x,
    y,
    s,
    '<path d="M-70 8C-50 -26 50 -26 70 8Z" fill="#6b4a2f"/><path d="M0 -14C-2 -50 2 -70 0 -96" stroke="#4f8a4a" stroke-width="7" fill="none"/><path d="M0 -66C-20 -100 -58 -98 -70 -84C-56 -60 -24 -52 0 -66Z" fill="#6fb05c"/><path d="M0 -82C16 -122 56 -124 72 -110C60 -80 26 -66 0 -82Z" fill="#8cc96f"/><path d="M0 -92C-10 -118 -4 -136 6 -146C18 -130 14 -106 0 -92Z" fill="#5d9e50"/>',
  );

/**
 * Circles without cx and cy sit on 0,0. The shade is a crescent between two arcs from pole to
 * pole: radius 90 along the rim and a flatter 116 inside, which leaves it about 47 wide at the
 * equator.
 */
const globo = (x, y, s) =>
  em(
    x,
    y,
    s,
    `<circle r="90" fill="#5fb0c4"/><path d="M-62 -64C-30 -84 0 -78 4 -58C-6 -40 -34 -40 -38 -20C-30 -4 -10 -6 -8 16C-14 44 -30 66 -42 60C-52 36 -56 14 -74 -2C-82 -24 -74 -50 -62 -64Z" fill="#7fb069"/><path d="M26 -44C44 -58 66 -50 74 -34C84 -10 80 24 62 44C46 50 40 26 44 8C30 0 18 -24 26 -44Z" fill="#7fb069"/><path d="M0 -90A90 90 0 0 1 0 90A116 116 0 0 0 0 -90Z" fill="#000" opacity=".12"/><circle r="90" fill="none" stroke="#fff" stroke-opacity=".35" stroke-width="3"/>`,
  );

/**
 * The tip is at 0,0, so x and y are the spot being marked and the head floats 48 * s above it.
 */
const pino = (x, y, s, cor = '#d9573f') =>
  em(
    x,
    y,
    s,
    `<path d="M0 0C-22 -28 -24 -38 -24 -48A24 24 0 0 1 24 -48C24 -38 22 -28 0 0Z" fill="${cor}"/><circle cx="0" cy="-48" r="9" fill="#fff"/>`,
  );

/**
 * Centred on 0,0 with radius 38, so it touches the ground at y + 38 * s, where its shadow lies.
 */
const bola = (x, y, s) =>
  em(
    x,
    y,
    s,
    '<ellipse cx="4" cy="40" rx="40" ry="7" fill="#000" opacity=".2"/><circle r="38" fill="#fbfaf6"/><path d="M0 -14L14 -4L9 12H-9L-14 -4ZM0 -38L12 -32L0 -24L-12 -32ZM36 -10L34 6L24 0L26 -12ZM-36 -10L-34 6L-24 0L-26 -12ZM22 31L10 36L12 24L22 20ZM-22 31L-10 36L-12 24L-22 20Z" fill="#24312f"/><path d="M0 -14V-24M14 -4L25 -8M9 12L15 22M-9 12L-15 22M-14 -4L-25 -8" stroke="#24312f" stroke-width="2"/><path d="M10 -37A38 38 0 0 1 10 37A50 50 0 0 0 10 -37Z" fill="#000" opacity=".1"/>',
  );

/**
 * Twenty days in rows of five: i % 5 is the column and (i / 5) | 0 the row, cut to a whole number.
 * Day 8 falls in column 3 of row 1, at 21, 4, and is one of the two coloured ones; 16 is the
 * other, in column 1 of row 3.
 */
const calendario = (x, y, s) =>
  em(
    x,
    y,
    s,
    `<rect x="-88" y="-76" width="176" height="166" rx="14" fill="#000" opacity=".15" transform="translate(6 8)"/><rect x="-88" y="-76" width="176" height="166" rx="14" fill="#fbfaf6"/><path d="M-88 -36V-62A14 14 0 0 1 -74 -76H74A14 14 0 0 1 88 -62V-36Z" fill="#d9573f"/>${[-48, 48].map((a) => `<rect x="${a - 5}" y="-92" width="10" height="32" rx="5" fill="#56646a"/>`).join('')}${Array.from({ length: 20 }, (_, i) => `<rect x="${-72 + (i % 5) * 31}" y="${-22 + ((i / 5) | 0) * 26}" width="20" height="16" rx="4" fill="${i === 8 ? COR.ambarForte : i === 16 ? COR.verdeClaro : '#dde5e0'}"/>`).join('')}`,
  );

/**
 * The food is drawn in full first, and the basket front then hides its lower part. The three rows
 * of weave get 5 shorter on each side to follow the sloping walls, and their dashes shift by 12 so
 * that the gaps do not line up.
 */
const cesta = (x, y, s) =>
  em(
    x,
    y,
    s,
    `<path d="M-60 -60V-128H-22V-60Z" fill="#f0e2c2"/><path d="M-60 -110H-22V-84H-60Z" fill="#d9573f"/><path d="M-14 -60V-140H10V-60ZM-9 -140V-156H5V-140Z" fill="#e8b83f"/><path d="M-14 -112H10V-86H-14Z" fill="#fbfaf6"/><rect x="18" y="-112" width="40" height="54" rx="5" fill="#8fb7c9"/><path d="M18 -96H58V-76H18Z" fill="#fbfaf6"/><circle cx="76" cy="-70" r="22" fill="#d9573f"/><path d="M76 -92Q78 -102 88 -104" stroke="#4f7a3a" stroke-width="5" fill="none"/><circle cx="-82" cy="-68" r="20" fill="#f09a35"/><path d="M-104 -52C-118 -104 -104 -118 -96 -120C-92 -100 -88 -80 -86 -52Z" fill="#6fb05c"/>
<path d="M-122 -62H122L100 30H-100Z" fill="#b97a42"/><path d="M-122 -62H122L118 -44H-118Z" fill="#d69a5e"/>${[0, 1, 2].map((i) => `<path d="M${-114 + i * 5} ${-26 + i * 19}H${114 - i * 5}" stroke="#8f5a2c" stroke-width="4" stroke-dasharray="16 9" stroke-dashoffset="${i * 12}"/>`).join('')}`,
  );

/**
 * Hair outlines in the 256 field of costas, looked up by corte. A name that is not a key here
 * gives no valid path, so the head would appear without hair; plateia picks from these same five
 * names.
 */
const NUCA = {
  curto:
    'M81 116C77 72 100 52 128 52S179 72 175 116C174 140 166 152 158 158C146 149 110 149 98 158C90 152 82 140 81 116Z',
  longo:
    'M76 112C72 70 98 48 128 48S184 70 180 112C182 150 198 184 190 220C176 232 166 222 152 230C138 236 124 226 108 232C92 236 78 228 66 220C58 184 74 150 76 112Z',
  coque:
    'M81 116C77 72 100 52 128 52S179 72 175 116C174 146 160 168 128 168S82 146 81 116ZM104 42A24 24 0 0 1 152 42A24 24 0 0 1 104 42Z',
  rabo: 'M81 116C77 72 100 52 128 52S179 72 175 116C174 140 164 154 150 158C156 190 150 218 130 240C108 220 100 190 106 158C92 154 82 140 81 116Z',
  black:
    'M128 30C150 22 172 34 180 50C198 60 204 84 196 102C202 124 190 146 174 152C160 170 96 170 82 152C66 146 54 124 60 102C52 84 58 60 76 50C84 34 106 22 128 30Z',
};

/** Somebody seen from behind, to scale with busto (256 field), x at the middle, y at the chest; bracos raises the hands. */
function costas(x, y, s, { cor = COR.verde, cabelo = '#231d1e', pele = '#8a5534', corte = 'curto', bracos } = {}) {
  const sombra = mistura(pele, '#000000', 0.2),
    fio = mistura(cabelo, '#ffffff', 0.08);
  // d is -1 or 1 and mirrors the arm about the middle of the field at 128, so the sleeve starts at
  // 50 or 206. Sleeve, forearm and fingers are strokes of 30, 18 and 8.5, with the fingertips at y
  // 18, above the head.
  const braco = (d) =>
    `<path d="M${128 + d * 78} 240C${128 + d * 112} 190 ${128 + d * 104} 130 ${128 + d * 92} 90" fill="none" stroke="${cor}" stroke-width="30" stroke-linecap="round"/><path d="M${128 + d * 97} 104L${128 + d * 89} 48" stroke="${pele}" stroke-width="18" stroke-linecap="round"/><path d="M${128 + d * 88} 46L${128 + d * 92} 18M${128 + d * 88} 46L${128 + d * 80} 18M${128 + d * 88} 46L${128 + d * 104} 26M${128 + d * 86} 46L${128 + d * 68} 32" stroke="${pele}" stroke-width="8.500" stroke-linecap="round"/>`;
  // Moves the point 128, 256 of the field onto x, y. The torso continues to 300, so 44 * s hangs
  // below y. The arms go first so that the shoulders cover where they start, and the hair goes
  // over the head and most of the ears' inner edge.
  return em(
    x,
    y,
    s,
    `<g transform="translate(-128 -256)">${bracos ? braco(-1) + braco(1) : ''}<path d="M18 300C18 226 56 210 100 198C112 210 144 210 156 198C200 210 238 226 238 300Z" fill="${cor}"/><path d="M100 198C112 212 144 212 156 198L160 200C146 220 110 220 96 200Z" fill="#000" opacity=".16"/><path d="M105 150H151V198C144 208 112 208 105 198Z" fill="${sombra}"/><circle cx="80" cy="126" r="10" fill="${pele}"/><circle cx="176" cy="126" r="10" fill="${pele}"/><path d="M83 112H173C173 150 158 176 128 176S83 150 83 112Z" fill="${pele}"/><path d="${NUCA[corte]}" fill="${cabelo}"/><path d="M122 62C102 76 94 96 95 118M130 60C114 82 108 104 110 128" fill="none" stroke="${fio}" stroke-width="4" stroke-linecap="round"/></g>`,
  );
}

/** Rows of people seen from behind; mixed towards "tom", so that they sit in the light of the scene. */
function plateia(t, y, qtd, s, { tom = '#06211f', forca = 0.75, semente = 1, maos = 0.3 }) {
  // m pulls a colour towards tom by forca, and um picks an entry from a list. The pick counts on
  // the draw staying below the list's length. Repeated entries raise the odds: 'curto' has 3
  // chances in 8 and 'longo' 2.
  const r = sorte(semente),
    m = (c) => mistura(c, tom, forca),
    um = (l) => l[Math.floor(r(0, l.length))];
  // One call makes a single row; several rows take several calls, the farthest first.
  for (let i = 0; i < qtd; i++) {
    // Each person gets an equal slot and strays up to 16% of it: 8 people across 640 have slots of
    // 80, centres at 40, 120 and so on, and move at most 12.8. Seven draws are taken per person in
    // the order written, so adding or moving one changes the whole crowd for the same seed.
    t.add(
      costas((t.w * (i + 0.5 + r(-0.16, 0.16))) / qtd, y + r(-14, 14) * s * 2, s, {
        cor: m(um(['#1d8074', '#c9583f', '#3b5fa0', '#f4b544', '#e8eef0', '#6b5b95'])),
        cabelo: m(um(['#231d1e', '#231d1e', '#4a2f22', '#8a5a33', '#9aa0a0'])),
        pele: m(um(['#f6cdb0', '#d99a6c', '#bd7d50', '#8a5534', '#63391f'])),
        corte: um(['curto', 'curto', 'curto', 'longo', 'longo', 'coque', 'rabo', 'black']),
        bracos: r() < maos,
      }),
    );
  }
}

/** Standing figure, far away: 'canta' holds a microphone and lifts a hand, 'toca' plays the guitar. About 200 high. */
const figura = (x, y, s, jeito, cor = '#150a33', luz = '#ff9ac4') =>
  em(
    x,
    y,
    s,
    `<g fill="${cor}" stroke="${cor}" stroke-linecap="round" stroke-linejoin="round"><circle cx="0" cy="-182" r="17"/><path d="M-20 -152Q0 -164 20 -152L17 -88H-17Z" stroke-width="6"/><path d="M-9 -88L-16 -2M9 -88L18 -2" stroke-width="17" fill="none"/>
${jeito === 'canta' ? '<path d="M20 -150L46 -186L50 -226" stroke-width="11" fill="none"/><path d="M-20 -150L-36 -124L-8 -158" stroke-width="11" fill="none"/><path d="M-8 -158L-2 -166" stroke-width="8"/>' : '<path d="M-20 -150L-38 -116L-6 -104M20 -150L42 -130L48 -122" stroke-width="11" fill="none"/>'}</g>
${jeito === 'toca' ? '<path d="M0 -108L74 -140" stroke="#e8b070" stroke-width="6"/><ellipse cx="-8" cy="-104" rx="25" ry="17" fill="#d98a3f" transform="rotate(-22 -8 -104)"/>' : ''}<path d="M-12 -195A17 17 0 0 1 14 -192" fill="none" stroke="${luz}" stroke-width="3"/>`,
  );

/** Beams from the ceiling. */
function refletores(t, feixes, h = t.h) {
  // A beam is its x at the top, the x it aims at, half its width there, a colour and an optional
  // strength. For 90, 230, 70 with h 300 it goes from 84 to 96 at the top to between 160 and 300
  // at the bottom. It starts at -10, outside the canvas, and fades to nothing at h.
  for (const [x, alvo, larg, cor, op = 0.5] of feixes)
    t.add(
      `<path d="M${x - 6} -10H${x + 6}L${alvo + larg} ${h}H${alvo - larg}Z" fill="${t.grad([
        [cor, op],
        [cor, 0],
      ])}"/><circle cx="${x}" cy="0" r="12" fill="#fff" opacity=".8"/>`,
    );
}

/** Blurred points of light. */
function luzes(t, qtd, cores, semente, [y1, y2] = [0, t.h], rmax = 34) {
  // y1 and y2 limit the centres and not the edges, so a point may reach up to rmax beyond them.
  const r = sorte(semente);
  // Colours are taken in turn, so cores must not be empty; the place, size and opacity are drawn.
  // Radii go from a fifth of rmax up to rmax, 6.8 to 34 by default. The 0.06 added at the end
  // keeps the faintest points visible.
  for (let i = 0; i < qtd; i++)
    t.add(
      `<circle cx="${n(r(0, t.w))}" cy="${n(r(y1, y2))}" r="${n(r(rmax * 0.2, rmax))}" fill="${cores[i % cores.length]}" opacity="${n(r(0.05, 0.28) * 10) / 10 + 0.06}"/>`,
    );
}

module.exports = {
  em,
  chama,
  biblia,
  calice,
  pao,
  trigo,
  uvas,
  vela,
  violao,
  microfone,
  pedestal,
  barraca,
  fogueira,
  xicara,
  coracao,
  sueter,
  gorro,
  caixa,
  balao,
  pipa,
  guindaste,
  obra,
  fone,
  muda,
  globo,
  pino,
  bola,
  calendario,
  cesta,
  costas,
  figura,
  plateia,
  refletores,
  luzes,
};
