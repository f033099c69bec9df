/*
 * Builds the groups and the records that tie people to them, along with the places and an empty
 * store for reports. `por` adds a batch of people with the same situation to one shared list, and
 * the calls below it fill one group after another. Membership codes come from the position in that
 * list, so the order of the calls matters.
 */
import { criarLugares, OUTROS_GRUPOS } from './lugares-dos-grupos.ts';
import type { Pessoa } from './pessoas.ts';
import type { Relatorio } from './relatorios-dos-grupos.ts';
import { criarSorteio } from './sorteio.ts';

export interface Grupo {
  codPG: number;
  descPG: string;
  descDiaEncontro: string;
  horaEncontro: string;
  descNivelSuperior: string;
  /** The church does not let the leader change the records of the group's people. */
  bloqueado: boolean;
}

/** A person's place in a group. */
export interface Vinculo {
  codPGParticipante: number;
  codPG: number;
  codPessoa: number;
  /** P participant, V visitor, I waiting for approval, N left, R refused. */
  situacao: string;
  dataInicio: string;
  frequencia: number;
  /** The role of somebody who leads or learns to lead, from `FUNCOES`; null for all others. */
  codFuncao: number | null;
  isResponsavel: boolean;
  isTreinamento: boolean;
  /**
   * Also filled for somebody who was refused, not only for those who left.
   */
  motivoDesligamento: string | null;
  dataConvite: string | null;
  dataAceite: string | null;
}

export const FUNCOES = [
  { codigo: 1, descricao: 'LÍDER' },
  { codigo: 2, descricao: 'LÍDER EM TREINAMENTO' },
  { codigo: 3, descricao: 'ANFITRIÃO' },
  { codigo: 4, descricao: 'SECRETÁRIO(A) DA CÉLULA E RESPONSÁVEL PELA RECEPÇÃO' },
];

const DIA = 86_400_000;
/**
 * Midnight at the start of the day that lay `dias` days ago, with the day taken in UTC.
 */
const haDias = (dias: number) => `${new Date(Date.now() - dias * DIA).toISOString().slice(0, 10)}T00:00:00`;

const GRUPOS: Grupo[] = [
  {
    codPG: 11,
    descPG: 'Monte das Oliveiras',
    descDiaEncontro: 'Quarta-Feira',
    horaEncontro: '20:00',
    descNivelSuperior: 'SETOR NORTE - SUPERVISÃO DO PR. MOISÉS',
    bloqueado: false,
  },
  {
    codPG: 12,
    descPG: 'Jovens da Sede',
    descDiaEncontro: 'Sábado',
    horaEncontro: '18:30',
    descNivelSuperior: 'REDE DE JOVENS',
    bloqueado: true,
  },
  {
    codPG: 13,
    descPG: 'Casais em Caminhada da Vila Nova Esperança e do Jardim das Acácias',
    descDiaEncontro: 'Sexta-Feira',
    horaEncontro: '19:45',
    descNivelSuperior: 'SETOR SUL',
    bloqueado: false,
  },
];

const [MARINA, JOSUE, RUTE] = [101, 102, 103];

/** Groups of twelve, eighty and three people; the first, led by Josué, has people in every situation. */
export function criarGrupos(pessoas: Pessoa[]) {
  const { numero } = criarSorteio(15);
  const vinculos: Vinculo[] = [];
  // `vinculos.length` is still the size before the batch while the codes are worked out, so
  // `indice` has to be added. The first call gives 5001, the second 5002, and the ten people of
  // the third 5003 to 5012. `mais` is spread last so that it can replace the defaults.
  const por = (codPG: number, situacao: string, codigos: number[], mais: Partial<Vinculo> = {}) =>
    vinculos.push(
      ...codigos.map((codPessoa, indice) => ({
        codPGParticipante: 5001 + vinculos.length + indice,
        codPG,
        codPessoa,
        situacao,
        dataInicio: haDias(numero(30, 1500)),
        frequencia: numero(20, 100),
        codFuncao: null,
        isResponsavel: false,
        isTreinamento: false,
        motivoDesligamento: null,
        dataConvite: null,
        dataAceite: null,
        ...mais,
      })),
    );
  const LIDERA = { codFuncao: 1, isResponsavel: true };
  const treina = (codFuncao: number) => ({ codFuncao, isTreinamento: true });

  por(11, 'P', [JOSUE], LIDERA);
  por(11, 'P', [112], treina(4));
  por(11, 'P', [MARINA, 105, 106, 107, 108, 109, 110, 111, 113, 114]);
  por(11, 'V', [132, 136, 140]);
  // The dates mark somebody who was invited and accepted two days later; the next two wait for
  // approval without an invitation.
  por(11, 'I', [150], { dataConvite: haDias(14), dataAceite: haDias(12) });
  por(11, 'I', [151, 152]);
  // Somebody who left keeps the role, so a role alone does not prove current membership.
  por(11, 'N', [160], { ...treina(3), motivoDesligamento: 'Mudou-se para outra cidade.' });
  por(11, 'N', [161], { motivoDesligamento: 'Trabalha à noite desde março & estuda aos sábados; quer voltar depois.' });
  por(11, 'R', [162], { motivoDesligamento: 'Já participa de outra célula, mais perto de casa.' });

  por(12, 'P', [RUTE], LIDERA);
  // Rute, Josué and 78 people picked by position make eighty, provided that the list has at least
  // 148 entries.
  por(12, 'P', [JOSUE, ...pessoas.slice(70, 148).map(({ codigo }) => codigo)]);

  por(13, 'P', [RUTE], LIDERA);
  por(13, 'P', [JOSUE, 135]);

  // Each of the other groups has just a leader, with codes from 200 upwards in list order.
  OUTROS_GRUPOS.forEach(({ codPG }, indice) => por(codPG, 'P', [200 + indice], LIDERA));

  // A deep copy, so that changes to the returned groups do not reach the constants and the next
  // call starts afresh.
  const lista = structuredClone([...GRUPOS, ...OUTROS_GRUPOS]);
  return { grupos: { lista, vinculos, lugares: criarLugares(lista), relatorios: new Map<string, Relatorio>() } };
}
