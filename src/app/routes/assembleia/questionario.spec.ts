import { AssembleiaQuestionario } from './assembleia.service';
import { impedimento, montarQuestoes } from './questionario';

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

it.each([1, 2, 3, 4, 5])('keeps the number, the text and the mark of answer %i together', (numero) => {
  const dados = questao({
    alternativa01: '',
    alternativa03: '',
    [`alternativa0${numero}`]: 'Sim',
    [`resposta0${numero}`]: true,
  });
  expect(montarQuestoes([dados], null)).toMatchObject([
    { alternativas: [{ numero, texto: 'Sim' }], marcadas: [numero] },
  ]);
});

it.each([
  [
    '<h3>Artigo 14</h3>Você <b>aprova</b>\n as&nbsp;contas?<br>E o relatório?',
    'Artigo 14\nVocê aprova as\u00a0contas?\nE o relatório?',
  ],
  ['Receitas & despesas\ndo ano', 'Receitas & despesas\ndo ano'],
  [
    '<p style="display: none">Rascunho</p><p><iframe src="https://a.example/1">vídeo</iframe></p><audio>sem som</audio>',
    '',
  ],
  [null as unknown as string, ''],
])('says in words what %s asks', (descricao, palavras) => {
  expect(montarQuestoes([questao({ descricao })], null)).toMatchObject([{ palavras, lugar: 1 }]);
});

it.each([
  ['another question was released', [questao({ codigo: 21 }), questao()], null, undefined],
  ['the question has gone', [], null, undefined],
  ['only another answer was corrected', [questao({ alternativa01: 'Aprovo' })], null, undefined],
  ['this answer is another one', [questao({ alternativa03: 'Abstenção' })], null, /mudou/],
  ['this answer is no more', [questao({ alternativa03: '' })], null, /mudou/],
  ['the question asks something else', [questao({ descricao: 'Rejeita as contas?' })], null, /mudou/],
  ['a former vote has arrived', [questao()], [{ codAssembleiaQuestionario: 22, resposta: 1 }], /já tem o seu voto/],
])('knows whether a vote may still be sent when %s', (_, agora, respostas, motivo) => {
  const [confirmada] = montarQuestoes([questao()], null);
  const texto = impedimento(confirmada, 3, montarQuestoes(agora, respostas));
  expect(texto).toEqual(motivo && expect.stringMatching(motivo));
});
