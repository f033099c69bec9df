/*
 * Generates what three churches and the convention publish: videos, audios, news and highlights.
 * For each source, `publicar` makes a share of the full quantities by walking in turn through the
 * fixed lists of series and subjects, and `destacar` then picks highlights from the result. The
 * code counters are shared by all sources, so the order in which the sources are built decides
 * which codes they get. Random picks come from the `Sorteio` that the caller passes in.
 */
import type { Sorteio } from './sorteio.ts';

/** What the church publishes. Pictures and files are paths below the service's files. */
export interface Publicacao {
  /**
   * Unique only within a kind: videos, audios and news are counted apart, so video 1, audio 1 and
   * news item 1 all exist. Look an item up by kind and code together.
   */
  codigo: number;
  /**
   * 0 for what the convention publishes, as that belongs to no single church.
   */
  codIgreja: number;
  /** 1 was published by the church, 2 by the regional convention. */
  origem: number;
}

export interface Midia extends Publicacao {
  tipo: 'Video' | 'Audio';
  titulo: string;
  descricao: string;
  imagem: string;
  arquivo: string;
  /** The service sends the HTML of a player instead of the file's address. */
  embutido?: boolean;
}

export interface Noticia extends Publicacao {
  descricao: string;
  data: string;
  urlThumbnail: string;
  mensagem: string;
  urlBoletim: string;
}

export interface Destaque extends Publicacao {
  tipo: string;
  titulo: string;
  imagem: string;
}

export interface Feed {
  igrejas: { codigo: number; nome: string }[];
  midias: Midia[];
  noticias: Noticia[];
  destaques: Destaque[];
  /** Churches whose broadcast is on, and churches that hold an assembly now. */
  aoVivo: number[];
  assembleias: number[];
}

const CONVENCAO = 2;
const DIA = 86_400_000;
/**
 * In calendar order, since `getMonth()`, which counts from 0, is used as the index.
 */
const MESES = 'janeiro,fevereiro,março,abril,maio,junho,julho,agosto,setembro,outubro,novembro,dezembro'.split(',');

const IGREJAS = [
  { codigo: 1, nome: 'Igreja Vereda Viva - Sede' },
  { codigo: 2, nome: 'Igreja Vereda Viva - Jardim das Flores' },
  { codigo: 3, nome: 'Igreja Vereda Viva - Vila Esperança e Região do Alto da Serra' },
];

const PREGADORES = ['Pr. Josué Nogueira', 'Pra. Helena Vasconcelos', 'Pr. Otávio Ramos', 'Miss. Débora Siqueira'];

const MENSAGENS = [
  'quando a noite parece longa',
  'o descanso que Deus promete',
  'esperança para a família',
  'um passo de cada vez',
  'fé no meio da tempestade',
  'o perdão que liberta',
  'generosidade que transforma a cidade',
  'a alegria de servir',
  'coragem para recomeçar',
  'gratidão em todo tempo',
  'ninguém caminha sozinho',
  'a mesa está posta',
];
const CANCOES = [
  'Firme está o meu coração',
  'Graça que me encontrou',
  'Águas tranquilas',
  'Canta, minha alma',
  'Teu amor não falha',
  'Manhã de esperança',
  'Luz para os meus passos',
  'Vem, Espírito de paz',
];
const HISTORIAS = [
  'a família Prado conta como tudo mudou',
  'vinte anos de caminhada',
  'do hospital para a casa',
  'um emprego, uma oração e muitos amigos',
  'a carta que chegou na hora certa',
  'o dia em que voltei para casa',
];
const CONVERSAS = [
  'como conversar com os filhos sobre fé',
  'dinheiro, dívidas e paz em casa',
  'ansiedade: por onde começar',
  'o domingo começa na segunda',
  'amizades que sustentam',
  'trabalho em casa sem perder a calma',
  'oração para quem tem pouco tempo',
  'luto: presença vale mais que palavras',
];

/**
 * Each name serves twice: as the end of the picture's file name and as the key in `NOMES`. A name
 * without an entry there would give titles that begin with "undefined:".
 */
const PREGACOES = ['a-semente', 'firmes-na-rocha', 'luz-do-mundo', 'o-caminho', 'pao-da-vida'];
const NOMES: Record<string, string> = {
  'a-semente': 'A semente',
  'firmes-na-rocha': 'Firmes na rocha',
  'luz-do-mundo': 'Luz do mundo',
  'o-caminho': 'O caminho',
  'pao-da-vida': 'Pão da vida',
};

/**
 * The picture is a bare name; folder and extension are added when an item is made. The title
 * brings its own separator, a colon or a bar, and a theme is appended to it.
 */
type Serie = [imagem: string, titulo: string, temas: string[]];

const VIDEOS: Serie[] = [
  ...PREGACOES.map((serie): Serie => [`pregacao-${serie}`, `${NOMES[serie]}:`, MENSAGENS]),
  ['louvor-ao-vivo', 'Louvor ao vivo |', CANCOES],
  ['estudo-parabolas', 'Estudo das parábolas:', MENSAGENS],
  ['testemunho-recomeco', 'Testemunho:', HISTORIAS],
  ['coral-da-igreja', 'Coral Vereda Viva |', CANCOES],
  ['estudo-salmos', 'Salmos para a semana:', MENSAGENS],
  ['testemunho-gratidao', 'Gratidão:', HISTORIAS],
  ['louvor-ao-piano', 'Ao piano |', CANCOES],
  ['testemunho-cura', 'Cuidado de Deus:', HISTORIAS],
];
const AUDIOS: Serie[] = [
  ['podcast-conversa-na-vereda', 'Conversa na Vereda:', CONVERSAS],
  ['louvor-voz-e-violao', 'Voz e violão |', CANCOES],
  ['podcast-fe-e-trabalho', 'Fé e trabalho:', CONVERSAS],
];

/** The picture of a news item, and its title for the month in which it appeared. */
const ASSUNTOS: [imagem: string, titulo: (mes: string) => string][] = [
  ['agenda-do-mes', (mes) => `Agenda de ${mes}: cultos, encontros e aniversariantes`],
  ['cestas-basicas', (mes) => `Campanha de ${mes} entrega 214 cestas básicas`],
  ['ensaio-do-coral', (mes) => `Coral abre vagas para novas vozes em ${mes}`],
  ['obra-do-templo', (mes) => `Obra do templo: o que avançou em ${mes}`],
  ['cafe-comunitario', (mes) => `Café comunitário de ${mes} recebe os vizinhos do bairro`],
  ['acampamento-de-adolescentes', () => 'Acampamento de adolescentes'],
  ['missoes-pelo-mundo', (mes) => `Carta dos missionários: notícias de ${mes}`],
  ['vigilia-de-oracao', (mes) => `Vigília de oração de ${mes} começa às 22h`],
  ['doacao-de-sangue', (mes) => `Doação de sangue em ${mes}: saiba se você pode ajudar`],
  ['curso-de-violao', (mes) => `Curso de violão: nova turma em ${mes}`],
  [
    'mutirao-de-plantio',
    (mes) =>
      `Mutirão de plantio de ${mes} reúne crianças, jovens e avós para cuidar da praça, do parquinho e da horta comunitária do bairro`,
  ],
  ['torneio-de-futebol', (mes) => `Torneio de futebol de ${mes} já tem tabela`],
];

/**
 * Highlights of the main church. The code counts within its `tipo`, so the two campaigns are 1 and
 * 2 although events use the same numbers. An empty picture means that there is none.
 */
const DESTAQUES: [tipo: string, codigo: number, titulo: string, imagem: string][] = [
  ['Evento', 1, 'Conferência de jovens: três noites, uma só voz', 'conferencia-de-jovens'],
  ['Video', 1, 'Culto de domingo: assista à mensagem completa', 'culto-de-domingo'],
  ['Campanha', 1, 'Construção do novo templo', 'construcao-do-novo-templo'],
  ['Boletim', 1, 'Boletim da semana', 'agenda-do-mes'],
  ['Devocional', 1, 'Devocional de hoje: água no deserto', 'retiro'],
  ['Ensino', 1, 'Escola bíblica: inscrições abertas para o novo semestre', 'escola-biblica'],
  ['Audio', 1, 'Conversa na Vereda: ouça o novo episódio', 'noite-de-louvor'],
  ['Campanha', 2, 'Campanha do agasalho', 'campanha-do-agasalho'],
  [
    'Evento',
    2,
    'Encontro de casais: um fim de semana para conversar, descansar e recomeçar juntos',
    'encontro-de-casais',
  ],
  ['Evento', 3, 'Batismo nas águas', 'batismo'],
  ['Boletim', 2, 'Tarde das crianças no Vereda Kids', ''],
  ['Evento', 4, 'Ceia do Senhor', 'ceia-do-senhor'],
];

export function criarFeed({ numero, um }: Sorteio): Feed {
  // Last code given out for each kind. It lives outside the helpers so that numbering runs on from
  // one source to the next: the main church has videos 1 to 150 and the second church starts at
  // 151.
  const codigos = { Video: 0, Audio: 0, Noticia: 0 };

  const midias = (tipo: Midia['tipo'], series: Serie[], quantidade: number, origem: Omit<Publicacao, 'codigo'>) =>
    Array.from({ length: quantidade }, (_, indice): Midia => {
      // Series take turns, so neighbouring items belong to different ones, and the list starts
      // again after its last entry.
      const [imagem, serie, temas] = series[indice % series.length];
      // The theme moves one further with each full round of the series. With 13 video series, item
      // 0 is "A semente:" with theme 0; item 13 is the same series with (13 + 1) % 12 = 2,
      // "esperança para a família".
      const titulo = `${serie} ${temas[(indice + Math.floor(indice / series.length)) % temas.length]}`;
      // `origem` supplies church and origin. The gaps follow the position within this source and
      // kind: the 17th item is the first without a picture, and the 6th the first with an embedded
      // player.
      return {
        ...origem,
        codigo: ++codigos[tipo],
        tipo,
        titulo,
        descricao: descrever(um(PREGADORES)),
        // Some items have no picture, as happens in a real church.
        imagem: indice % 17 === 16 ? '' : `midia/${imagem}.jpg`,
        arquivo:
          tipo === 'Video' ? 'video/caminho.webm' : `audio/${um(['oracao-da-noite', 'vereda-ao-amanhecer'])}.mp3`,
        embutido: indice % 11 === 5,
      };
    });

  const noticias = (quantidade: number, origem: Omit<Publicacao, 'codigo'>) =>
    Array.from({ length: quantidade }, (_, indice): Noticia => {
      // Items lie three days apart, moved back by a draw of up to two days: position 4 with a draw
      // of 1 is 13 days old. As long as the draw stays below three, the list runs from newest to
      // oldest.
      const data = new Date(Date.now() - indice * 3 * DIA - numero(0, 2) * DIA);
      const [imagem, titulo] = ASSUNTOS[indice % ASSUNTOS.length];
      // The title names the month of the item's own date, so the date has to be drawn first.
      const descricao = titulo(MESES[data.getMonth()]);
      // The date is cut to 19 characters, which drops the milliseconds and the zone mark. Every
      // fourth item, beginning with the first, has a bulletin, and the eighth is the first without
      // a thumbnail.
      return {
        ...origem,
        codigo: ++codigos.Noticia,
        descricao,
        data: data.toISOString().slice(0, 19),
        urlThumbnail: indice % 13 === 7 ? '' : `noticias/${imagem}.jpg`,
        mensagem: noticiar(descricao),
        urlBoletim: indice % 4 === 0 ? 'documentos/boletim.pdf' : '',
      };
    });

  // `parte` scales the quantities of the main church, rounded up so that a small share still
  // yields something: 0.04 gives 6 videos, 3 audios and 5 news items. Videos come before audios,
  // which `destacar` relies on.
  const publicar = (origem: Omit<Publicacao, 'codigo'>, parte: number) => ({
    midias: [
      ...midias('Video', VIDEOS, Math.ceil(150 * parte), origem),
      ...midias('Audio', AUDIOS, Math.ceil(60 * parte), origem),
    ],
    noticias: noticias(Math.ceil(120 * parte), origem),
  });

  // The main church has to stay first: `destacar` recognises it by position 0, and the fixed
  // highlights with code 1 count on its items being numbered first.
  const fontes = [
    publicar({ codIgreja: 1, origem: 1 }, 1),
    publicar({ codIgreja: 2, origem: 1 }, 0.3),
    publicar({ codIgreja: 3, origem: 1 }, 0.04),
    publicar({ codIgreja: 0, origem: CONVENCAO }, 0.4),
  ];
  return {
    igrejas: IGREJAS,
    midias: fontes.flatMap((fonte) => fonte.midias),
    noticias: fontes.flatMap((fonte) => fonte.noticias),
    destaques: fontes.flatMap((fonte, indice) => destacar(fonte, indice)),
    aoVivo: [2],
    assembleias: [2],
  };
}

/** The main church shows every kind of highlight; the others some of their own items. */
function destacar(fonte: Pick<Feed, 'midias' | 'noticias'>, indice: number): Destaque[] {
  // All items of a source share church and origin, so the first news item can speak for them. A
  // source without news would fail here.
  const { codIgreja, origem } = fonte.noticias[0];
  if (indice === 0) {
    return DESTAQUES.map(([tipo, codigo, titulo, imagem]) => {
      const pasta = tipo === 'Boletim' ? 'noticias' : 'destaques';
      // An empty picture stays empty instead of becoming a path without a file name.
      return { codIgreja, origem, tipo, codigo, titulo, imagem: imagem && `${pasta}/${imagem}.jpg` };
    });
  }
  // Takes the first three media, which are videos because those come first, and two news items.
  // News has no `tipo` of its own, so it is named here, and its description serves as the title.
  // Pictures are already full paths at this point.
  return [
    ...fonte.midias.slice(0, 3).map(({ codigo, tipo, titulo, imagem }) => ({ codigo, tipo, titulo, imagem })),
    ...fonte.noticias.slice(0, 2).map(({ codigo, descricao, urlThumbnail }) => ({
      codigo,
      tipo: 'Boletim',
      titulo: descricao,
      imagem: urlThumbnail,
    })),
  ].map((destaque) => ({ ...destaque, codIgreja, origem }));
}

/**
 * Being a constant, this exists only once the module has loaded, so `criarFeed` must not be called
 * while the module is still being evaluated. The same holds for `noticiar`.
 */
const descrever = (quem: string) => `
  <p>Com <strong>${quem}</strong>. Reserve um tempo tranquilo, convide alguém da família e acompanhe com a sua Bíblia aberta.</p>
  <p>Para conversar sobre esta mensagem, procure um líder depois do culto ou escreva para a
  <a href="https://veredaviva.example/contato">secretaria</a>.</p>`;

const noticiar = (titulo: string) => `
  <p>${titulo}. Toda a igreja está convidada a participar.</p>
  <ul><li>Inscrições na recepção, antes e depois dos cultos</li><li>Entrada gratuita</li></ul>
  <p>Dúvidas? Fale com a <a href="https://veredaviva.example/contato">secretaria</a>, de terça a sexta, das 9h às 17h.</p>`;
