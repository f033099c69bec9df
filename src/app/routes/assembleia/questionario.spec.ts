import { AssembleiaQuestionario } from './assembleia.service';
import { montarQuestoes } from './questionario';

it.each([
  [22, 22, 2],
  [22, '22', '2'],
  ['22', 22, 2],
])('locks question %j once the service lists an answer to %j', (codigo, codAssembleiaQuestionario, resposta) => {
  const questoes = [
    { codigo, descricao: '', alternativa01: 'Sim', alternativa03: 'Não' },
    { codigo: 23, descricao: '', alternativa01: 'Sim' },
  ] as AssembleiaQuestionario[];
  const [respondida, aberta] = montarQuestoes(questoes, [{ codAssembleiaQuestionario, resposta }]);
  expect(respondida).toMatchObject({ respondida: true, resposta: 2 });
  expect(aberta).toMatchObject({ respondida: false, resposta: undefined });
});
