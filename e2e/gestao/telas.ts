import { escolherAcao } from '../base.ts';
import type { Tela } from '../telas.ts';

export const gestao: Tela[] = [
  { nome: 'Minha agenda', endereco: '/Home.Agenda', quem: 'lider' },
  { nome: 'Minha agenda, novo compromisso', endereco: '/Home.Agenda', quem: 'lider', passos: ['Novo compromisso'] },
  { nome: 'Estatísticas', endereco: '/Home.EstatisticaIgreja', quem: 'lider' },
  { nome: 'Estatísticas, ampliar', endereco: '/Home.EstatisticaIgreja', quem: 'lider', passos: ['Ampliar'] },
  { nome: 'Presença em celebração, escolher', endereco: '/gestaopresencaCelebracao', quem: 'lider' },
  {
    nome: 'Presença em celebração, acompanhantes',
    endereco: '/gestaopresencaCelebracao',
    quem: 'lider',
    passos: [
      (page) => page.locator('ion-modal .linha').first().click(),
      'O que deseja fazer?',
      (page) => escolherAcao(page, 'Lista de reservas'),
      (page) => page.getByRole('switch').first().click(),
      'Acompanhantes',
    ],
  },
];
