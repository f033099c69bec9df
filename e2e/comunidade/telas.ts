import type { Page } from '../base.ts';
import type { Tela } from '../telas.ts';

const LARISSA = '140/Larissa Rezende Pereira';

/** Chooses the questionnaire by its place in the list, because some tests change every text. */
const escolherQuestionario = async (page: Page) => {
  await page.locator('ion-select').click();
  await page.getByRole('radio').first().click();
  await page.getByRole('button', { name: 'Confirmar' }).click();
};

export const comunidade: Tela[] = [
  { nome: 'Aniversários', endereco: '/Home.Aniversariantes' },
  { nome: 'Aniversários, ações', endereco: '/Home.Aniversariantes', passos: ['Cod.'] },
  { nome: 'Aniversários, felicitações', endereco: '/Home.Aniversariantes', passos: ['Cod.', 'Enviar felicitações'] },
  { nome: 'Devocionais', endereco: '/membresiadevocionais' },
  { nome: 'Devocional', endereco: '/membresiadevocionais/devocionais/detalhes/1' },
  { nome: 'Devocional, leitura', endereco: '/membresiadevocionais/devocionais/detalhes/1', passos: ['DIA 2'] },
  { nome: 'Visitantes', endereco: '/visitantesTotalizacao', quem: 'lider' },
  { nome: 'Visitantes de um mês', endereco: '/visitantesTotalizacao', quem: 'lider', passos: ['Células'] },
  { nome: 'Visitantes, celebração', endereco: '/visitantesTotalizacao', quem: 'lider', passos: ['Novo'] },
  { nome: 'Aconselhamento', endereco: `/Home.PessoaAconselhamento/${LARISSA}`, quem: 'lider' },
  {
    nome: 'Aconselhamento, excluir',
    endereco: `/Home.PessoaAconselhamento/${LARISSA}`,
    quem: 'lider',
    passos: ['Excluir'],
  },
  { nome: 'Entrevista', endereco: `/Home.PessoaEntrevista/${LARISSA}`, quem: 'lider' },
  {
    nome: 'Entrevista, perguntas',
    endereco: `/Home.PessoaEntrevista/${LARISSA}`,
    quem: 'lider',
    passos: [escolherQuestionario],
  },
  { nome: 'Timeline', endereco: '/Home.PessoaCurriculo' },
  { nome: 'Contatos dos membros', endereco: '/agendacontatomembros' },
  { nome: 'Contatos dos membros, recado', endereco: '/agendacontatomembros', passos: ['Enviar mensagem via App'] },
  { nome: 'Profissionais da igreja', endereco: '/agendacontatoprofissionais' },
  { nome: 'Parceiros', endereco: '/fornecedorfornecedores' },
  { nome: 'Parceiros, detalhes', endereco: '/fornecedorfornecedores', passos: ['Café da Praça'] },
];
