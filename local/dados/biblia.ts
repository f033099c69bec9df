/**
 * One verse in both versions. The few chapters here are told in our own words: enough to turn pages, to compare the
 * versions, and to look for a verse that is far down.
 */
type Versiculo = [string, string];

/**
 * Twenty-five short phrases, one for each verse of the long chapter sl2. The pieces are joined
 * before they are split, so each line but the last must end with a comma, or two phrases would run
 * together. A phrase cannot contain a comma itself. The parentheses matter as well: without them
 * only the last piece would be split.
 */
const GRATIDAO = (
  'pela luz da manhã,pelo pão na mesa,pela chuva no telhado,pelo rio que não seca,pelas montanhas,pelo mar aberto,' +
  'pelos peixes,pelas aves,pelo vento,pela sombra da árvore,pelas estrelas,pela lua cheia,pelo trigo maduro,pela uva,' +
  'pela oliveira,pelo mel,pela casa,pela porta aberta,pelos avós,pelas crianças,pelos amigos,pelo descanso,' +
  'pelo trabalho das mãos,pela canção da noite,pelo caminho de volta'
).split(',');

/**
 * The number of chapters must agree with TEXTOS: Salmos has 3, and so there are sl1, sl2 and sl3.
 */
export const LIVROS = [
  { name: 'Rute', abbrev: { pt: 'rt' }, chapters: 2 },
  { name: 'Salmos', abbrev: { pt: 'sl' }, chapters: 3 },
  { name: 'Jonas', abbrev: { pt: 'jn' }, chapters: 2 },
];
/**
 * There are as many versions as texts in a Versiculo; a third version would need a third text in
 * every verse.
 */
export const VERSOES = [{ version: 'nvi' }, { version: 'vv' }];

/**
 * The key is the book's abbreviation followed by the chapter, as in "jn2". Verses carry no number
 * and are told apart only by their position, so inserting one moves those after it. The type
 * promises a list for any key, but a chapter that is not here gives undefined.
 */
export const TEXTOS: Record<string, Versiculo[]> = {
  rt1: [
    ['Houve fome na terra, e uma família saiu de Belém.', 'Faltou pão em Belém, e uma família partiu.'],
    ['Noemi perdeu o marido e os dois filhos longe de casa.', 'Longe dali, Noemi ficou sem o marido e sem os filhos.'],
    ['Ela resolveu voltar, e as noras foram com ela.', 'Quando decidiu voltar, as noras a seguiram.'],
    ['Rute disse: aonde você for, eu irei.', 'Rute respondeu: o seu caminho é o meu.'],
    ['Chegaram a Belém quando começava a colheita.', 'Entraram em Belém no início da colheita.'],
  ],
  rt2: [
    ['Rute foi ao campo recolher as espigas que sobravam.', 'Rute saiu para juntar o que os ceifeiros deixavam.'],
    ['O campo era de Boaz, que a tratou com bondade.', 'O dono do campo, Boaz, cuidou dela.'],
    ['À noite ela voltou com cevada para as duas.', 'Ao anoitecer havia cevada para as duas.'],
  ],
  sl1: [
    ['Feliz é quem escuta e pratica o que é bom.', 'Que alegria tem quem ouve e faz o bem.'],
    ['É como árvore junto ao rio: dá fruto no tempo certo.', 'Parece árvore na beira da água, que nunca murcha.'],
  ],
  sl2: GRATIDAO.map((motivo): Versiculo => [
    `Deem graças ${motivo}: o amor dele não tem fim.`,
    `Agradeçam ${motivo}, porque ele não deixa de amar.`,
  ]),
  sl3: [
    ['Deito-me e durmo em paz.', 'Fecho os olhos e descanso.'],
    ['Acordo, porque ele me sustenta.', 'Levanto, porque ele cuida de mim.'],
  ],
  jn1: [
    [
      'Jonas foi mandado a Nínive, mas tomou o navio para o outro lado.',
      'Mandado a Nínive, Jonas embarcou para longe.',
    ],
    ['Veio uma tempestade, e os marinheiros tiveram medo.', 'O mar se levantou, e todos no navio temeram.'],
    ['Ele disse: a culpa é minha, lancem-me ao mar.', 'Jonas confessou: é por minha causa.'],
    ['Um grande peixe o guardou três dias.', 'Por três dias um peixe enorme o abrigou.'],
  ],
  jn2: [
    ['Do fundo do mar Jonas orou.', 'Jonas orou lá do fundo.'],
    ['E o peixe o deixou na praia.', 'Então o peixe o devolveu à areia.'],
  ],
};
