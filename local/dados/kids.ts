/*
 * Builds the data of the kids' area: children, the adults tied to them, rooms, check-ins,
 * reservations and medical notes. Children come from `familias`, but name, age and sex are looked
 * up in `pessoas`, so the children must be registered there first. Medical notes are not returned
 * but stored in the `fichasMedicas` that the caller passes in. Fixed codes such as 801 rely on the
 * order in which the families were registered.
 */
import { diaDaIgreja } from './celebracoes.ts';
import type { Familia } from './familias.ts';
import { idadeDe, type Pessoa } from './pessoas.ts';
import type { PorPessoa } from './por-pessoa.ts';

export interface Crianca {
  codigo: number;
  numeroControle: number;
  descKids: string;
  ehVisitante: boolean;
}

/** The relation of a person to a child. */
export interface Vinculo {
  codPessoa: number;
  codCrianca: number;
  parentesco: string;
}

export interface Sala {
  codKids: number;
  descKids: string;
  /** Ages in years, both included. */
  idades: [number, number];
  data: string;
  horaInicial: string;
  situacao: number;
  dataExcecao: string | null;
}

export interface Checkin {
  codKidsCheckin: number;
  codCrianca: number;
  codKids: number;
  codResponsavel: number;
  /** Name of the person who collected the child; missing while the child is in the room. */
  retiradaPor?: string;
}

const HORA = '09:30';
/**
 * Sorted by lowest age, which `noKids` needs. The ranges may overlap: age 4 fits both Maternal and
 * Jardim.
 */
const TURMAS: [codKids: number, descKids: string, idades: [number, number]][] = [
  [1, 'Berçário', [0, 2]],
  [2, 'Maternal', [3, 4]],
  [3, 'Jardim', [4, 6]],
  [4, 'Juniores', [7, 10]],
];

/** How the kids' area knows a child. Only some have a control number, and it is never anybody's code. */
export function noKids(pessoa: Pessoa, ehVisitante: boolean): Crianca {
  const { codigo } = pessoa;
  const idade = idadeDe(pessoa);
  // The last class whose lower age is reached wins, so a child of 4 goes to Jardim. The upper age
  // is not looked at: an 11-year-old still gets Juniores. Even codes have a control number, 802
  // giving 52802; for odd ones it is 0.
  return {
    codigo,
    numeroControle: codigo % 2 ? 0 : 52000 + codigo,
    descKids: TURMAS.findLast(([, , [menor]]) => idade >= menor)?.[1] ?? '',
    ehVisitante,
  };
}

const [ABERTO, FECHADO, NAO_ABERTO] = [1, 2, 3];

const noDia = (dias: number) => `${diaDaIgreja(dias)}T00:00:00`;

/** The children of all families, who may collect them, their rooms and reservations. */
export function criarKids(pessoas: Pessoa[], familias: Familia[], fichasMedicas: PorPessoa<Record<string, unknown>>) {
  // Falls back to the first person for an unknown code, so a wrong code shows up as the wrong
  // person, not as an error.
  const pessoaDe = (codPessoa: number) => pessoas.find(({ codigo }) => codigo === codPessoa) ?? pessoas[0];
  const criancas = familias.flatMap(({ filhos }) => filhos).map((codigo) => noKids(pessoaDe(codigo), codigo === 809));
  // One record for each pair of parent and child, so a child with two parents has two.
  const vinculos = familias.flatMap(({ pais, filhos }) =>
    filhos.flatMap((codCrianca) =>
      pais.map((codPessoa): Vinculo => {
        const parentesco = pessoaDe(codPessoa).sexo === 'FEMININO' ? 'MÃE' : 'PAI';
        return { codPessoa, codCrianca, parentesco };
      }),
    ),
  );
  // Adults outside the parents' own families who may also collect a child.
  vinculos.push(
    { codPessoa: 101, codCrianca: 806, parentesco: 'AUTORIZADA' },
    { codPessoa: 102, codCrianca: 801, parentesco: 'AUTORIZADO' },
    { codPessoa: 137, codCrianca: 801, parentesco: 'AVÓ' },
    { codPessoa: 137, codCrianca: 802, parentesco: 'AVÓ' },
  );

  // The two lists are strings of numbers separated by commas, empty when nothing applies;
  // `remedio` is null without a note.
  const ficha = (codPessoa: number, remedio: string | null, itensProblemaSaude = '', itensDeficiencia = '') =>
    fichasMedicas.guardar(codPessoa, { codPessoa, remedio, itensProblemaSaude, itensDeficiencia });
  ficha(
    801,
    'Não pode comer nada que contenha amendoim.\nA caneta de adrenalina está na mochila, no bolso da frente.',
    '1,8',
  );
  ficha(804, null, '3');
  ficha(805, 'Fralda às 10h30.', '', '4');
  ficha(807, null, '2,6');

  // Past rooms get codes of their own: Jardim, 3, seven days ago becomes 3 + 70 = 73. Rooms of
  // today and later keep the code of the class, so those can be told apart only together with
  // `data`. A cancelled room carries its own day in `dataExcecao`.
  const sala = (
    [codKids, descKids, idades]: (typeof TURMAS)[0],
    dias: number,
    situacao: number,
    cancelada = false,
  ) => ({
    codKids: dias < 0 ? codKids - 10 * dias : codKids,
    descKids,
    idades,
    data: noDia(dias),
    horaInicial: HORA,
    situacao,
    dataExcecao: cancelada ? noDia(dias) : null,
  });
  const [bercario, maternal, jardim, juniores] = TURMAS;
  const salas: Sala[] = [
    sala(bercario, -7, NAO_ABERTO),
    sala(maternal, -7, ABERTO),
    sala(jardim, -7, FECHADO),
    sala(juniores, -7, NAO_ABERTO, true),
    sala(bercario, 0, NAO_ABERTO),
    sala(maternal, 0, ABERTO),
    sala(jardim, 0, ABERTO),
    sala(juniores, 0, ABERTO),
    ...TURMAS.flatMap((turma) => [sala(turma, 7, NAO_ABERTO), sala(turma, 14, NAO_ABERTO, turma === juniores)]),
  ];

  // Child 808 appears twice: collected from room 73 last week, and in room 3 today. Without
  // `retiradaPor`, 807 and today's 808 count as still present.
  const checkins: Checkin[] = [
    { codKidsCheckin: 3001, codCrianca: 808, codKids: 73, codResponsavel: 107, retiradaPor: 'Adriana Cavalcante' },
    { codKidsCheckin: 3002, codCrianca: 807, codKids: 4, codResponsavel: 107 },
    { codKidsCheckin: 3003, codCrianca: 808, codKids: 3, codResponsavel: 107 },
    { codKidsCheckin: 3004, codCrianca: 806, codKids: 3, codResponsavel: 132, retiradaPor: 'Josué Rodrigues Nogueira' },
  ];

  // Children 802 and 809 have no reservation for today, so both cases occur.
  return {
    kids: {
      criancas,
      vinculos,
      salas,
      checkins,
      reservas: criancas
        .filter(({ codigo }) => ![802, 809].includes(codigo))
        .map(({ codigo }) => ({ codCrianca: codigo, data: noDia(0), hora: HORA })),
      /** Codes of the volunteers on duty. */
      escalados: [102, 103],
      configuracao: { checkinNaImpressaoEtiqueta: true, reservaVagas: true },
      impressoras: ['VV-KIDS-01', '0042'],
      ocorrencias: [
        { codCrianca: 801, ocorrencia: 'Caiu no parquinho e ralou o joelho. Fizemos um curativo.' },
        {
          codCrianca: 802,
          ocorrencia:
            'Emprestou os lápis de cor para toda a turma e ajudou a guardar os brinquedos.\nParabéns à família!',
        },
      ],
      avisos: [] as Record<string, unknown>[],
    },
  };
}
