import { escolherPrimeira } from '../base.ts';
import type { Tela } from '../telas.ts';

/** A screen of an event, for the person who leads it. */
const doEvento = (nome: string, tela: string, passos: Tela['passos'] = []): Tela => ({
  nome: `Evento, ${nome}`,
  endereco: `/Home.EventosQueParticipo/${tela}/1`,
  quem: 'lider',
  entrega: { codigoEvento: 1, descricao: 'Conferência de jovens', lider: true },
  tipo: 'MEU_EVENTO',
  passos,
});

export const eventos: Tela[] = [
  { nome: 'Meus eventos', endereco: '/Home.EventosQueParticipo' },
  { nome: 'Meus eventos, ações', endereco: '/Home.EventosQueParticipo', quem: 'lider', passos: ['Conferência'] },
  doEvento('dashboard', 'dashboard'),
  doEvento('inscritos', 'inscritos'),
  doEvento('material', 'material', ['Disponibilizar Material']),
  doEvento('check-in', 'check-in', [escolherPrimeira]),
  doEvento('aviso aos inscritos', 'dashboard', ['Ações de', 'Envio de Notificações']),
];
