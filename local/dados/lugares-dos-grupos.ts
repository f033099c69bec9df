import type { Grupo } from './grupos.ts';
import { criarSorteio, type Sorteio } from './sorteio.ts';

export interface Endereco {
  endereco: string;
  numero: string;
  complemento?: string;
  cep: string;
  bairro: string;
  cidade: string;
  uf: string;
}

/** Where a group meets, and for whom it is. */
export interface LugarDoGrupo extends Endereco {
  codPG: number;
  descPerfil: string;
  detalhes?: string;
  /** Latitude and longitude. */
  posicao: [number, number];
}

export const PERFIS = ['MISTO', 'CASAIS', 'JOVENS', 'MULHERES', 'HOMENS', 'TERCEIRA IDADE & FAMÍLIAS'];
export const DIAS = [
  'Domingo',
  'Segunda-Feira',
  'Terça-Feira',
  'Quarta-Feira',
  'Quinta-Feira',
  'Sexta-Feira',
  'Sábado',
];

const NOMES =
  'Água Viva,Ágape,Betânia,Bom Pastor,Caminho de Emaús,Casa de Ester,Filadélfia,Fonte de Jacó,Gileade,Hebrom,Jardim das Oliveiras,Maranata,Monte Moriá,Nova Jerusalém,Pão da Vida,Peniel,Porto Seguro,Raízes,Restauração,Rocha Eterna,Sal da Terra,Semear,Shalom,Videira'.split(
    ',',
  );
const RUAS = ['Rua das Acácias', 'Rua Doze de Outubro', 'Avenida da Paz', 'Travessa do Poço', 'Rua Padre Anchieta'];
const BAIRROS = ['Centro', 'Vila Nova Esperança', 'Jardim das Acácias', 'Alto da Colina'];

/** The centre of the drawn town: the position that maps show when they know no other. */
const CENTRO: [number, number] = [-23.5505, -46.6333];

const JOSUE = 102;

/** The address of the church, and below it Josué's home. */
export const SEDE = {
  posicao: '[-23.5498,-46.6345]',
  endereco: 'Rua das Acácias',
  numero: '120',
  cep: '01300000',
  bairro: 'Centro',
  cidade: 'São Paulo',
  uf: 'SP',
};
const CASA = {
  ...SEDE,
  posicao: '[-23.5532,-46.6301]',
  endereco: 'Rua Doze de Outubro',
  numero: '88',
  cep: '01310100',
};

/** Groups to which no demo user belongs, for people who look for a group. */
export const OUTROS_GRUPOS: Grupo[] = NOMES.map((descPG, indice) => ({
  codPG: 21 + indice,
  descPG,
  descDiaEncontro: DIAS[indice % DIAS.length],
  horaEncontro: ['19:30', '20:00', '09:00'][indice % 3],
  descNivelSuperior: 'SETOR SUL',
  bloqueado: false,
}));

const sortearEndereco = ({ numero, um }: Sorteio, bairro = numero(0, BAIRROS.length - 1)): Endereco => ({
  endereco: um(RUAS),
  numero: String(numero(5, 1900)),
  cep: `0${1300 + bairro * 10}${numero(100, 999)}`,
  bairro: BAIRROS[bairro],
  cidade: 'São Paulo',
  uf: 'SP',
});

/** A person's address when the service starts; the church does not know everybody's. */
export function moradaDe(codPessoa: number): Endereco | undefined {
  if (codPessoa === JOSUE) {
    const { posicao: _, ...casa } = CASA;
    return casa;
  }
  return codPessoa % 6 ? sortearEndereco(criarSorteio(codPessoa * 7919)) : undefined;
}

export const porExtenso = ({ endereco, numero, bairro, cidade, uf }: Endereco) =>
  `${endereco}, ${numero} - ${bairro}, ${cidade} - ${uf}`;

/** The position of an address; an unknown one gets some place in the town, always the same. */
export function localizar(lugares: LugarDoGrupo[], endereco: string): [number, number] | undefined {
  const conhecido = [SEDE, CASA, ...lugares].find((lugar) => porExtenso(lugar) === endereco);
  if (conhecido) {
    return typeof conhecido.posicao === 'string' ? JSON.parse(conhecido.posicao) : conhecido.posicao;
  }
  const letras = [...endereco].reduce((soma, letra) => (soma * 31 + letra.charCodeAt(0)) % 1_000_003, 1);
  return /^\p{L}/u.test(endereco) ? posicaoPerto(criarSorteio(letras), CENTRO, 180) : undefined;
}

export const posicaoPerto = (
  { numero }: Sorteio,
  [latitude, longitude]: [number, number],
  distancia: number,
): [number, number] => [
  latitude + numero(-distancia, distancia) / 10_000,
  longitude + numero(-distancia, distancia) / 10_000,
];

export function criarLugares(grupos: Grupo[]): LugarDoGrupo[] {
  const sorteio = criarSorteio(29);
  const { numero, um } = sorteio;
  const lugares = grupos.map(({ codPG }): LugarDoGrupo => {
    const bairro = numero(0, BAIRROS.length - 1);
    return {
      codPG,
      descPerfil: um(PERFIS),
      ...sortearEndereco(sorteio, bairro),
      posicao: posicaoPerto(sorteio, CENTRO, 180),
    };
  });
  // Two groups meet in the same house, and one has no fixed address.
  const [oliveiras, jovens, casais, agua, agape] = lugares;
  oliveiras.descPerfil = 'MISTO';
  casais.descPerfil = 'CASAIS';
  Object.assign(agape, { ...agua, codPG: agape.codPG, descPerfil: 'JOVENS' });
  Object.assign(jovens, { descPerfil: 'JOVENS', endereco: '', numero: '', bairro: '' });
  return lugares;
}
