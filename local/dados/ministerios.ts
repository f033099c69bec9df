/*
 * Builds the starting data of the ministries: a catalogue of five, one flat list of volunteer
 * rows, and a table of contracts. Rows point to a ministry and a person by code, so one person can
 * have rows in several ministries. The draws come from a fixed seed, but the dates are counted
 * back from the current day.
 */
import type { Pessoa } from './pessoas.ts';
import { criarSorteio } from './sorteio.ts';

export interface Ministerio {
  codMinisterio: number;
  descMinisterio: string;
  hierarquia: string;
  linkImagem: string;
}

/** A person's place in a ministry. */
export interface Voluntario {
  codMinParticipante: number;
  codMinisterio: number;
  codPessoa: number;
  /** P participant, I waiting for approval, N left. */
  situacao: string;
  dataInicio: string;
  lider: boolean;
  /**
   * Of the rows made here, only the two with situacao N carry a reason.
   */
  motivoDesligamento: string | null;
}

const DIA = 86_400_000;
/**
 * The day is cut from the UTC date, so near midnight it can differ from the local one.
 */
const haDias = (dias: number) => `${new Date(Date.now() - dias * DIA).toISOString().slice(0, 10)}T00:00:00`;

const MINISTERIOS: Ministerio[] = [
  {
    codMinisterio: 21,
    descMinisterio: 'Música e Adoração',
    hierarquia: 'CELEBRAÇÕES',
    linkImagem: 'midia/louvor-ao-vivo.jpg',
  },
  {
    codMinisterio: 22,
    descMinisterio: 'Recepção e Acolhimento',
    hierarquia: 'CELEBRAÇÕES - EQUIPE DE DOMINGO',
    linkImagem: 'destaques/culto-de-domingo.jpg',
  },
  {
    codMinisterio: 23,
    descMinisterio: 'Visitação a Hospitais, Asilos e Famílias Enlutadas da Região Metropolitana',
    hierarquia: 'CUIDADO PASTORAL',
    linkImagem: '',
  },
  {
    codMinisterio: 24,
    descMinisterio: 'Comunicação e Transmissão',
    hierarquia: 'CELEBRAÇÕES',
    linkImagem: 'destaques/conferencia-de-jovens.jpg',
  },
  {
    codMinisterio: 25,
    descMinisterio: 'Ação Social',
    hierarquia: 'MISSÕES',
    linkImagem: 'destaques/campanha-do-agasalho.jpg',
  },
];

const [MARINA, JOSUE, RUTE] = [101, 102, 103];

/** Ministries of fourteen, ninety and three people; no demo user serves in the two others. */
export function criarMinisterios(pessoas: Pessoa[]) {
  const { numero } = criarSorteio(17);
  const voluntarios: Voluntario[] = [];
  // The length is read before push adds anything, so codes run on without gaps: the first call
  // gives 7001, the second 7002 to 7014. The fields of mais win because they are spread last, yet
  // a date is still drawn for each row, so moving a call changes later codes and dates.
  const por = (codMinisterio: number, situacao: string, codigos: number[], mais: Partial<Voluntario> = {}) =>
    voluntarios.push(
      ...codigos.map((codPessoa, indice) => ({
        codMinParticipante: 7001 + voluntarios.length + indice,
        codMinisterio,
        codPessoa,
        situacao,
        dataInicio: haDias(numero(30, 1500)),
        lider: false,
        motivoDesligamento: null,
        ...mais,
      })),
    );
  // Takes positions, not codes, with the end left out: as criarPessoas numbers from 101,
  // codigos(20, 32) gives 121 to 132. A shorter list yields fewer rows without an error.
  const codigos = (de: number, ate: number) => pessoas.slice(de, ate).map(({ codigo }) => codigo);

  por(21, 'P', [JOSUE], { lider: true });
  por(21, 'P', [MARINA, ...codigos(20, 32)]);
  por(21, 'I', codigos(40, 43), { dataInicio: haDias(12) });
  por(21, 'N', [170], { motivoDesligamento: 'Mudou-se para outra cidade.' });
  por(21, 'N', [171], { motivoDesligamento: 'Cuida da mãe aos domingos & volta quando ela melhorar.' });

  por(22, 'P', [RUTE], { lider: true });
  // These 2 and 87 people, with the leader above, make the ninety.
  por(22, 'P', [MARINA, JOSUE, ...codigos(60, 147)]);

  por(23, 'P', [JOSUE], { lider: true });
  por(23, 'P', [135, 136]);

  por(24, 'P', [140, 141], { lider: true });
  por(25, 'P', [142], { lider: true });

  return {
    ministerios: {
      lista: structuredClone(MINISTERIOS),
      voluntarios,
      /** The day on which a person's contract ends, for those who have signed it. */
      contratos: { [JOSUE]: `${new Date().getFullYear() + 1}-06-30T00:00:00` } as Record<number, string>,
    },
  };
}
