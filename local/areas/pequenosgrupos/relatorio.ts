import type { Area } from '../../pedido.ts';

/** What a leader reports of the group's meetings. */
export const relatorio: Area = () => ({});
