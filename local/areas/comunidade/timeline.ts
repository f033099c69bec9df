/*
 * Returns one person's `curriculos` entry: anyone may read their own, but only leaders another
 * person's.
 */
import type { Area } from '../../pedido.ts';
import { exigirLider } from './aconselhamento.ts';

export const timeline: Area = ({ curriculos }) => ({
  'GET ListarCurriculo': (pedido) => {
    const codPessoa = Number(pedido.consulta.codigoPessoa);
    if (codPessoa !== pedido.pessoa.codigo) {
      exigirLider(pedido);
    }
    return curriculos.de(codPessoa);
  },
});
