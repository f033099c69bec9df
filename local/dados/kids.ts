import { diaDaIgreja } from './celebracoes.ts';
import type { Pessoa } from './pessoas.ts';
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

/** The first two families belong to the demo users. */
const FAMILIAS: { pais: [number, number?]; filhos: [nome: string, sexo: 'M' | 'F', idade: number, foto?: number][] }[] =
  [
    {
      pais: [101, 108],
      filhos: [
        ['Helena Duarte Santos', 'F', 4],
        ['Davi Duarte Santos', 'M', 8],
        ['Maria Eduarda Vitória de Albuquerque Duarte Santos', 'F', 1],
      ],
    },
    {
      pais: [102, 135],
      filhos: [
        ['Pedro Nogueira Campos', 'M', 6],
        ['Ana Clara Nogueira Campos', 'F', 3],
      ],
    },
    { pais: [132], filhos: [['Miguel Rodrigues Nogueira', 'M', 5]] },
    {
      pais: [107, 106],
      filhos: [
        ['Lorena Cavalcante Vieira', 'F', 7],
        ['Benjamim Cavalcante Vieira', 'M', 4],
      ],
    },
    { pais: [136], filhos: [['Isadora Martins Farias', 'F', 2]] },
    { pais: [112, 134], filhos: [['Joaquim Fonseca Lima', 'M', 9]] },
  ];

const HORA = '09:30';
const TURMAS: [codKids: number, descKids: string, idades: [number, number]][] = [
  [1, 'Berçário', [0, 2]],
  [2, 'Maternal', [3, 4]],
  [3, 'Jardim', [4, 6]],
  [4, 'Juniores', [7, 10]],
];
const [ABERTO, FECHADO, NAO_ABERTO] = [1, 2, 3];

const nascimento = (idade: number, aniversario: boolean) => {
  const [ano, mes, dia] = diaDaIgreja(aniversario ? 0 : -40).split('-');
  return `${Number(ano) - idade}-${mes}-${mes === '02' && dia === '29' ? '28' : dia}`;
};

const noDia = (dias: number) => `${diaDaIgreja(dias)}T00:00:00`;

/** Children are people of the church like all others: they get a code, a photo and a medical record. */
export function criarKids(pessoas: Pessoa[], fichasMedicas: PorPessoa<Record<string, unknown>>) {
  const criancas: Crianca[] = [];
  const vinculos: Vinculo[] = [];
  for (const { pais, filhos } of FAMILIAS) {
    for (const [nome, sexo, idade] of filhos) {
      const codigo = 801 + criancas.length;
      pessoas.push({
        ...pessoas[0],
        codigo,
        nome,
        sexo: sexo === 'M' ? 'MASCULINO' : 'FEMININO',
        dataNascimento: nascimento(idade, codigo === 802),
        email: '',
        celular: '',
        urlFoto: '',
        senha: undefined,
      });
      const descKids = TURMAS.findLast(([, , [menor]]) => idade >= menor)?.[1] ?? '';
      // Only some children have a control number, and it is never anybody's code.
      criancas.push({ codigo, numeroControle: codigo % 2 ? 0 : 52000 + codigo, descKids, ehVisitante: codigo === 809 });
      pais.forEach((codPessoa) => {
        const mulher = pessoas.find((pessoa) => pessoa.codigo === codPessoa)?.sexo === 'FEMININO';
        vinculos.push({ codPessoa: codPessoa ?? 0, codCrianca: codigo, parentesco: mulher ? 'MÃE' : 'PAI' });
      });
    }
  }
  vinculos.push(
    { codPessoa: 101, codCrianca: 806, parentesco: 'AUTORIZADA' },
    { codPessoa: 102, codCrianca: 801, parentesco: 'AUTORIZADO' },
    { codPessoa: 137, codCrianca: 801, parentesco: 'AVÓ' },
    { codPessoa: 137, codCrianca: 802, parentesco: 'AVÓ' },
  );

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

  const checkins: Checkin[] = [
    { codKidsCheckin: 3001, codCrianca: 808, codKids: 73, codResponsavel: 107, retiradaPor: 'Adriana Cavalcante' },
    { codKidsCheckin: 3002, codCrianca: 807, codKids: 4, codResponsavel: 107 },
    { codKidsCheckin: 3003, codCrianca: 808, codKids: 3, codResponsavel: 107 },
    { codKidsCheckin: 3004, codCrianca: 806, codKids: 3, codResponsavel: 132, retiradaPor: 'Josué Rodrigues Nogueira' },
  ];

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
      avisos: [] as Record<string, unknown>[],
    },
  };
}
