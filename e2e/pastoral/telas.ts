import type { Tela } from '../telas.ts';

const discipulado = (nome: string, ...passos: NonNullable<Tela['passos']>): Tela => ({
  nome: `Discipulados, ${nome}`,
  endereco: '/Home.Discipulado',
  quem: 'lider',
  passos: [(page) => page.locator('app-meus-discipulados button').first().click(), ...passos],
});

export const pastoral: Tela[] = [
  { nome: 'Pedidos', endereco: '/areaspastoraispedidos' },
  { nome: 'Pedidos, realizar', endereco: '/areaspastoraispedidos', passos: ['Realizar Pedido'] },
  { nome: 'Discipulados', endereco: '/Home.Discipulado', quem: 'lider' },
  {
    nome: 'Discipulados, novo',
    endereco: '/Home.Discipulado',
    quem: 'lider',
    passos: ['Iniciar novo', (page) => page.getByRole('searchbox').fill('ana')],
  },
  discipulado('registrar', 'Registrar Discipulado'),
  discipulado('encerrar', 'Encerrar Discipulado'),
  { nome: 'Visitas', endereco: '/Home.Visita', quem: 'lider' },
  {
    nome: 'Visitas, registrar',
    endereco: '/Home.VisitaRegistro',
    quem: 'lider',
    entrega: { codVisita: 1 },
    tipo: 'VISITA',
    passos: ['Fechar'],
  },
];
