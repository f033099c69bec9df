/*
 * Answers questions about the groups: which ones the person takes part in, who holds a function in
 * them, how they are configured and how many enrolments wait. It changes no data; the counts and
 * averages are worked out from the links at each request, so they follow what the other areas have
 * changed.
 */
import { FUNCOES } from '../../dados/grupos.ts';
import type { Area } from '../../pedido.ts';
import { contem } from '../contem.ts';
import { apoio } from './apoio.ts';

/**
 * One day in milliseconds, to turn a difference between dates into days.
 */
const DIA = 86_400_000;

/** The groups themselves, and who leads them. */
export const grupos: Area = (dados) => {
  const { grupoDe, lidera, pessoaDe, vinculosDe } = apoio(dados);

  // Mean attendance of the active participants, rounded: 80, 75 and 60 give 215 / 3, shown as 72.
  // It needs at least one participant to divide by; the caller below meets this because it keeps
  // only groups in which the person is active.
  const frequenciaDe = (codPG: number) => {
    const participantes = vinculosDe(codPG);
    return Math.round(participantes.reduce((soma, { frequencia }) => soma + frequencia, 0) / participantes.length);
  };

  return {
    'GET ListarMeusPgs': ({ pessoa, consulta: { MostrarSomentePgsComPendencia, pesquisa } }) =>
      dados.grupos.lista
        .filter(({ codPG }) => vinculosDe(codPG).some(({ codPessoa }) => codPessoa === pessoa.codigo))
        .filter(({ descPG }) => contem(descPG, pesquisa))
        .map(({ bloqueado: _, ...grupo }) => {
          // Without an active responsible person this is undefined, and the `&&` below then leaves
          // the leader's function and name undefined too.
          const responsavel = vinculosDe(grupo.codPG).find(({ isResponsavel }) => isResponsavel);
          return {
            ...grupo,
            lider: lidera(pessoa, grupo.codPG),
            funcaoLider: responsavel && 'LÍDER',
            nomeLider: responsavel && pessoaDe(responsavel.codPessoa).nome,
            frequencia: frequenciaDe(grupo.codPG),
            descFrequencia: 'DE PRESENÇA NOS ÚLTIMOS ENCONTROS',
            qtParticipante: vinculosDe(grupo.codPG).length,
            qtVisitante: vinculosDe(grupo.codPG, 'V').length,
            qtInscricao: vinculosDe(grupo.codPG, 'I').length,
            multiplicacaoApp: vinculosDe(grupo.codPG).length > 10,
          };
        })
        .filter(({ qtInscricao }) => MostrarSomentePgsComPendencia !== 'true' || qtInscricao),

    'GET ConfiguracaoPG': ({ consulta: { CodigoPG } }) => ({
      receberOferta: true,
      bloquearLiderAlterarCadastro: grupoDe(CodigoPG).bloqueado,
    }),

    'GET ListarLideresPG': ({ consulta: { CodigoPG } }) =>
      vinculosDe(CodigoPG)
        .filter(({ codFuncao }) => codFuncao)
        .map(({ codPessoa, codFuncao }) => {
          const { codigo, nome, celular, email } = pessoaDe(codPessoa);
          // The function is shown by its description; a code that is not in `FUNCOES` gives
          // undefined.
          const descFuncao = FUNCOES.find((funcao) => funcao.codigo === codFuncao)?.descricao;
          return { codigo, nome, descFuncao, celular, email };
        }),

    'GET ComboPGFuncao': () => FUNCOES.slice(1),

    'GET obterPendenciasPequenosGrupos': ({ consulta: { codigo } }) => {
      const pendentes = vinculosDe(codigo, 'I');
      // The oldest request sets the waiting time: requests from 2 and 5.5 days ago give 5. With
      // none pending the minimum is Infinity, so the answer below tests the length first and gives
      // 0.
      const desde = Math.min(...pendentes.map(({ dataInicio }) => Date.parse(dataInicio)));
      return {
        quantidadeAguardandoLiberacao: pendentes.length,
        diasAguardando: pendentes.length ? Math.floor((Date.now() - desde) / DIA) : 0,
      };
    },
  };
};
