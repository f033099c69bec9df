/*
 * Shows people the events they belong to and lets leaders follow enrolments and attendance. The
 * dashboard, the lists of people and the check-in first go through `doLider`, which finds the
 * event and refuses anybody who does not lead it. Enrolments live on the event, while attendance
 * is kept apart in `eventos.presentes`, one list of person codes per event and day.
 */
import type { Evento, Inscrito } from '../../dados/eventos.ts';
import type { Pessoa } from '../../dados/pessoas.ts';
import { type Area, type Pedido, Recusa } from '../../pedido.ts';
import { contem } from '../contem.ts';
import { guardarMaterial } from '../material.ts';
import { diaDaIgreja } from '../../dados/celebracoes.ts';

/**
 * Indexed by the `pagamento` of an enrolment, so the order must match the constants in
 * inscricoes.ts: 0 is pending, 1 confirmed, 2 free.
 */
const SITUACOES = ['PAGAMENTO PENDENTE', 'PAGAMENTO CONFIRMADO', 'GRATUITO', 'CUPOM DE DESCONTO'];
const HORA = 'T19:30:00';

/** The events in which people take part, and what their leaders do there. */
export const participacao: Area = (dados) => {
  const { eventos, pessoas } = dados;
  const material = guardarMaterial(eventos.materiais, dados.enviados);
  const eventoDe = (codigo: string | number) => {
    const evento = eventos.lista.find((candidato) => candidato.codigo === Number(codigo));
    if (!evento) {
      throw new Recusa(400, { mensagem: 'Evento não localizado.' });
    }
    return evento;
  };
  // An unknown event gives 400 and an event led by somebody else 403. The event is returned, so
  // callers check and fetch in one step.
  const doLider = ({ codigo }: Pessoa, codEvento: string | number) => {
    const evento = eventoDe(codEvento);
    if (evento.codLider !== codigo) {
      throw new Recusa(403, { mensagem: 'Somente quem lidera o evento pode fazer isto.' });
    }
    return evento;
  };
  // Joins enrolments to people. An enrolment whose person is not in the list, or whose name does
  // not match the search, drops out.
  const inscritosDe = ({ inscritos }: Evento, pesquisa = '') =>
    inscritos.flatMap(({ codPessoa, ...inscricao }) =>
      pessoas
        .filter(({ codigo, nome }) => codigo === codPessoa && contem(nome, pesquisa))
        .map(({ codigo, nome, urlFoto }) => ({ codigo, nome, urlFoto, ...inscricao })),
    );
  // The key joins event code and date as sent, so reading and writing must use the same date text.
  // The empty default is not stored.
  const presentesEm = (codEvento: string | number, data: string) => eventos.presentes[`${codEvento}-${data}`] ?? [];
  // True if the person came on any day. The dash in the prefix keeps event 1 from also matching
  // the keys of event 12.
  const esteve = (codEvento: number, codPessoa: number) =>
    Object.entries(eventos.presentes).some(
      ([dia, presentes]) => dia.startsWith(`${codEvento}-`) && presentes.includes(codPessoa),
    );
  // Returns JSON text, a heading row followed by one row per distinct value: 'FEMININO' twice
  // under 'Sexo' gives [["Sexo","Inscrições"],["FEMININO",2]].
  const tabela = (titulo: string, valores: string[]) => {
    const contagem = Map.groupBy(valores, (valor) => valor);
    return JSON.stringify([
      [titulo, 'Inscrições'],
      ...[...contagem].sort().map(([valor, iguais]) => [valor, iguais.length]),
    ]);
  };

  return {
    'GET MeusEventos': ({ pessoa: { codigo: eu } }) =>
      eventos.lista.flatMap(({ codigo, descricao, codLider, valor, inscritos }) => {
        const inscricao = inscritos.find(({ codPessoa }) => codPessoa === eu);
        // A leader who is not enrolled has no payment and is shown as 2, 'GRATUITO'.
        const situacaoPagamento = inscricao?.pagamento ?? 2;
        // Somebody who both leads and is enrolled sees the event once, with `responsavel` true.
        return inscricao || codLider === eu
          ? [
              {
                codigo,
                descricao,
                responsavel: codLider === eu,
                eventoPago: valor > 0,
                situacaoPagamento,
                descricaoSituacaoPagamento: SITUACOES[situacaoPagamento],
                linkBoleto: valor > 0 ? 'https://veredaviva.example/boleto/1' : '', // it stays after the payment
              },
            ]
          : [];
      }),

    'GET ObterDadosEventosDashboard': ({ pessoa, consulta: { codigoEvento } }) => {
      const evento = doLider(pessoa, codigoEvento);
      // Only 0 counts as pending, so free enrolments fall among `pagos`, where they add to the
      // number of people.
      const [pagos, pendentes] = [true, false].map((pago) =>
        evento.inscritos.filter(({ pagamento }) => !!pagamento === pago),
      );
      const soma = (inscritos: Inscrito[]) => inscritos.reduce((total, { valor }) => total + valor, 0);
      // A person who is not found is counted under '', so the chart still adds up to all
      // enrolments.
      const sexoDe = (codPessoa: number) => pessoas.find(({ codigo }) => codigo === codPessoa)?.sexo ?? '';
      return {
        dados: {
          vagasTotal: evento.vagas,
          quantidadeComPagamento: pagos.length,
          quantidadeSemPagamento: pendentes.length,
          valorComPagamento: soma(pagos),
          valorSemPagamento: soma(pendentes),
        },
        graficoInscricaoPorData: tabela(
          'Dia',
          evento.inscritos.map(({ dataInscricao }) => dataInscricao.slice(5, 10).split('-').reverse().join('/')),
        ),
        graficoSexo: tabela(
          'Sexo',
          evento.inscritos.map(({ codPessoa }) => sexoDe(codPessoa)),
        ),
      };
    },

    'GET ObterInscritos': ({ pessoa, consulta: { codigoEvento, textoBusca } }) => {
      const evento = doLider(pessoa, codigoEvento);
      // `pago` is true only for 1, while `statusPagamento` keeps the full value, so a free place
      // can be told from an unpaid one. `checkinRealizado` looks at every day of the event.
      return inscritosDe(evento, textoBusca).map(({ pagamento, ...inscrito }) => ({
        ...inscrito,
        comPagamento: evento.valor > 0,
        pago: pagamento === 1,
        statusPagamento: pagamento,
        checkinRealizado: esteve(evento.codigo, inscrito.codigo),
      }));
    },

    'GET ObterEventoDatas': ({ pessoa, consulta: { codigoEvento } }) =>
      doLider(pessoa, codigoEvento).dias.map((dias, indice) => ({
        descricao: `${indice + 1}º dia - ${diaDaIgreja(dias).split('-').reverse().join('/')}`,
        dataInicial: diaDaIgreja(dias) + HORA,
      })),

    'GET ObterCheckinParticipante': ({ pessoa, consulta: { codigoEvento, data, pesquisa } }) =>
      inscritosDe(doLider(pessoa, codigoEvento), pesquisa).map(({ codigo, nome, urlFoto }) => ({
        codigo,
        nome,
        urlFoto,
        presente: presentesEm(codigoEvento, data).includes(codigo),
      })),

    'GET ValidarInscrito': ({ pessoa, consulta: { codigoEvento, codigoPessoa } }) => {
      const inscricao = doLider(pessoa, codigoEvento).inscritos.find(
        ({ codPessoa }) => codPessoa === Number(codigoPessoa),
      );
      return inscricao ? { dados: true, mensagem: '' } : { dados: false, mensagem: 'Esta pessoa não está inscrita.' };
    },

    'POST RegistrarPresenca': ({ pessoa, consulta: { codigoEvento, codigoPessoa, data } }) => {
      // Stored codes are numbers and `includes` compares strictly, so the text from the query must
      // be converted.
      const codPessoa = Number(codigoPessoa);
      const inscricao = doLider(pessoa, codigoEvento).inscritos.find((inscrito) => inscrito.codPessoa === codPessoa);
      // Only enrolled people can be marked; others get a reply instead of an error, and attendance
      // stays as it was.
      if (!inscricao) {
        return { sucesso: false, mensagem: 'Esta pessoa não está inscrita.' };
      }
      const presentes = presentesEm(codigoEvento, data);
      const estava = presentes.includes(codPessoa);
      const outros = presentes.filter((codigo) => codigo !== codPessoa);
      // Works as a switch: with 3 and 8 present, sending 8 leaves 3, and sending 8 again restores
      // both. The new list has to be assigned, since on a day without entries `presentesEm`
      // returns an array that is stored nowhere.
      eventos.presentes[`${codigoEvento}-${data}`] = estava ? outros : [...outros, codPessoa];
      return { sucesso: true, mensagem: estava ? 'Presença retirada.' : 'Presença registrada.' };
    },

    'GET materialEstudo': ({ consulta: { codigoEvento } }) => material.listar(codigoEvento),
    'POST Excluir': ({ consulta: { codEventoMaterial } }) => material.excluir(codEventoMaterial),
    'POST EnviarMaterialEstudo': (pedido: Pedido) => {
      // The check must come before `receber`, so that nothing is taken in from somebody who does
      // not lead the event.
      doLider(pedido.pessoa, pedido.corpo.Codigo);
      return material.receber(pedido);
    },
  };
};
