import type { Celebracao } from '../../dados/celebracoes.ts';
import { Recusa, type Area } from '../../pedido.ts';

interface Confirmacao {
  codPessoa: number;
  presenca: boolean;
  qtdeVisitantes: number;
}

const chave = ({ codCulto, dia }: Celebracao) => `${codCulto}#${dia}`;
const lugares = (confirmacoes: Confirmacao[]) =>
  confirmacoes.reduce((soma, { qtdeVisitantes }) => soma + 1 + qtdeVisitantes, 0);

export const reservas: Area = (dados) => {
  const guardadas = new Map<string, Confirmacao[]>();

  /** The places at a celebration: the main church has many free, the small chapel only a few. */
  const vagas = (informacoesCulto: string) => {
    const celebracao = dados.celebracoes.find((candidata) => chave(candidata) === informacoesCulto);
    if (!celebracao) {
      throw new Recusa(400, 'Celebração não encontrada.');
    }
    const [quantidadeMaximaDePessoa, deOutros] = celebracao.lugar.endsWith('Sede') ? [300, 214] : [40, 36];
    const confirmacoes = guardadas.get(informacoesCulto) ?? [];
    return { confirmacoes, quantidadeMaximaDePessoa, quantidadeAtual: deOutros + lugares(confirmacoes) };
  };

  return {
    'GET ComboCultoCalendarioHojeAmanha': () =>
      dados.celebracoes.slice(0, 20).map((celebracao) => ({
        codigo: chave(celebracao),
        cultoDescricao: celebracao.titulo,
        dataCelebracao: `${celebracao.dia}T00:00:00`,
        horaInicial: celebracao.hora,
        nomeIgreja: celebracao.lugar,
        informacao: celebracao.texto,
      })),
    'GET ObterQtdeConfirmacoesCulto': ({ consulta: { informacoesCulto } }) => {
      const { confirmacoes: _, ...quantidades } = vagas(informacoesCulto);
      return quantidades;
    },
    'GET ObterConfirmacoesCulto': ({ consulta: { informacoesCulto } }) =>
      vagas(informacoesCulto).confirmacoes.map(({ codPessoa, qtdeVisitantes }) => ({ codPessoa, qtdeVisitantes })),
    'POST SalvarConfirmacaoCulto': ({ consulta: { informacoesCulto }, corpo }) => {
      const enviadas: Confirmacao[] = corpo;
      const { confirmacoes, quantidadeMaximaDePessoa, quantidadeAtual } = vagas(informacoesCulto);
      const doutros = confirmacoes.filter(
        ({ codPessoa }) => !enviadas.some((enviada) => enviada.codPessoa === codPessoa),
      );
      const presentes = enviadas.filter(({ presenca }) => presenca);
      const livres = quantidadeMaximaDePessoa - quantidadeAtual + lugares(confirmacoes) - lugares(doutros);
      if (lugares(presentes) > livres) {
        throw new Recusa(400, `Há somente ${livres} vagas, e a sua reserva pede ${lugares(presentes)}.`);
      }
      guardadas.set(informacoesCulto, [...doutros, ...presentes]);
    },
  };
};
