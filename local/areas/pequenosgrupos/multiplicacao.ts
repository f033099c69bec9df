import type { Area } from '../../pedido.ts';

/** A group becomes two. */
export const multiplicacao: Area = () => ({});
