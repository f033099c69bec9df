/*
 * Serves questionnaires and, for leaders, a person's interview and answers. Saving checks the
 * received answers against the questionnaire named in the query, then stores the two decisions and
 * the answers separately.
 */
import type { PerguntaResposta } from '../../dados/acompanhamento.ts';
import type { Area } from '../../pedido.ts';
import { exigirLider } from './aconselhamento.ts';

export const entrevista: Area = ({ entrevistas, questionarios, respostas }) => ({
  'GET ComboQuestionario': ({ consulta: { TipoEvento } }) =>
    TipoEvento === 'B' ? questionarios.map(({ codigo, descricao }) => ({ codigo, descricao })) : [],
  'GET BuscarInstrucao': ({ consulta: { CodigoQuestionario } }) => {
    const instrucao = questionarios.find(({ codigo }) => codigo === Number(CodigoQuestionario))?.instrucao;
    return instrucao ? { instrucao } : undefined;
  },
  'GET BuscarEntrevista': (pedido) => {
    exigirLider(pedido);
    return entrevistas.de(pedido.consulta.CodigoPessoa);
  },
  'GET ObterListaPerguntaResposta': (pedido) => {
    exigirLider(pedido);
    const { CodigoPessoa, CodigoQuestionario } = pedido.consulta;
    return respostas.de(CodigoPessoa).filter(({ codQuestionario }) => codQuestionario === Number(CodigoQuestionario));
  },
  'POST SalvarEntrevista': (pedido) => {
    exigirLider(pedido);
    const { CodigoPessoa, CodigoQuestionario, AptoMembro, Acompanhamento } = pedido.consulta;
    const recebidas = pedido.corpo as PerguntaResposta[];
    // Checked before anything is stored, so a mixed set changes neither the interview nor the
    // answers. The message is returned as a normal result, not thrown.
    if (recebidas.some(({ codQuestionario }) => codQuestionario !== Number(CodigoQuestionario))) {
      return 'As respostas são de outro questionário.';
    }
    entrevistas.guardar(CodigoPessoa, {
      aptoMembro: AptoMembro === 'true',
      acompanhamento: Acompanhamento === 'true',
    });
    // Goes through the stored answers and swaps in the received ones by question. Questions left
    // out keep their old answer, and received ones that match no stored question are dropped.
    respostas.guardar(
      CodigoPessoa,
      respostas
        .de(CodigoPessoa)
        .map((atual) => recebidas.find(({ codPergunta }) => codPergunta === atual.codPergunta) ?? atual),
    );
    return '';
  },
});
