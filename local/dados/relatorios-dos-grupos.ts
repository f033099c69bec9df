import type { Vinculo } from './grupos.ts';

const DIA = 86_400_000;
const SEMANA = 7 * DIA;
const SEMANAS = 30;
/** The last four weeks have no report yet, and in the fifth week back the group did not meet. */
const [POR_PREENCHER, SEM_ENCONTRO] = [4, 5];

export const PERGUNTAS = [
  { codPergunta: 1, tipoResposta: 1, descPergunta: 'O que mais marcou este encontro?', selecao: null },
  { codPergunta: 2, tipoResposta: 2, descPergunta: 'Quantas pessoas vieram pela primeira vez?', selecao: null },
  { codPergunta: 3, tipoResposta: 3, descPergunta: 'Quem conduziu o estudo da semana?', selecao: null },
  {
    codPergunta: 4,
    tipoResposta: 4,
    descPergunta: 'Como foi a participação do grupo na conversa sobre a mensagem de domingo?',
    selecao: 'Todos participaram;Alguns participaram;Quase ninguém participou',
  },
].map((pergunta) => ({ codQuestionario: 7, ...pergunta }));

export interface Resposta {
  descResposta: string | null;
  descRespostaInt: number | null;
  codPessoaResposta: number | null;
}

export const SEM_RESPOSTA: Resposta = { descResposta: null, descRespostaInt: null, codPessoaResposta: null };

/** The report of one meeting. It is sent in steps, and a step that was not sent yet is missing. */
export interface Relatorio {
  chamada?: Map<number, { presenca: boolean; faltaJustificada: boolean }>;
  respostas?: Map<number, Resposta>;
  oferta?: { valorOferta: number; codLcto: number; botaoExcluir: boolean };
  ocorrencia?: { codigo: number; motivo: string };
}

const texto = (instante: number) => `${new Date(instante).toISOString().slice(0, 10)}T00:00:00`;
const instante = (data: string) => Date.parse(`${data.slice(0, 10)}T00:00:00Z`);
const curta = (data: string) => data.slice(0, 10).split('-').reverse().join('/');

/** The Sunday of the current week; only the weeks before it can be reported. */
function domingo(): number {
  const hoje = instante(new Date().toLocaleDateString('sv-SE', { timeZone: 'America/Sao_Paulo' }));
  return hoje - new Date(hoje).getUTCDay() * DIA;
}

export const diaDaSemana = (inicio: string, dia: number) => texto(instante(inicio) + dia * DIA);

export const semanasPassadas = () =>
  Array.from({ length: SEMANAS }, (_, semana) => {
    const inicio = domingo() - (semana + 1) * SEMANA;
    const dataInicial = texto(inicio);
    return { dataInicial, descSemana: `Semana de ${curta(dataInicial)} a ${curta(texto(inicio + 6 * DIA))}` };
  });

/** A meeting's report when the service starts: empty for the latest weeks, complete for the earlier ones. */
export function relatorioInicial(data: string, pessoas: Pick<Vinculo, 'codPessoa' | 'frequencia'>[]): Relatorio {
  const semanas = Math.ceil((domingo() - instante(data)) / SEMANA);
  if (semanas <= POR_PREENCHER) {
    return {};
  }
  if (semanas === SEM_ENCONTRO) {
    return { ocorrencia: { codigo: 31, motivo: 'O grupo participou da vigília na sede & não houve encontro.' } };
  }
  const presencas = pessoas.map(({ codPessoa, frequencia }) => {
    const presenca = (codPessoa * 7 + semanas * 37) % 100 < frequencia; // as often as the group's lists say
    return [codPessoa, { presenca, faltaJustificada: !presenca && codPessoa % 2 === 0 }] as const;
  });
  return {
    chamada: new Map(presencas),
    respostas: new Map([[1, { ...SEM_RESPOSTA, descResposta: 'Oramos pelas famílias da rua.' }]]),
    oferta: { valorOferta: 40 + semanas * 2.5, codLcto: 700 + semanas, botaoExcluir: false },
  };
}
