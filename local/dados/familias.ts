/*
 * Turns the fixed list of families into records that hold only codes, and adds each child to the
 * shared `pessoas` array on the way. The parents are expected there already. Whatever looks up a
 * child by code has to run after `criarFamilias`.
 */
import { diaDaIgreja } from './celebracoes.ts';
import type { Pessoa } from './pessoas.ts';

/** People who live together, by their codes. */
export interface Familia {
  pais: number[];
  filhos: number[];
}

type Filho = [nome: string, sexo: 'M' | 'F', idade: number];

/** The first two families belong to the demo users. */
const FAMILIAS: { pais: number[]; filhos: Filho[] }[] = [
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

/**
 * Codes follow the order of `FAMILIAS`, starting at 801, so this is the second child of the first
 * family. Inserting a child earlier shifts every later code.
 */
const DAVI = 802;

/**
 * Without a birthday today, the birthday was 40 days ago, so the child has already reached
 * `idade`.
 */
const nascimento = (idade: number, fazAnosHoje: boolean) => {
  const [ano, mes, dia] = diaDaIgreja(fazAnosHoje ? 0 : -40).split('-');
  // 29 February becomes 28, because the year of birth may not be a leap year.
  return `${Number(ano) - idade}-${mes}-${mes === '02' && dia === '29' ? '28' : dia}`;
};

/** Registers the children, who are people of the church like all others, and tells who belongs together. */
export function criarFamilias(pessoas: Pessoa[]): Familia[] {
  let codigo = 800;
  const registrar = ([nome, sexo, idade]: Filho) => {
    codigo++;
    // The first person supplies the remaining fields; contact details, photo and password are
    // cleared so that they are not inherited.
    pessoas.push({
      ...pessoas[0],
      codigo,
      nome,
      sexo: sexo === 'M' ? 'MASCULINO' : 'FEMININO',
      dataNascimento: nascimento(idade, codigo === DAVI),
      email: '',
      celular: '',
      urlFoto: '',
      senha: undefined,
    });
    return codigo;
  };
  return FAMILIAS.map(({ pais, filhos }) => ({ pais, filhos: filhos.map(registrar) }));
}
