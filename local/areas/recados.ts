import type { Area } from '../pedido.ts';

/** Notes to people and notices to classes. */
export const recados: Area = ({ publicacoes }) => ({
  'POST SalvarPublicacao': ({ pessoa, corpo }) => {
    publicacoes.push({ ...corpo, codRemetente: pessoa.codigo });
    return { sucesso: true, mensagem: 'Recado enviado.' };
  },
  'POST EnsinoEnviarNotificacao': ({ pessoa: _ }) => ({ sucesso: true, mensagem: 'Notificação enviada.' }),
  'POST EventoEnviarNotificacao': ({ pessoa: _ }) => ({ sucesso: true, mensagem: 'Notificação enviada.' }),
});
