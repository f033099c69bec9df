/*
 * Combines a person's registration, address and current discipler into one set of fields, so that
 * areas describe people alike.
 */
import type { Dados } from '../dados/dados.ts';
import { arrolamentoDe, type Pessoa } from '../dados/pessoas.ts';

const NOVIDADE = 180 * 86_400_000;

/** What the church knows about a person, the same in every area. */
export function naIgreja({ cadastros, discipulados, grupos, ministerios, pessoas }: Dados, pessoa: Pessoa) {
  const { codigo, recente } = pessoa;
  const arrolamento = arrolamentoDe(pessoa);
  const { bairro = null, cidade = null, telefone = null } = cadastros.de(codigo);
  const discipulado = discipulados.lista.find(({ codPessoa, situacao }) => codPessoa === codigo && situacao === 'L');
  // Any group or ministry tie older than 180 days counts. Without recente, isNeofito needs a
  // non-member with no such tie and a code divisible by 8: 16 qualifies, 17 does not.
  const chegouAntes = [...grupos.vinculos, ...ministerios.voluntarios].some(
    ({ codPessoa, dataInicio }) => codPessoa === codigo && Date.parse(dataInicio) < Date.now() - NOVIDADE,
  );
  return {
    ...arrolamento,
    isNeofito: !!recente || (!arrolamento.isMembro && !chegouAntes && codigo % 8 === 0),
    nomeDiscipulador: pessoas.find((outra) => outra.codigo === discipulado?.codDiscipulador)?.nome ?? null,
    bairro,
    cidade,
    telefone,
  };
}
