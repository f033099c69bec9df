/*
 * Serves the requests by which a leader reads and fills in a group's weekly report: attendance,
 * answers, offering, or the reason why nobody met. Handlers that work on a report get it from
 * relatorioDe, which keeps one object per group and date in the shared map relatorios. They change
 * that object in place, so the next read sees what was saved. A report counts as done according to
 * preenchido, which ListaSemanasPG uses to sort the past weeks into filled and open ones.
 */
import { DIAS } from '../../dados/lugares-dos-grupos.ts';
import {
  diaDaSemana,
  PERGUNTAS,
  relatorioInicial,
  SEM_RESPOSTA,
  semanasPassadas,
  type Relatorio,
} from '../../dados/relatorios-dos-grupos.ts';
import { Recusa, type Area } from '../../pedido.ts';
import { apoio } from './apoio.ts';

/** What a leader reports of the group's meetings. */
export const relatorio: Area = (dados) => {
  const { grupoDe, mostrar, soLider, vinculosDe } = apoio(dados);
  const { relatorios } = dados.grupos;
  // The last number given to an offering. It is raised before use, so the first new offering gets
  // 801; all groups draw from the same counter.
  let documento = 800;

  // The place of the group's weekday in DIAS is passed on as a number, so the order of DIAS
  // matters, and a name that is not in it would give -1.
  const encontroNaSemana = (codPG: string, inicio: string) =>
    diaDaSemana(inicio, DIAS.indexOf(grupoDe(codPG).descDiaEncontro));
  const pessoasDe = (codPG: number | string) => [...vinculosDe(codPG), ...vinculosDe(codPG, 'V')];
  // A missing report is created and stored even when it is only read, because callers write to the
  // returned object. The key is text: group 5 and group "5" meet in one report, but two spellings
  // of the same date make two reports.
  const relatorioDe = (codPG: number | string, data: string) => {
    const chave = `${codPG} ${data}`;
    const registro = relatorios.get(chave) ?? relatorioInicial(data, pessoasDe(codPG));
    relatorios.set(chave, registro);
    return registro;
  };
  // An occurrence is enough alone; otherwise all three parts are needed. An offering of 0 or an
  // empty attendance map still counts, since only the object's existence is tested.
  const preenchido = ({ chamada, respostas, oferta, ocorrencia }: Relatorio) =>
    !!ocorrencia || !!(chamada && respostas && oferta);
  // With 12 people on the list and 9 marked present this gives "9 presentes de 12"; without a
  // list, "0 presentes de 0". An occurrence wins over any attendance.
  const presentes = ({ chamada, ocorrencia }: Relatorio) => {
    const vieram = [...(chamada?.values() ?? [])].filter(({ presenca }) => presenca).length;
    return ocorrencia ? 'Não houve encontro' : `${vieram} presentes de ${chamada?.size ?? 0}`;
  };

  return {
    'GET ListaSemanasPG': ({ pessoa, consulta: { CodigoPG, relatorioPreenchido } }) => {
      // The result is not used, so this call can stop a request only by throwing; it therefore
      // stands before the work.
      soLider(pessoa, CodigoPG);
      // The filter compares text, because the query brings "true" or "false" as a string. Any
      // other value, or none, gives an empty list.
      return semanasPassadas()
        .map((semana) => {
          // Reports are stored under the day of the meeting, not under the first day of the week,
          // hence the conversion.
          const registro = relatorioDe(CodigoPG, encontroNaSemana(CodigoPG, semana.dataInicial));
          return {
            ...semana,
            relatorioPreenchido: preenchido(registro),
            descQuantidadePresenca: presentes(registro),
          };
        })
        .filter((semana) => String(semana.relatorioPreenchido) === relatorioPreenchido);
    },

    'GET BuscarDiaEncontroPG': ({ pessoa, consulta: { CodigoPG, DataInicial } }) => {
      soLider(pessoa, CodigoPG);
      return { dataEncontro: encontroNaSemana(CodigoPG, DataInicial) };
    },

    'GET ListaChamadaPg': ({ pessoa, consulta: { CodigoPG, DataInicial } }) => {
      soLider(pessoa, CodigoPG);
      // Here DataInicial is itself the key of the report, so it must be the meeting's date;
      // BuscarDiaEncontroPG takes a week's first day under the same name.
      const { chamada } = relatorioDe(CodigoPG, DataInicial);
      // The rows come from the present members and visitors, not from the saved list: whoever
      // joined since then appears as absent.
      return pessoasDe(CodigoPG).map((vinculo) => {
        const { codigo, nome, nomeAbreviado, url, nomeDiscipulador } = mostrar(vinculo);
        return {
          // The application has no use for these two, but must send them back with the rest.
          codPG: vinculo.codPG,
          dataCelula: DataInicial,
          codPessoa: codigo,
          nome,
          nomeAbreviado,
          urlFoto: url,
          situacao: vinculo.situacao,
          presenca: chamada?.get(codigo)?.presenca ?? false,
          faltaJustificada: chamada?.get(codigo)?.faltaJustificada ?? false,
          temDiscipulado: !!nomeDiscipulador,
          discipulado: codigo % 2 === 0,
        };
      });
    },

    'GET OcorrenciaPG': ({ consulta: { CodigoPG, DataEncontro } }) =>
      relatorioDe(CodigoPG, DataEncontro).ocorrencia ?? { codigo: 0, motivo: null },

    'POST RegistrarOcorrenciaPG': ({ pessoa, corpo: { CodPG, Data, Motivo } }) => {
      soLider(pessoa, CodPG);
      if (!Motivo) {
        throw new Recusa(400, 'Informe o motivo.');
      }
      // Attendance saved earlier stays in the report, but preenchido and presentes now go by the
      // occurrence.
      relatorioDe(CodPG, Data).ocorrencia = { codigo: 32, motivo: Motivo };
      return '';
    },

    'GET ComboParticipantePG': ({ consulta: { CodigoPG } }) =>
      vinculosDe(CodigoPG).map((vinculo) => {
        const { codigo, nome } = mostrar(vinculo);
        return { codigo, nome };
      }),

    'GET ListarPerguntaRespostaPG': ({ consulta: { CodigoPG, Data } }) =>
      PERGUNTAS.map((pergunta) => ({
        ...pergunta,
        ...(relatorioDe(CodigoPG, Data).respostas?.get(pergunta.codPergunta) ?? SEM_RESPOSTA),
      })),

    'POST SalvarPresencaPG': ({ pessoa, consulta: { DataCelula }, corpo }) => {
      // The group is known only from the first row, so the body needs at least one.
      const [{ codPG }] = corpo;
      soLider(pessoa, codPG);
      if (corpo.some((linha: { dataCelula: string }) => linha.dataCelula !== DataCelula)) {
        throw new Recusa(400, 'Esta lista é de outro encontro.');
      }
      // Replaces the whole list; people left out of the body lose their entry. A Map tells 7 from
      // "7", so codPessoa must come as a number to be found again by ListaChamadaPg.
      relatorioDe(codPG, DataCelula).chamada = new Map(
        corpo.map(({ codPessoa, presenca, faltaJustificada }: Record<string, unknown>) => [
          codPessoa,
          { presenca, faltaJustificada },
        ]),
      );
      return '';
    },

    'POST SalvarRespostasPG': ({ pessoa, consulta: { CodigoPg, Data }, corpo }) => {
      soLider(pessoa, CodigoPg);
      relatorioDe(CodigoPg, Data).respostas = new Map(
        corpo.map(({ codPergunta, descResposta, descRespostaInt, codPessoaResposta }: Record<string, unknown>) => [
          codPergunta,
          { descResposta, descRespostaInt, codPessoaResposta },
        ]),
      );
      return '';
    },

    'GET BuscarOfertaPG': ({ consulta: { CodigoPG, Data } }) =>
      relatorioDe(CodigoPG, Data).oferta ?? { valorOferta: 0, codLcto: 0, botaoExcluir: false },

    'POST SalvarOfertaPG': ({ pessoa, consulta: { CodigoPg, Data, ValorOferta } }) => {
      soLider(pessoa, CodigoPg);
      // Accepts "12", "12.5" and "12.50"; refuses "12,50", "-3", "12.345" and an empty value.
      if (!/^\d+(\.\d{1,2})?$/.test(ValorOferta)) {
        throw new Recusa(400, 'O valor da oferta não é válido.');
      }
      const registro = relatorioDe(CodigoPg, Data);
      // A changed offering keeps its number and its botaoExcluir; only a new one draws the next
      // number.
      const { codLcto, botaoExcluir } = registro.oferta ?? { codLcto: ++documento, botaoExcluir: true };
      registro.oferta = { valorOferta: Number(ValorOferta), codLcto, botaoExcluir };
      return 'Oferta registrada com sucesso.';
    },

    'POST ExcluirOfertaPGComLog': ({ pessoa, consulta: { CodLcto, dataEncontro, codPg } }) => {
      soLider(pessoa, codPg);
      const registro = relatorioDe(codPg, dataEncontro);
      // Without an offering the first test already refuses. The number must match too, so a
      // request that names an earlier offering cannot remove the present one.
      if (!registro.oferta?.botaoExcluir || registro.oferta.codLcto !== Number(CodLcto)) {
        throw new Recusa(400, 'Esta oferta não pode ser excluída.');
      }
      // From here on BuscarOfertaPG answers with zeros, and the report is open again unless it has
      // an occurrence.
      registro.oferta = undefined;
      return '';
    },

    'POST SalvarLogPg': ({ pessoa, corpo: { CodPG } }) => {
      soLider(pessoa, CodPG);
      return '';
    },
  };
};
