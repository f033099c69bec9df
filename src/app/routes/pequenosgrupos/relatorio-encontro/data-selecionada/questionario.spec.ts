import { PerguntaRespostaPG } from '../../encontros';
import { participantesItens } from './questionario';

it('keeps offering a person who was an answer and has left the group', () => {
  const pergunta = { codQuestionario: 7, codPergunta: 3, descPergunta: 'Quem conduziu?', tipoResposta: 3 };
  const respostas = [101, 160, 160, 0, null, undefined];
  const perguntas = respostas.map((codPessoaResposta): PerguntaRespostaPG => ({ ...pergunta, codPessoaResposta }));
  const itens = participantesItens([{ codigo: 101, nome: 'Marina' }], perguntas);
  expect(itens.map(({ id, text }) => [id, text])).toEqual([
    [101, 'Marina'],
    [160, 'Cod. 160'],
  ]);
});
