import type { Celebracao } from './celebracoes.ts';
import type { Pessoa } from './pessoas.ts';

/** Places at a celebration that a person has reserved. */
export interface Confirmacao {
  codPessoa: number;
  presenca: boolean;
  qtdeVisitantes: number;
}

export const chaveDaCelebracao = ({ codCulto, dia }: Pick<Celebracao, 'codCulto' | 'dia'>) => `${codCulto}#${dia}`;

/** The main church has many places and the small chapel only a few, most of them taken. */
export const lotacaoDe = ({ lugar }: Celebracao) => (lugar.endsWith('Sede') ? 300 : 40);
const NA_CAPELA = 15;

/** The reservations of each celebration; the same people come every time, some with up to three companions. */
export function criarConfirmacoes(pessoas: Pessoa[], celebracoes: Celebracao[]) {
  const habituais = pessoas
    .filter(({ codigo, email }) => email && codigo % 9 === 5)
    .map(({ codigo }): Confirmacao => ({ codPessoa: codigo, presenca: true, qtdeVisitantes: codigo % 4 }));
  return {
    confirmacoes: new Map(
      celebracoes.map((celebracao) => [
        chaveDaCelebracao(celebracao),
        lotacaoDe(celebracao) > habituais.length ? habituais : habituais.slice(0, NA_CAPELA),
      ]),
    ),
  };
}
