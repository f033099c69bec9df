/*
 * Answers with a person's contributions, paid or pending, out of the shared
 * `financas.lancamentos`. The endpoints come in pairs that differ only in the `pago` flag they
 * pass on.
 */
import type { Area } from '../../pedido.ts';

/** What a person has given, and what is still to be paid. */
export const extrato: Area = ({ financas }) => {
  // The year is matched as a prefix of the date, so the default '' lets every date through.
  const doAno = (codPessoa: number, pago: boolean, ano = '') =>
    financas.lancamentos.filter(
      (lancamento) =>
        lancamento.codPessoa === codPessoa && lancamento.pago === pago && lancamento.dataEmissao.startsWith(ano),
    );
  // The Set leaves one entry per year, in the order in which the list first shows it: '2024-03-10'
  // gives code 2024.
  const anos = (codPessoa: number, pago: boolean) =>
    [...new Set(doAno(codPessoa, pago).map(({ dataEmissao }) => dataEmissao.slice(0, 4)))].map((ano) => ({
      codigo: Number(ano),
      descricao: ano,
    }));
  const listar = (codPessoa: number, pago: boolean, ano: string) =>
    doAno(codPessoa, pago, ano).map(({ codPessoa: _, pago: _pago, ...lancamento }) => ({
      ...lancamento,
      nomeIgreja: 'Igreja Vereda Viva - Sede',
    }));
  return {
    'GET ComboExtratoAno': ({ pessoa }) => anos(pessoa.codigo, true),
    'GET ComboExtratoAnoPendentes': ({ pessoa }) => anos(pessoa.codigo, false),
    'GET ListarExtratoContribuicao': ({ pessoa, consulta: { ano } }) => listar(pessoa.codigo, true, ano),
    'GET ListarExtratoContribuicaoPendentes': ({ pessoa, consulta: { ano } }) => listar(pessoa.codigo, false, ano),
  };
};
