import type { Area } from '../../pedido.ts';

/** Study material of the groups, and notices by e-mail to their participants. */
export const material: Area = () => ({});
