/*
 * Keeps an in-memory agenda and serves it as one month at a time, grouped by day. Saved
 * appointments go into the same array that the listing reads, so they show up on the next request.
 * Dates and times are compared as text throughout, which works only while they are zero-padded and
 * dates run from year to day.
 */
import { diaDaIgreja } from '../../dados/celebracoes.ts';
import type { Area } from '../../pedido.ts';

interface Compromisso {
  codPessoa: number;
  dataCompromisso: string;
  ehDiaInteiro: boolean;
  horaInicio: string | null;
  horaFim: string | null;
  /**
   * An index into CATEGORIAS; null is shown under entry 0.
   */
  codCategoria: number | null;
  assunto: string;
  descricao?: string;
}

/**
 * The position in the list becomes the code, so reordering the names would relabel existing
 * appointments.
 */
const CATEGORIAS = ['TODAS', 'REUNIÃO', 'VISITA', 'ACONSELHAMENTO'].map((descricao, codigo) => ({ codigo, descricao }));
/**
 * Midday UTC, formatted in UTC, keeps the day from slipping to a neighbouring one.
 */
const escrever = (dia: string, opcoes: Intl.DateTimeFormatOptions) =>
  new Date(`${dia}T12:00:00Z`).toLocaleDateString('pt-BR', { timeZone: 'UTC', ...opcoes });

/** A person's appointments, by month. */
export const compromissos: Area = () => {
  // An empty `hora` makes an all-day entry; otherwise it ends one hour later, so '15:30' gives
  // '16:30'.
  const compromisso = (dias: number, hora: string, codCategoria: number, assunto: string, descricao = '') => ({
    codPessoa: 102,
    dataCompromisso: diaDaIgreja(dias),
    ehDiaInteiro: !hora,
    horaInicio: hora || null,
    horaFim: hora && `${String(Number(hora.slice(0, 2)) + 1).padStart(2, '0')}${hora.slice(2)}`,
    codCategoria,
    assunto,
    descricao,
  });
  const agenda: Compromisso[] = [
    compromisso(0, '09:00', 1, 'Reunião da diretoria', 'Levar as contas do mês'),
    compromisso(0, '15:30', 2, 'Visita à família de dona Aparecida, no Jardim das Flores'),
    compromisso(1, '', 3, 'Plantão de aconselhamento'),
  ];
  return {
    'GET ObterAgendaCategoria': () => CATEGORIAS,
    'GET ObterCompromissosDaAgenda': ({ pessoa, consulta: { competencia, codCategoria } }) => {
      // '2024-05-01' is cut to '2024-05'; anything that does not begin with a year and month falls
      // back to the current month.
      const mes = (/^\d{4}-\d{2}/.exec(competencia)?.[0] ?? diaDaIgreja(0)).slice(0, 7);
      // Category 0 or a missing one turns the category filter off. All-day entries have no start
      // and sort first.
      const doMes = agenda
        .filter(({ codPessoa, dataCompromisso }) => codPessoa === pessoa.codigo && dataCompromisso.startsWith(mes))
        .filter((item) => !Number(codCategoria) || item.codCategoria === Number(codCategoria))
        .sort((a, b) => (a.horaInicio ?? '').localeCompare(b.horaInicio ?? ''));
      // Each entry sorts by its text, which begins with the date, so days come in order and keep
      // their hours sorted inside.
      return [...Map.groupBy(doMes, ({ dataCompromisso }) => dataCompromisso)].sort().map(([dia, itens]) => ({
        apresentacaoMes: escrever(dia, { month: 'long', year: 'numeric' }).toUpperCase(),
        data: escrever(dia, { weekday: 'long', day: '2-digit', month: 'long' }),
        compromissos: itens.map(({ codCategoria: categoria, ...item }) => ({
          ...item,
          descricaoCategoria: CATEGORIAS[categoria ?? 0]?.descricao,
        })),
      }));
    },
    'POST SalvarCompromissoAgenda': ({ pessoa, corpo }) => {
      // Equal start and end times are accepted, and an all-day entry skips the check.
      if (!corpo.ehDiaInteiro && corpo.horaFim < corpo.horaInicio) {
        return { sucesso: false, mensagem: 'O horário final vem antes do inicial.' };
      }
      // The person's code is written last, so one sent in the body cannot replace it.
      agenda.push({ ...corpo, codPessoa: pessoa.codigo });
      return { sucesso: true, mensagem: '' };
    },
  };
};
