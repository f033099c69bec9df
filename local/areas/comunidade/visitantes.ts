/*
 * Counts and lists visitors by month and offers the recent services as a calendar. Visitors come
 * from two sources, the invented `antigos` and the `visita` stored on people, which `registros`
 * joins into one shape. `doMes` filters them by month and place for the totals and the details
 * alike.
 */
import { diaDaIgreja } from '../../dados/celebracoes.ts';
import { arrolamentoDe, type Pessoa } from '../../dados/pessoas.ts';
import { criarSorteio } from '../../dados/sorteio.ts';
import type { Area } from '../../pedido.ts';

const MESES = 'JANEIRO,FEVEREIRO,MARÇO,ABRIL,MAIO,JUNHO,JULHO,AGOSTO,SETEMBRO,OUTUBRO,NOVEMBRO,DEZEMBRO'.split(',');

export const visitantes: Area = (dados) => {
  // One generator for the whole area, drawn from while `antigos` is built. The draws happen once,
  // so the list stays the same between requests.
  const { numero } = criarSorteio(5);
  const mostrar = (pessoa: Pessoa) => {
    const { codigo, nome, urlFoto } = pessoa;
    return { visitante: { codigo, nome, urlFoto, descArrolamento: arrolamentoDe(pessoa).descArrolamento } };
  };
  /**
   * Visitors of the last two years. Two of them came today, so that this year's list is not empty on 1 January. Only adults
   * have an e-mail address: children don't count as visitors.
   */
  const adultos = dados.pessoas.filter(({ email }) => email);
  // The first 200 adults are left out. Of the two who came today, the first counts for the service
  // and the second for the group, so neither of today's lists starts empty.
  const antigos = adultos.slice(200).map((pessoa, indice) => ({
    dia: diaDaIgreja(indice < 2 ? 0 : -numero(0, 730)),
    noCulto: indice < 2 ? indice === 0 : numero(0, 2) > 0,
    ...mostrar(pessoa),
  }));
  // Joined anew at each call, so a `visita` added to a person later appears in the next answer.
  const registros = () => [
    ...antigos,
    ...dados.pessoas.flatMap((pessoa) => (pessoa.visita ? [{ ...pessoa.visita, ...mostrar(pessoa) }] : [])),
  ];
  // Months count from 1 here, as in the stored day. The year may be text from the query or a
  // number.
  const doMes = (ano: string | number, mes: number, noCulto: boolean) =>
    registros().filter((registro) => {
      const [anoDoRegistro, mesDoRegistro] = registro.dia.split('-').map(Number);
      return registro.noCulto === noCulto && anoDoRegistro === Number(ano) && mesDoRegistro === mes;
    });
  // `Map.groupBy` keeps the order in which days first appear, so they are sorted afterwards.
  // Year-month-day text sorts by time. The parameter `doMes` hides the function of that name.
  const porData = (doMes: typeof antigos) =>
    [...Map.groupBy(doMes, ({ dia }) => dia)]
      .sort(([a], [b]) => a.localeCompare(b))
      .map(([dia, daData]) => ({ data: `${dia}T00:00:00`, visitantes: daData.map(({ visitante }) => visitante) }));

  // Months without visitors drop out because their sum is 0. The calendar includes today but not
  // the day exactly 60 days ago, and numbers the services before filtering, so a code remains the
  // position in `dados.celebracoes`.
  return {
    'GET ListarTotalizadorCadastroVisitante': ({ consulta: { anoReferencia } }) =>
      MESES.map((descricaoMes, indice) => ({
        codigoMes: indice + 1,
        descricaoMes,
        totalCadastrosCulto: doMes(anoReferencia, indice + 1, true).length,
        totalCadastrosPg: doMes(anoReferencia, indice + 1, false).length,
      })).filter(({ totalCadastrosCulto, totalCadastrosPg }) => totalCadastrosCulto + totalCadastrosPg),
    'GET ListarDetalhesVisitantesMensal': ({ consulta: { anoReferencia, mesReferencia } }) => ({
      visitantesCulto: porData(doMes(anoReferencia, Number(mesReferencia), true)),
      visitantesPg: porData(doMes(anoReferencia, Number(mesReferencia), false)),
    }),
    'GET ListarCalendarioCulto60Dias': () =>
      dados.celebracoes
        .map(({ dia, hora, titulo }, indice) => ({
          codigo: indice + 1,
          dia,
          descricao: `${dia.split('-').reverse().join('/')} ${hora} - ${titulo}`,
        }))
        .filter(({ dia }) => dia <= diaDaIgreja() && dia > diaDaIgreja(-60))
        .map(({ codigo, descricao }) => ({ codigo, descricao }))
        .reverse(),
  };
};
