import { diaDaIgreja } from './celebracoes.ts';
import type { Material } from './ensino.ts';
import type { Pessoa } from './pessoas.ts';

export interface Inscrito {
  codPessoa: number;
  /** 0 awaited, 1 paid, 2 free, 3 covered by a coupon. */
  pagamento: number;
  /** The price of this enrolment, with the guests of the person and after any coupon. */
  valor: number;
  dataInscricao: string;
}

export interface Evento {
  codigo: number;
  descricao: string;
  codLider: number;
  vagas: number;
  valor: number;
  /** The days on which the event takes place, counted from today. */
  dias: number[];
  inscritos: Inscrito[];
}

const [MARINA, JOSUE] = [101, 102];
/** What the conference costs. */
const CONFERENCIA = 120;

/** An event that the leader organises, with places and a fee, and one that is free. */
export function criarEventos(pessoas: Pessoa[]) {
  const inscrito = (codPessoa: number, indice: number, pago = true): Inscrito => ({
    codPessoa,
    pagamento: pago ? [1, 1, 0, 3, 1][indice % 5] : 2,
    valor: pago ? CONFERENCIA : 0,
    dataInscricao: `${diaDaIgreja(-1 - (indice % 9))}T10:15:00`,
  });
  return {
    eventos: {
      lista: [
        {
          codigo: 1,
          descricao: 'Conferência de jovens: três noites, uma só voz',
          codLider: JOSUE,
          vagas: 60,
          valor: CONFERENCIA,
          dias: [0, 1, 2],
          inscritos: [
            { codPessoa: MARINA, pagamento: 0, valor: CONFERENCIA, dataInscricao: `${diaDaIgreja(-3)}T21:40:00` },
            ...pessoas.slice(60, 103).map(({ codigo }, indice) => inscrito(codigo, indice)),
          ],
        },
        {
          codigo: 5,
          descricao: 'Mutirão de limpeza do terreno',
          codLider: 103,
          vagas: 0,
          valor: 0,
          dias: [5],
          inscritos: [MARINA, JOSUE, 130, 131].map((codPessoa, indice) => inscrito(codPessoa, indice, false)),
        },
      ] as Evento[],
      /** The codes of the people who were there, by "event-date". */
      presentes: {} as Record<string, number[]>,
      materiais: [
        {
          codigo: 95,
          codDono: 1,
          descricao: 'Programação das três noites',
          linkArquivo: 'documentos/boletim.pdf',
          linkExterno: '',
        },
      ] as Material[],
    },
  };
}
