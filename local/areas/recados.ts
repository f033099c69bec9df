import type { Area } from '../pedido.ts';

/** Notes to people and notices to classes. */
export const recados: Area = () => ({
  'POST SalvarPublicacao': ({ pessoa: _ }) => ({ sucesso: true, mensagem: 'Recado enviado.' }),
  'POST EnsinoEnviarNotificacao': ({ pessoa: _ }) => ({ sucesso: true, mensagem: 'Notificação enviada.' }),
});
