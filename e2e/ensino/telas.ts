import { escolherPrimeira, type Page } from '../base.ts';
import type { Tela } from '../telas.ts';

const turma = { codEnsinoTurma: 61, descEnsinoTurma: 'Fundamentos da Fé', lider: true, existeNota: true };

/** A screen about a class, as its teacher sees it. */
const daTurma = (nome: string, tela: string, passos: Tela['passos'] = []): Tela => ({
  nome: `Turma, ${nome}`,
  endereco: `/ensino${tela}/61`,
  quem: 'lider',
  entrega: turma,
  tipo: 'TURMA',
  passos,
});

const [disciplina, aula] = [escolherPrimeira, escolherPrimeira];
const TURMAS = '/Home.EnsinoTurmasQueParticipo';

export const ensino: Tela[] = [
  { nome: 'Minhas turmas', endereco: TURMAS },
  { nome: 'Minhas turmas, aviso à turma', endereco: TURMAS, quem: 'lider', passos: ['Fundamentos', 'Envio de'] },
  daTurma('alunos', 'participantes'),
  daTurma('aluno, ações', 'participantes', ['Cod. 101']),
  daTurma('material', 'material', ['Disponibilizar Material']),
  daTurma('chamada', 'registropresenca', [disciplina, aula]),
  daTurma('chamada por código', 'registropresenca', [disciplina, aula, 'O que deseja', 'Check-in por código']),
  daTurma('justificativa', 'registropresenca', [disciplina, aula, (page) => procurarFalta(page), 'Justificar']),
  daTurma('registro de notas', 'professornota', [disciplina]),
  { ...daTurma('notas do aluno', 'alunonota', [disciplina]), quem: undefined },
  { ...daTurma('presenças do aluno', 'alunopresenca'), quem: undefined },
  { nome: 'Aulas a distância', endereco: '/ensinoead/62' },
  { nome: 'Aula a distância', endereco: '/ensinoaula/62/81' },
  { nome: 'Aula a distância, concluída', endereco: '/ensinoaula/62/81', passos: ['Concluir', 'Sim'] },
];

/** Marks the first student as absent, as those who are absent already come further down the list. */
const procurarFalta = async (page: Page) => {
  await page.getByRole('switch').first().click();
  await page.getByText('Falta', { exact: true }).waitFor();
};
