/*
 * Builds the sample records of pastoral care: conversations, discipleships, interviews,
 * questionnaires with their answers, and a person's history in the church. Fixed lists hold the
 * texts, and criarAcompanhamentos joins them with the people it is given. What differs from person
 * to person is handed to PorPessoa as a function of the person's code. Nearly all the filled-in
 * data belongs to ATENDIDA, so other people mostly show the empty state of a screen.
 */
import type { Pessoa } from './pessoas.ts';
import { PorPessoa } from './por-pessoa.ts';

export interface Atendimento {
  codigo: number;
  codPessoa: number;
  data: string;
  ultimaAlteracao: string;
  codAtendente: number;
  nomeAtendente: string;
  areaAtendimento: string;
  descricao: string;
}

/**
 * A question together with one person's answer to it. Null in descResposta means that there is no
 * answer yet.
 */
export interface PerguntaResposta {
  /**
   * The options in one string, separated by semicolons, or null where the question offers none.
   */
  selecao: string | null;
  instrucao: string | null;
  descResposta: string | number | null;
  descPergunta: string;
  codPergunta: number;
  codQuestionario: number;
  tipoResposta: string;
}

/** Which leader accompanies which person. */
export interface Discipulado {
  /**
   * Numbers the record, not a person. The numbers run through lista and solicitacoes together: 1,
   * 2, 3, 6 and 7 in the first, 4 and 5 in the second.
   */
  codPessoaDiscipulado: number;
  codPessoa: number;
  codDiscipulador: number;
  codClassificacao: number;
  /** A waits for approval, L has begun. */
  situacao: 'A' | 'L';
}

/** A person in the leader's care who has records for every screen. */
const ATENDIDA = 140;
const LIDER = 102;

/**
 * The leader's name is read from the second place in the list while the code comes from LIDER, so
 * the two agree only as long as that person stands there. The list needs at least two people.
 */
const atendimentos = (pessoas: Pessoa[]): Atendimento[] => [
  {
    codigo: 31,
    codPessoa: ATENDIDA,
    data: '2025-10-18T00:00:00',
    ultimaAlteracao: '2025-10-20T09:12:00',
    codAtendente: LIDER,
    nomeAtendente: pessoas[1].nome,
    areaAtendimento: 'FAMÍLIA, VIDA FINANCEIRA E ORÇAMENTO DOMÉSTICO',
    descricao:
      '<p>Conversamos sobre a mudança de emprego e o <strong>orçamento da casa</strong>. Indiquei o <a href="https://veredaviva.example/cursos/financas">curso de finanças</a>.</p>',
  },
  {
    codigo: 24,
    codPessoa: ATENDIDA,
    data: '2025-06-02T00:00:00',
    ultimaAlteracao: '2025-06-02T20:45:00',
    codAtendente: 115,
    nomeAtendente: 'Pastora Maria das Graças Vasconcelos de Albuquerque',
    areaAtendimento: 'LUTO',
    descricao: 'Só quem atendeu pode ler este texto.',
  },
];

const TEXTO = 'T';
const NUMERO = 'N';
const SELECAO = 'S';

/**
 * Both last places may be left out and then become null. An answer to a question without options
 * needs undefined in the third place, or it would be taken for the options.
 */
type Pergunta = [tipo: string, pergunta: string, selecao?: string, resposta?: string | number];

/**
 * A question has no code of its own here: it is ten times the questionnaire's code plus the
 * question's position, so the third question of questionnaire 4 is 42 and the first of 7 is 70.
 * Inserting a question shifts the codes after it, and an eleventh in questionnaire 4 would get 50,
 * which belongs to a questionnaire 5.
 */
const QUESTIONARIOS: { codigo: number; descricao: string; instrucao: string; perguntas: Pergunta[] }[] = [
  {
    codigo: 4,
    descricao: 'Entrevista de membresia',
    instrucao:
      'Ore com a pessoa antes de começar.\nLeia cada pergunta com calma e escreva a resposta com as palavras dela.',
    perguntas: [
      [TEXTO, 'Como foi o seu encontro com Jesus?', undefined, 'Em um retiro de jovens, aos dezessete anos.'],
      [NUMERO, 'Há quantos anos frequenta a nossa igreja?', undefined, 3],
      [SELECAO, 'Já foi batizado(a) nas águas?', 'Sim;Não;Em outra denominação'],
      // This answer is no longer among the options: it was removed after the person had chosen it.
      [SELECAO, 'Participa de um pequeno grupo?', 'Toda semana;Às vezes;Nunca', 'Quando o trabalho permite'],
      ['D', 'Data do batismo', undefined, '2019-04-21'],
      [TEXTO, 'Em qual ministério gostaria de servir, e que experiência tem com ele em outras igrejas ou no trabalho?'],
    ],
  },
  {
    codigo: 7,
    descricao: 'Acompanhamento de recém-chegados e de pessoas vindas de outras igrejas',
    instrucao: '',
    perguntas: [
      [SELECAO, 'Como conheceu a igreja?', 'Convite;Internet;Moro perto'],
      [TEXTO, 'Tem algum pedido de oração?'],
    ],
  },
];

/**
 * The columns are titulo, descData, descricao, texto, icon and cor, read by position in
 * criarAcompanhamentos. The last row has neither icon nor colour.
 */
const CURRICULO = [
  ['Batismo', '21 de abril de 2019', 'Celebração de Páscoa', 'Batizada pelo pastor Moisés.', 'fa-tint', '#2a7fb8'],
  ['Membresia', '05 de maio de 2019', 'Recebida como membro', 'Por profissão de fé.', 'fa-church', '#0f5c55'],
  ['Curso', '30 de novembro de 2021', 'Fundamentos da fé', 'Nota 9,5.', 'fa-graduation-cap', '#8a5a0b'],
  ['Pequeno grupo', '14 de março de 2023', 'Entrou no grupo Jardim das Acácias', '', 'fa-users', '#7a3e9d'],
  ['Família', '21 de novembro de 2023', 'Apresentação da filha', 'Com a presença dos avós.', null, null],
];

/**
 * The leader is fixed as LIDER, so callers choose only the record's number, the disciple and the
 * situation.
 */
export const discipulado = (codPessoaDiscipulado: number, codPessoa: number, situacao: 'A' | 'L'): Discipulado => ({
  codPessoaDiscipulado,
  codPessoa,
  codDiscipulador: LIDER,
  codClassificacao: 1,
  situacao,
});

/** The records that leaders keep about the people in their care. */
export function criarAcompanhamentos(pessoas: Pessoa[]) {
  // Needs a list that is already filled, because the names and the first person's code are read
  // from it by position.
  return {
    atendimentos: atendimentos(pessoas),
    discipulados: {
      lista: [
        discipulado(1, 141, 'L'),
        discipulado(2, 142, 'L'),
        discipulado(3, 143, 'A'),
        discipulado(6, 105, 'L'),
        discipulado(7, 150, 'L'),
      ],
      /** Discipleships that the disciples asked for; they wait for the leader's approval. */
      solicitacoes: [discipulado(4, 144, 'A'), discipulado(5, 145, 'A')],
    },
    entrevistas: new PorPessoa((codPessoa) => ({ aptoMembro: codPessoa === ATENDIDA, acompanhamento: false })),
    questionarios: QUESTIONARIOS,
    /** The answers of each person to all questionnaires; only one person has given some. */
    respostas: new PorPessoa<PerguntaResposta[]>((codPessoa) =>
      QUESTIONARIOS.flatMap(({ codigo, perguntas }) =>
        perguntas.map(([tipoResposta, descPergunta, selecao = null, descResposta = null], indice) => ({
          selecao,
          instrucao: null,
          descResposta: codPessoa === ATENDIDA ? descResposta : null,
          descPergunta,
          codPergunta: codigo * 10 + indice,
          codQuestionario: codigo,
          tipoResposta,
        })),
      ),
    ),
    curriculos: new PorPessoa((codPessoa) =>
      ([pessoas[0].codigo, ATENDIDA].includes(codPessoa) ? CURRICULO : []).map(
        ([titulo, descData, descricao, texto, icon, cor]) => ({
          titulo,
          descData,
          descricao,
          texto,
          icon,
          cor,
        }),
      ),
    ),
  };
}
