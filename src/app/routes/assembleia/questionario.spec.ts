import { AssembleiaQuestionario } from './assembleia.service';
import { montarQuestoes } from './questionario';

const questao = (dados: Partial<AssembleiaQuestionario> = {}) =>
  ({ codigo: 22, descricao: '', alternativa01: 'Sim', alternativa03: 'Não', ...dados }) as AssembleiaQuestionario;

it.each([
  [22, 22, 2],
  [22, '22', '2'],
  ['22', 22, 2],
])('locks question %j once the service lists an answer to %j', (codigo, codAssembleiaQuestionario, resposta) => {
  const questoes = [questao({ codigo: codigo as number }), questao({ codigo: 23 })];
  const [respondida, aberta] = montarQuestoes(questoes, [{ codAssembleiaQuestionario, resposta }]);
  expect(respondida).toMatchObject({ travada: true, marcadas: [2] });
  expect(aberta).toMatchObject({ travada: false, marcadas: [] });
});

it('begins as the service has the question, until there is an answer', () => {
  const dados = questao({ desabilitar: true, resposta01: true, resposta02: false, resposta03: null });
  expect(montarQuestoes([dados], null)).toMatchObject([{ travada: true, marcadas: [1] }]);
  const resposta = { codAssembleiaQuestionario: 22, resposta: 3 };
  expect(montarQuestoes([dados], [resposta])).toMatchObject([{ travada: true, marcadas: [3] }]);
});
