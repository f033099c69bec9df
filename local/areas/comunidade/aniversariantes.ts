/*
 * Lists the people whose birthday falls today, this week or this month, once for children under 12
 * and once for everybody else. `listar` makes both handlers: it picks the period, filters and
 * sorts the people, then adds the cell group and own contacts for the older ones, or the
 * relatives' phones for children.
 */
import { idadeDe, type Pessoa } from '../../dados/pessoas.ts';
import type { Area, Pedido } from '../../pedido.ts';

const IDADE_KIDS = 12;
const DIA = 86_400_000;

/** The person's birthday in the current year. */
function aniversario({ dataNascimento }: Pessoa): Date {
  const [, mes, dia] = dataNascimento.split('-').map(Number);
  // Months count from 0 in `Date`, so March, "03", becomes 2. In a year without 29 February, that
  // birthday moves to 1 March.
  return new Date(new Date().getFullYear(), mes - 1, dia);
}

/** The first and last day of a filter: "2" is this month, "1" this week from Sunday on, any other today. */
function inicioEFim(filtro: string): [Date, Date] {
  // Midnight, like the birthdays, so that today's birthdays pass both `>=` and `<=`.
  const hoje = new Date(new Date().setHours(0, 0, 0, 0));
  const [ano, mes] = [hoje.getFullYear(), hoje.getMonth()];
  // Goes back over the start of a month by itself: on Wednesday the 2nd the day is 2 - 3 = -1, two
  // days before the last month's end plus one.
  const domingo = new Date(ano, mes, hoje.getDate() - hoje.getDay());
  // Day 0 of the next month is the last day of this one.
  return filtro === '2'
    ? [new Date(ano, mes, 1), new Date(ano, mes + 1, 0)]
    : filtro === '1'
      ? [domingo, new Date(domingo.getTime() + 6 * DIA)]
      : [hoje, hoje];
}

/** Some people don't share their phone numbers. */
const contatos = ({ codigo, celular }: Pessoa) =>
  codigo % 4 ? { celular, celularWhatsApp: codigo % 3 ? celular : '' } : {};

export const aniversariantes: Area = ({ grupos, kids: { vinculos }, pessoas, publicacoes }) => {
  const celulaDe = (codigo: number) => {
    // Only a link with `situacao` 'P' counts. Without one, no group matches and the result is
    // null.
    const vinculo = grupos.vinculos.find(({ codPessoa, situacao }) => codPessoa === codigo && situacao === 'P');
    return grupos.lista.find(({ codPG }) => codPG === vinculo?.codPG)?.descPG ?? null;
  };
  const responsaveis = ({ codigo }: Pessoa) => {
    const celularDe = (...parentescos: string[]) => {
      const vinculo = vinculos.find((outro) => outro.codCrianca === codigo && parentescos.includes(outro.parentesco));
      return pessoas.find((pessoa) => pessoa.codigo === vinculo?.codPessoa)?.celular ?? '';
    };
    return {
      celularPai: celularDe('PAI'),
      celularMae: celularDe('MÃE'),
      celularAutorizado: celularDe('AVÓ', 'AUTORIZADA', 'AUTORIZADO'),
    };
  };

  const listar =
    (kids: boolean) =>
    ({ pessoa: { codigo: codRemetente }, consulta: { filtro } }: Pedido) => {
      const [inicio, fim] = inicioEFim(filtro);
      // Looks for greetings sent by the person asking, so the same birthday can show as greeted to
      // one user and not to another.
      const felicitada = ({ codigo }: Pessoa) =>
        publicacoes.some(
          (publicacao) =>
            publicacao.Tipo === 'F' &&
            publicacao.codRemetente === codRemetente &&
            publicacao.CodigoDestinatario === codigo,
        );
      // `<` binds tighter than `===`: the age test runs first and its result is compared with
      // `kids`. The filters return new arrays, so `sort` leaves the shared `pessoas` in its order.
      return pessoas
        .filter((pessoa) => idadeDe(pessoa) < IDADE_KIDS === kids)
        .filter((pessoa) => aniversario(pessoa) >= inicio && aniversario(pessoa) <= fim)
        .sort((uma, outra) => aniversario(uma).getTime() - aniversario(outra).getTime())
        .map((pessoa) => ({
          codigo: pessoa.codigo,
          nome: pessoa.nome,
          urlFoto: kids ? '' : pessoa.urlFoto,
          idade: idadeDe(pessoa),
          dataNascimento: `${pessoa.dataNascimento}T00:00:00`,
          descPG: kids ? null : celulaDe(pessoa.codigo),
          felicitacao: felicitada(pessoa),
          ...(kids ? responsaveis(pessoa) : contatos(pessoa)),
        }));
    };

  return { 'GET ListarAniversariantes': listar(false), 'GET ListarAniversariantesKids': listar(true) };
};
