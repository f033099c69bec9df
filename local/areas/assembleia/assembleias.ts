import type { Pessoa } from '../../dados/pessoas.ts';
import { type Area, Recusa } from '../../pedido.ts';

/** Assemblies, their quorum, documents and votes. */
export const assembleias: Area = (dados) => {
  const { lista, documentos, questoes, quorum, votos } = dados.assembleias;
  const assembleiaDe = (codigo: unknown) => lista.find((assembleia) => assembleia.codigo === Number(codigo));
  const participa = ({ codigo }: Pessoa, codAssembleia: unknown) =>
    quorum.some((inscricao) => inscricao.codPessoa === codigo && inscricao.codAssembleia === Number(codAssembleia));
  /** Only people who have checked in to an assembly may read its documents and questions. */
  const doQuorum = <T extends { codAssembleia: number }>(pessoa: Pessoa, codAssembleia: string, itens: T[]) => {
    if (!participa(pessoa, codAssembleia)) {
      throw new Recusa(403, { mensagem: 'Faça o check-in para participar da assembleia.' });
    }
    return itens.filter((item) => item.codAssembleia === Number(codAssembleia));
  };

  return {
    'GET ObterListaAssembleia': () => lista,
    'GET ChecarLiberacao': ({ consulta: { codAssembleia } }) => ({
      dados: !!assembleiaDe(codAssembleia)?.dataInicio,
    }),
    'GET VerificaInscricaoRealizada': ({ pessoa, consulta: { codAssembleia } }) => ({
      dados: participa(pessoa, codAssembleia),
    }),
    'POST SalvarPessoaAssembleia': ({ pessoa, corpo: { codAssembleia } }) => {
      const assembleia = assembleiaDe(codAssembleia);
      if (!assembleia?.dataInicio) {
        return { sucesso: false, mensagem: 'Este código não é de uma assembleia em andamento.' };
      }
      quorum.push({ codAssembleia: assembleia.codigo, codPessoa: pessoa.codigo });
      return { sucesso: true, mensagem: '' };
    },
    'GET ObterListaDocumentoLiberado': ({ pessoa, consulta: { codAssembleia } }) =>
      doQuorum(pessoa, codAssembleia, documentos),
    'GET PodeVerArquivo': ({ consulta: { codAssembleiaDocumento } }) =>
      documentos.find(({ codigo }) => codigo === Number(codAssembleiaDocumento))?.liberado
        ? { sucesso: true, mensagem: '' }
        : { sucesso: false, mensagem: 'Este documento ainda não foi liberado para leitura.' },
    'GET ObterListaQuestarioLiberado': ({ pessoa, consulta: { codAssembleia } }) =>
      doQuorum(pessoa, codAssembleia, questoes),
    'GET QuestionarioFoiRespondido': ({ pessoa }) => votos.filter(({ codPessoa }) => codPessoa === pessoa.codigo),
    'POST SalvarRespostaQuestionario': ({ pessoa, corpo: { codigo, resposta } }) => {
      const questao = questoes.find((outra) => outra.codigo === codigo);
      if (!questao || !participa(pessoa, questao.codAssembleia)) {
        throw new Recusa(400, { mensagem: 'Questão não localizada.' });
      }
      if (votos.some((voto) => voto.codPessoa === pessoa.codigo && voto.codAssembleiaQuestionario === codigo)) {
        return { sucesso: false, mensagem: 'Você já respondeu a esta questão.' };
      }
      votos.push({ codAssembleiaQuestionario: codigo, codPessoa: pessoa.codigo, resposta });
      return { sucesso: true, mensagem: '' };
    },
  };
};
