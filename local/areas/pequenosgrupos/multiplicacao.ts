/*
 * Lets a leader split a group: a participant in training becomes the leader of a new group and
 * chosen participants move along. All checks come before the first change, so a refused request
 * leaves the data as it was. People move by getting the new group code on their existing links.
 */
import { Recusa, type Area } from '../../pedido.ts';
import { apoio } from './apoio.ts';

/** Splits a group that has grown into two. */
export const multiplicacao: Area = (dados) => {
  const { grupoDe, pessoaDe, soLider, vinculosDe } = apoio(dados);
  const { lista, lugares } = dados.grupos;
  const emTreinamento = (codPG: number | string) => vinculosDe(codPG).filter(({ isTreinamento }) => isTreinamento);

  return {
    'GET ComboPGLider': ({ pessoa, consulta: { CodigoPG } }) => {
      soLider(pessoa, CodigoPG);
      return emTreinamento(CodigoPG).map(({ codPessoa }) => {
        const { codigo, nome } = pessoaDe(codPessoa);
        return { codigo, nome };
      });
    },

    'POST SalvarPGMultiplicacao': ({ pessoa, corpo }) => {
      const { isConcordo, DataMultiplicacao, Participante, DescricaoNovoPG, CodigoPGOrigem } = corpo;
      soLider(pessoa, CodigoPGOrigem);
      const lider = emTreinamento(CodigoPGOrigem).find(({ codPessoa }) => codPessoa === corpo.CodigoNovoLider);
      // '141,142,141,' gives the two codes 141 and 142. A missing list becomes the text
      // 'undefined', hence NaN, which matches nobody and is refused below.
      const codigos = new Set(String(Participante).split(',').filter(Boolean).map(Number));
      const saem = vinculosDe(CodigoPGOrigem).filter(({ codPessoa }) => codigos.has(codPessoa));
      // Fewer links than codes means that somebody named is not an active participant of the
      // origin.
      if (!isConcordo || !DescricaoNovoPG || !lider || !codigos.size || saem.length < codigos.size) {
        throw new Recusa(400, 'Confira o novo líder e as pessoas que vão para o novo grupo.');
      }
      // Written as a negation so that an unreadable date, which gives NaN, is refused as well.
      if (!(Date.parse(DataMultiplicacao) <= Date.now())) {
        throw new Recusa(400, 'A data da multiplicação não pode ser futura.');
      }
      const codPG = Math.max(...lista.map((grupo) => grupo.codPG)) + 1;
      // The new group starts as a copy, so day, hour and other settings carry over.
      lista.push({ ...grupoDe(CodigoPGOrigem), codPG, descPG: DescricaoNovoPG });
      lugares.push(...lugares.filter((lugar) => lugar.codPG === CodigoPGOrigem).map((lugar) => ({ ...lugar, codPG })));
      saem.forEach((vinculo) => Object.assign(vinculo, { codPG }));
      const funcao = { codFuncao: corpo.CodigoFuncaoNovoLider, isResponsavel: true, isTreinamento: false };
      // The new leader moves even when not named among the participants.
      Object.assign(lider, { codPG, ...funcao });
      return '';
    },
  };
};
