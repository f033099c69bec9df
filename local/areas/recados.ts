import type { Area } from '../pedido.ts';

/** Notices to everybody in a class or an event. */
export const recados: Area = () => ({
  'POST EnsinoEnviarNotificacao': () => ({ sucesso: true, mensagem: 'Notificação enviada.' }),
  'POST EventoEnviarNotificacao': () => ({ sucesso: true, mensagem: 'Notificação enviada.' }),
});
