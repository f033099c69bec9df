import type { Area } from '../pedido.ts';

/** Notices to everybody in a class or an event. */
export const recados: Area = () => ({
  'POST EnsinoEnviarNotificacao': ({ pessoa: _ }) => ({ sucesso: true, mensagem: 'Notificação enviada.' }),
  'POST EventoEnviarNotificacao': ({ pessoa: _ }) => ({ sucesso: true, mensagem: 'Notificação enviada.' }),
});
