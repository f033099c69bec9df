/*
 * Holds the catalogue of offers and turns it into the starting state for enrolments. Each entry
 * passes through a helper that fills in the defaults, so the catalogue states only what differs.
 * When the state is created, the offers are also written into the lists of events and classes
 * received as arguments, which must therefore exist first and are changed in place. What is
 * returned holds the offers, one enrolment already made, the coupons and an empty list for
 * answers.
 */
import { CAPELA, diaDaIgreja } from './celebracoes.ts';
import type { criarEnsino } from './ensino.ts';
import type { criarEventos } from './eventos.ts';
import { IGREJA } from './pessoas.ts';

/** What is open for enrolment: an event, or a class of a course. */
export interface Oferta {
  /**
   * Needed together with codigo to tell offers apart, since events and classes are numbered
   * separately: code 1 is both the youth conference and the class Panorama da Bíblia.
   */
  ehEvento: boolean;
  /** Code of the event or the class. */
  codigo: number;
  /**
   * Stays 0 for events. Classes of the same course share it, as the two guitar classes do with 32.
   */
  codCurso: number;
  nome: string;
  descCurso?: string;
  igreja: string;
  imagem: string;
  /** Days from today until it starts; an offer without them has no date. */
  dias?: number;
  hora: string;
  endereco: string;
  divulgacao: string;
  destaque?: boolean;
  semInscricao?: boolean;
  acompanhantes: number;
  visitantes: boolean;
  idadeMinima: number;
  /**
   * Only the total is passed on to the event that criarOfertas creates; the split between men and
   * women stays in the offer.
   */
  vagas: [total: number, homens: number, mulheres: number];
  /** The prices to choose from; an offer without any is free. */
  precos: { codigo: number; descricao: string; valor: number }[];
  /**
   * In selecao the options stand in one string, separated by semicolons.
   */
  perguntas: { codigo: number; tipoResposta: number; pergunta: string; selecao?: string }[];
}

/** An enrolment as it was made. */
export interface InscricaoFeita {
  /**
   * The whole offer rather than its code, so no lookup by code and kind is needed.
   */
  oferta: Oferta;
  codQuemFez: number;
  nomes: string[];
  pagamento: number;
  dataInscricao: string;
  linkBoleto: string;
  pagoSomenteNaSecretaria: boolean;
}

/** The address at which the church tells more of an offer. */
export const paginaDaOferta = ({ ehEvento, codigo }: Oferta) =>
  `https://veredaviva.example/inscricoes/${ehEvento ? 'eventos' : 'cursos'}/${codigo}`;

/**
 * The values that tipoResposta takes in the questions below.
 */
const [TEXTO, NUMERO, SELECAO] = [1, 2, 4];
const PERGUNTAS = [
  { codigo: 1, tipoResposta: TEXTO, pergunta: 'Você tem alguma restrição alimentar?' },
  { codigo: 2, tipoResposta: NUMERO, pergunta: 'Há quantos anos você participa da igreja?' },
  { codigo: 3, tipoResposta: SELECAO, pergunta: 'Como você vai até lá?', selecao: 'De carro;De ônibus;A pé' },
];
/**
 * Shorter than what porExtenso gives for SEDE, which adds the city and the state, so the two
 * strings are not equal.
 */
const ENDERECO = 'Rua das Acácias, 120 - Centro';

/**
 * The given fields are spread last and replace the defaults, even with an empty string, as the
 * retreat does for its address. The default arrays are created anew in each call, so offers do not
 * share them; PERGUNTAS, when passed whole, is shared.
 */
const oferta = (dados: Pick<Oferta, 'codigo' | 'nome' | 'imagem'> & Partial<Oferta>): Oferta => ({
  ehEvento: true,
  codCurso: 0,
  igreja: IGREJA.nome,
  hora: '19:30',
  endereco: ENDERECO,
  divulgacao: '<p>Traga a <strong>Bíblia</strong>, um caderno e quem você quiser convidar.</p>',
  acompanhantes: 0,
  visitantes: false,
  idadeMinima: 0,
  vagas: [0, 0, 0],
  precos: [],
  perguntas: [],
  ...dados,
});

/**
 * The conference has to stay first, because the enrolment made in advance takes its offer by
 * position.
 */
const OFERTAS = [
  oferta({
    codigo: 1,
    nome: 'Conferência de jovens: três noites, uma só voz',
    imagem: 'destaques/conferencia-de-jovens.jpg',
    dias: 0,
    destaque: true,
    idadeMinima: 12,
    precos: [
      { codigo: 21, descricao: 'As três noites', valor: 120 },
      { codigo: 22, descricao: 'Uma noite', valor: 50 },
    ],
  }),
  oferta({
    codigo: 2,
    nome: 'Encontro de casais: um fim de semana para conversar, descansar e recomeçar juntos',
    imagem: 'destaques/encontro-de-casais.jpg',
    dias: 12,
    hora: '08:00',
    acompanhantes: 2,
    visitantes: true,
    idadeMinima: 18,
    vagas: [40, 20, 20],
    precos: [
      { codigo: 23, descricao: 'Com hospedagem', valor: 200 },
      { codigo: 24, descricao: 'Sem hospedagem', valor: 80 },
    ],
  }),
  oferta({
    codigo: 3,
    nome: 'Batismo nas águas',
    imagem: 'destaques/batismo.jpg',
    dias: 19,
    hora: '00:00',
    perguntas: PERGUNTAS.slice(0, 2),
  }),
  oferta({ codigo: 4, nome: 'Ceia do Senhor', imagem: 'destaques/ceia-do-senhor.jpg', dias: 9, semInscricao: true }),
  oferta({ codigo: 5, nome: 'Mutirão de limpeza do terreno', imagem: '', dias: 5, hora: '07:00' }),
  oferta({
    codigo: 6,
    nome: 'Retiro de férias',
    imagem: 'destaques/retiro.jpg',
    divulgacao: '',
    endereco: '',
    precos: [{ codigo: 25, descricao: 'Ônibus e quarto', valor: 350 }],
    perguntas: PERGUNTAS,
  }),
  oferta({
    ehEvento: false,
    codigo: 1,
    codCurso: 31,
    nome: 'Panorama da Bíblia',
    descCurso: 'Escola bíblica',
    imagem: 'destaques/escola-biblica.jpg',
    dias: 9,
  }),
  oferta({
    ehEvento: false,
    codigo: 2,
    codCurso: 32,
    nome: 'Violão para iniciantes, turma da manhã',
    descCurso: 'Música',
    imagem: 'noticias/curso-de-violao.jpg',
    dias: 33,
    hora: '09:00',
    precos: [
      { codigo: 26, descricao: 'Turma da manhã', valor: 60 },
      { codigo: 29, descricao: 'Com apostila', valor: 95 },
    ],
  }),
  oferta({
    ehEvento: false,
    codigo: 3,
    codCurso: 32,
    nome: 'Violão para iniciantes, turma da noite',
    descCurso: 'Música',
    imagem: 'noticias/curso-de-violao.jpg',
    dias: 34,
    precos: [
      { codigo: 27, descricao: 'Turma da noite', valor: 75 },
      { codigo: 30, descricao: 'Com apostila', valor: 95 },
    ],
  }),
  oferta({
    ehEvento: false,
    codigo: 4,
    codCurso: 33,
    nome: 'Noivos',
    descCurso: 'Família',
    igreja: CAPELA,
    imagem: '',
    precos: [{ codigo: 28, descricao: 'O casal', valor: 90 }],
    perguntas: PERGUNTAS,
  }),
];

/** Also creates the event or class of each offer, so that whoever enrols appears among its people. */
export function criarOfertas({ eventos }: ReturnType<typeof criarEventos>, { ensino }: ReturnType<typeof criarEnsino>) {
  // The defaults apply only to these local names: the retreat has no dias, so its event gets day 0
  // while the offer itself remains without a date.
  for (const { ehEvento, codigo, nome, descCurso = '', dias = 0, precos, vagas } of OFERTAS) {
    // Classes are added without looking for an existing code, so a second call with the same
    // ensino would add them twice. An event whose code is already in the list is left as it is.
    if (!ehEvento) {
      ensino.turmas.push({
        codEnsinoTurma: codigo,
        descEnsinoTurma: nome,
        descEnsinoCurso: descCurso,
        codProfessor: 103,
        alunos: [],
        existeEad: false,
        existeNota: false,
        existePagamento: precos.length > 0,
        disciplinas: [],
      });
    } else if (!eventos.lista.some((evento) => evento.codigo === codigo)) {
      // An event has a single price, so the first one listed counts: 120 for the conference, not
      // 50. An offer without prices gives 0.
      const valor = precos[0]?.valor ?? 0;
      eventos.lista.push({
        codigo,
        descricao: nome,
        codLider: 103,
        vagas: vagas[0],
        valor,
        dias: [dias],
        inscritos: [],
      });
    }
  }
  // The list is the module's own array, not a copy, so a change made to an offer is also seen by
  // the enrolment that holds it and by later calls.
  return {
    ofertas: {
      lista: OFERTAS,
      feitas: [
        {
          oferta: OFERTAS[0],
          codQuemFez: 101,
          nomes: ['Marina Duarte Prado'],
          pagamento: 0,
          dataInscricao: `${diaDaIgreja(-3)}T21:40:00`,
          linkBoleto: 'https://veredaviva.example/boleto/1',
          pagoSomenteNaSecretaria: false,
        },
      ] as InscricaoFeita[],
      /** Coupons by the text that a person types. */
      cupons: {
        VEREDA10: { codigo: 41, quantidade: 1, quantidadeUsados: 0, desconto: 10 },
        EQUIPE: { codigo: 42, quantidade: 50, quantidadeUsados: 3, desconto: 100 },
      } as Record<string, { codigo: number; quantidade: number; quantidadeUsados: number; desconto: number }>,
      /** The answers to the questions of the enrolments, as they were posted. */
      respostas: [] as unknown[],
    },
  };
}
