/*
 * Offers the giving categories and turns a submitted set of amounts into a checkout page. Nothing
 * is stored between the two calls.
 */
import type { Area } from '../../pedido.ts';

/** Gifts during a broadcast, by category. */
export const ofertas: Area = () => ({
  'GET ObterConfiguracaoContribuicaoOnline': ({ pessoa }) => ({
    codIgreja: pessoa.codIgreja,
    categorias: [
      { codigo: 1, descricao: 'Dízimo' },
      { codigo: 2, descricao: 'Missões' },
      { codigo: 3, descricao: 'Construção do novo templo' },
    ],
  }),
  'POST SalvarContribuicaoOnline': ({ corpo: { categoriaValores } }) => {
    // A category without a value counts as 0, so 10, nothing and 5 make 15.
    const total = categoriaValores.reduce((soma: number, { valor }: { valor?: number }) => soma + (valor ?? 0), 0);
    // With a total of 0 there is nothing to pay, and the page address stays empty.
    return total > 0
      ? { possuiPagamento: true, paginaCheckoutGerada: 'https://veredaviva.example/pagar/1' }
      : { possuiPagamento: false, paginaCheckoutGerada: '' };
  },
});
