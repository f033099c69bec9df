import { diaDaIgreja, type Celebracao } from './celebracoes.ts';

/** A person's duty at a celebration. */
export interface Plantao {
  codCultoEquipe: number;
  codMinisterio: number;
  /** Position in the list of all celebrations, counted from 1. */
  codCelebracao: number;
  codPessoa: number;
  /** 0 not answered, 1 confirmed, 2 refused. */
  situacaoEscala: number;
  presenca: boolean;
}

/** A day on which a person offers to serve. */
export interface Oferta {
  codigo: number;
  codMinisterio: number;
  codCelebracao: number;
  codPessoa: number;
}

/** Whether the offered day led to the duty. Days that are offered in the application are offered to all ministries. */
export const levouA = ({ codCelebracao, codMinisterio, codPessoa }: Oferta, plantao: Plantao) =>
  codPessoa === plantao.codPessoa &&
  codCelebracao === plantao.codCelebracao &&
  [0, plantao.codMinisterio].includes(codMinisterio);

export interface EncontroMinisterio {
  codigo: number;
  codMinisterio: number;
  data: string;
  hora: string;
  descricao: string;
  naoRealizado: boolean;
  relato: string;
  /** The `codMinParticipante` of everybody who was there. */
  presentes: number[];
}

const [MARINA, JOSUE] = [101, 102];

/** Duties, offered days and meetings of the ministries. */
export function criarEscalas(celebracoes: Celebracao[]) {
  /** The first celebration of a worship service from that day on. */
  const aPartirDe = (dias: number, culto: number) =>
    celebracoes.findIndex(({ codCulto, dia }) => codCulto === culto && dia >= diaDaIgreja(dias)) + 1;
  const daNoite = aPartirDe(0, 12);
  const daFamilia = aPartirDe(8, 11);
  const passada = aPartirDe(-7, 12);
  const plantao = (
    codCultoEquipe: number,
    codCelebracao: number,
    codPessoa: number,
    situacaoEscala: number,
    codMinisterio = 22,
  ) => ({
    codCultoEquipe,
    codMinisterio,
    codCelebracao,
    codPessoa,
    situacaoEscala,
    presenca: false,
  });
  const encontro = (codigo: number, dias: number, hora: string, descricao: string) => ({
    codigo,
    codMinisterio: 21,
    data: `${diaDaIgreja(dias)}T00:00:00`,
    hora,
    descricao,
    naoRealizado: false,
    relato: '',
    presentes: [],
  });
  return {
    escalas: {
      plantoes: [
        plantao(31, daNoite, MARINA, 0),
        plantao(32, daFamilia, MARINA, 1),
        plantao(33, daNoite, JOSUE, 0),
        plantao(34, passada, MARINA, 1, 21),
        plantao(35, passada, 121, 1, 21),
      ] as Plantao[],
      ofertas: [{ codigo: 41, codMinisterio: 22, codCelebracao: daFamilia, codPessoa: MARINA }] as Oferta[],
      encontros: [
        { ...encontro(53, -14, '20:00', 'Ensaio'), naoRealizado: true, relato: 'Chuva forte.' },
        encontro(54, -7, '20:00', 'Ensaio'),
        encontro(51, 0, '19:30', 'Ensaio geral da equipe de domingo, com as crianças do coral'),
        encontro(52, 3, '20:00', 'Ensaio'),
      ] as EncontroMinisterio[],
    },
  };
}
