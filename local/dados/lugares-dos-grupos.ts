import type { Grupo } from './grupos.ts';
import { criarSorteio } from './sorteio.ts';

/** Where a group meets, and for whom it is. */
export interface LugarDoGrupo {
  codPG: number;
  descPerfil: string;
  endereco: string;
  numero: string;
  cep: string;
  bairro: string;
  cidade: string;
  uf: string;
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

/** Around the fallback position of the maps. */
const CENTRO = { latitude: -23.5505, longitude: -46.6333 };

/** The church, and the address of whoever is signed in. */
export const SEDE = {
  posicao: '[-23.5498,-46.6345]',
  endereco: 'Praça da Matriz',
  numero: '10',
  cep: '01300-000',
  bairro: 'Centro',
  cidade: 'São Paulo',
  uf: 'SP',
};
export const CASA = {
  ...SEDE,
  posicao: '[-23.5532,-46.6301]',
  endereco: 'Rua Doze de Outubro',
  numero: '88',
  cep: '01310-100',
};

/** Groups in which none of the demo users is: what a person finds who looks for one. */
export const OUTROS_GRUPOS: Grupo[] = NOMES.map((descPG, indice) => ({
  codPG: 21 + indice,
  descPG,
  descDiaEncontro: DIAS[indice % DIAS.length],
  horaEncontro: ['19:30', '20:00', '09:00'][indice % 3],
  descNivelSuperior: 'SETOR SUL',
  bloqueado: false,
}));

export function criarLugares(grupos: Grupo[]): LugarDoGrupo[] {
  const { numero, um } = criarSorteio(29);
  const lugares = grupos.map(({ codPG }): LugarDoGrupo => {
    const bairro = numero(0, BAIRROS.length - 1);
    return {
      codPG,
      descPerfil: um(PERFIS),
      endereco: um(RUAS),
      numero: String(numero(5, 1900)),
      cep: `0${1300 + bairro * 10}-${numero(100, 999)}`,
      bairro: BAIRROS[bairro],
      cidade: 'São Paulo',
      uf: 'SP',
      posicao: [CENTRO.latitude + numero(-180, 180) / 10_000, CENTRO.longitude + numero(-180, 180) / 10_000],
    };
  });
  // Two groups of one house; one that meets wherever its people invite it.
  const [, jovens, , agua, agape] = lugares;
  Object.assign(agape, { ...agua, codPG: agape.codPG, descPerfil: 'JOVENS' });
  Object.assign(jovens, { descPerfil: 'JOVENS', endereco: '', numero: '', bairro: '' });
  return lugares;
}
