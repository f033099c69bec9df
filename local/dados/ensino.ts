/*
 * Builds the sample data for teaching: classes, their calendar, distance lessons, grades, answers
 * and materials. Records point at each other by number: lessons and materials carry the code of a
 * class, while grades and answers sit under keys joined from two codes. Students are taken from
 * `pessoas` by position, so that list has to be filled before the call. Dates are offsets handed
 * to `diaDaIgreja`, so the calendar moves along with the current day.
 */
import { diaDaIgreja } from './celebracoes.ts';
import type { Pessoa } from './pessoas.ts';

export interface Turma {
  codEnsinoTurma: number;
  descEnsinoTurma: string;
  descEnsinoCurso: string;
  codProfessor: number;
  alunos: number[];
  existeEad: boolean;
  existeNota: boolean;
  existePagamento: boolean;
  /** With a teacher of its own where that is not the teacher of the class. */
  disciplinas: { codigo: number; descricao: string; codProfessor?: number }[];
}

export interface AulaEad {
  codigo: number;
  ordem: number;
  codEnsinoTurma: number;
  descEnsinoCursoGrade: string;
  descricao: string;
  imagem: string;
  /**
   * Empty where a lesson has no video; `arquivoUrl` is likewise empty where there is no file.
   */
  video: string;
  conteudo: string;
  arquivoUrl: string;
  /**
   * `certas` holds positions in `respostas`, counted from 0. There may be several: [0, 1, 2] makes
   * the first three answers the right ones.
   */
  questoes: { descricao: string; respostas: string[]; certas: number[] }[];
}

export interface Material {
  codigo: number;
  /** Code of the class or event to which the material belongs. */
  codDono: number;
  descricao: string;
  /**
   * The link that a material lacks is an empty string, not null: 91 has a file and no external
   * link, 93 the reverse.
   */
  linkArquivo: string;
  linkExterno: string;
}

/** A lesson in the calendar of a class. */
export interface Aula {
  codEnsinoTurma: number;
  codDisciplina: number;
  /**
   * Date and time without a time zone, such as the day followed by `T19:30:00`.
   */
  inicio: string;
  assunto: string;
  presentes: number[];
  justificativas: Record<number, string>;
}

const [MARINA, JOSUE] = [101, 102];

/**
 * Default questions of the distance lessons. Lessons that use them hold this same array, not a
 * copy, so changing a question in one would change it in the others and in later calls.
 */
const PERGUNTAS = [
  {
    descricao: '<p>O que a parábola do <strong>semeador</strong> compara?</p>',
    respostas: ['Quatro solos', 'Quatro sementes', 'Quatro semeadores\n(um em cada estação)'],
    certas: [0],
  },
  {
    descricao: '<p>Quais destes textos lemos na aula?</p>',
    respostas: ['Mateus 13', 'Marcos 4', 'Lucas 8', 'João 1', 'Todos os quatro'],
    certas: [0, 1, 2],
  },
];

/** Two classes that the leader teaches, and a distance-learning one; the member is a student in all three. */
export function criarEnsino(pessoas: Pessoa[]) {
  // Picks by place in the list, not by code: up to 38 people, fewer if the list is shorter. Class
  // 61 takes them all and class 62 the first five, so those five attend both.
  const alunos = pessoas.slice(20, 58).map(({ codigo }) => codigo);
  const turmas: Turma[] = [
    {
      codEnsinoTurma: 61,
      descEnsinoTurma: 'Fundamentos da Fé - turma da noite',
      descEnsinoCurso: 'Escola bíblica',
      codProfessor: JOSUE,
      alunos: [MARINA, ...alunos],
      existeEad: false,
      existeNota: true,
      existePagamento: true,
      disciplinas: [
        { codigo: 71, descricao: 'Panorama do Antigo Testamento' },
        { codigo: 72, descricao: 'Vida de oração' },
        { codigo: 74, descricao: 'História da igreja', codProfessor: 103 },
      ],
    },
    {
      codEnsinoTurma: 62,
      descEnsinoTurma: 'Parábolas a distância',
      descEnsinoCurso: 'Escola bíblica',
      codProfessor: JOSUE,
      alunos: [MARINA, 103, ...alunos.slice(0, 5)],
      existeEad: true,
      existeNota: true,
      existePagamento: false,
      disciplinas: [{ codigo: 73, descricao: 'Parábolas' }],
    },
    {
      codEnsinoTurma: 63,
      descEnsinoTurma: 'Preparação para noivos e recém-casados que vivem longe da família',
      descEnsinoCurso: 'Família',
      codProfessor: 103,
      alunos: [JOSUE],
      existeEad: false,
      existeNota: false,
      existePagamento: false,
      disciplinas: [],
    },
  ];
  // A lesson of class 61, `dias` days from today. Only past lessons have attendance: -7 gets
  // Marina and the first twenty students, while 0 and 7 start with an empty list.
  const aula = (codDisciplina: number, dias: number, hora: string, assunto: string): Aula => ({
    codEnsinoTurma: 61,
    codDisciplina,
    inicio: `${diaDaIgreja(dias)}T${hora}:00`,
    assunto,
    presentes: dias < 0 ? [MARINA, ...alunos.slice(0, 20)] : [],
    justificativas: {},
  });
  // The position decides what a lesson offers. Positions not divisible by 3 have a video and odd
  // ones have a file, so lesson 1 has both, 2 and 4 only the video, and 3 only the file.
  const ead = (codigo: number, ordem: number, descricao: string, imagem: string, questoes = PERGUNTAS): AulaEad => ({
    codigo,
    ordem,
    codEnsinoTurma: 62,
    descEnsinoCursoGrade: 'Parábolas do Reino contadas à beira do lago',
    descricao,
    imagem,
    video: ordem % 3 ? 'videos/parabolas' : '',
    conteudo: '<p>Leia <strong>Mateus 13</strong> antes de assistir.</p><ul><li>Anote uma pergunta</li></ul>',
    arquivoUrl: ordem % 2 ? 'documentos/boletim.pdf' : '',
    questoes,
  });
  // In `notas`, '71-101' is subject 71 and student 101. A null keeps the place of an assessment
  // without a grade, so the positions of the others stay right.
  return {
    ensino: {
      turmas,
      aulas: [
        aula(71, -7, '19:30', 'Gênesis: os começos'),
        aula(71, 0, '19:30', 'Êxodo'),
        aula(71, 7, '19:30', 'Êxodo'),
        aula(72, 1, '20:00', 'O Pai-nosso'),
      ],
      /** The grades of a student's assessments, in order; the key is "subject-student". */
      notas: { '71-101': [8, 6.5, null], '72-101': [9] } as Record<string, (number | null)[]>,
      ead: [
        ead(81, 1, 'O semeador', 'estudo-parabolas'),
        ead(82, 2, 'O trigo e o joio, e por que o dono da casa mandou esperar', 'pregacao-a-semente'),
        ead(83, 3, 'O grão de mostarda', 'pregacao-o-caminho', []),
        ead(84, 4, 'A rede', 'estudo-salmos'),
      ],
      /** A student's answers, by "lesson-student"; `nota` is missing until the lesson is concluded. */
      respostas: {} as Record<string, { avaliacao: unknown[]; nota?: number }>,
      materiais: [
        {
          codigo: 91,
          codDono: 61,
          descricao: 'Plano de aulas',
          linkArquivo: 'documentos/boletim.pdf',
          linkExterno: '',
        },
        {
          codigo: 92,
          codDono: 61,
          descricao: 'Mapa das viagens, para imprimir em folha grande',
          linkArquivo: 'midia/estudo-salmos.jpg',
          linkExterno: '',
        },
        {
          codigo: 93,
          codDono: 62,
          descricao: 'Leitura complementar',
          linkArquivo: '',
          linkExterno: 'https://veredaviva.example/leitura',
        },
      ] as Material[],
    },
  };
}
