/*
 * Serves the room reservations a person makes for the children linked to them. A reservation holds
 * only child, day and hour: whose it is comes from kids.vinculos, and its room is worked out from
 * the child and the day on each read. The POST replaces what the listed children had on one day,
 * and the GETs then read the same kids.reservas.
 */
import type { Area } from '../../pedido.ts';
import { apoio, feito, recusar } from './apoio.ts';

export const reservas: Area = (dados) => {
  const { kids } = dados;
  const { mostrar, pessoaDe, presente, serve } = apoio(dados);
  const minhas = (codPessoa: number) =>
    kids.reservas.flatMap((reserva) => {
      // A reservation of a child not linked to this person becomes an empty array, which flatMap
      // drops. The parentesco added is the one of this person's own link.
      const vinculo = kids.vinculos.find((v) => v.codPessoa === codPessoa && v.codCrianca === reserva.codCrianca);
      return vinculo ? [{ ...reserva, parentesco: vinculo.parentesco }] : [];
    });
  // If several rooms of the day suit the child, the last in the list wins. Rooms with dataExcecao
  // never count, and the result is undefined when none fits.
  const salaDe = (codCrianca: number, data: string) =>
    kids.salas.findLast((sala) => sala.data === data && !sala.dataExcecao && serve(sala, codCrianca));
  const doHorario = ({ data, horaInicial }: Record<string, string>, codPessoa: number) =>
    minhas(codPessoa).filter((reserva) => reserva.data === data && reserva.hora === horaInicial);

  return {
    'GET ObterListaSalaParaReserva': () => {
      // The room with codKids 1 marks the current day. Without it the empty text sorts before any
      // date, so no room is filtered out.
      const hoje = kids.salas.find(({ codKids }) => codKids === 1)?.data ?? '';
      // The Map leaves one entry per day. With two rooms on the same day, the hour of the later
      // one in the list stays.
      const dias = new Map(kids.salas.filter(({ data }) => data >= hoje).map((sala) => [sala.data, sala.horaInicial]));
      return [...dias].map(([inicio, horaInicial]) => ({ inicio, horaInicial }));
    },

    'GET ObterSalasMinhasReservas': ({ pessoa }) => {
      const porSala = Map.groupBy(minhas(pessoa.codigo), ({ codCrianca, data }) => salaDe(codCrianca, data));
      return [...porSala].map(([sala, daSala]) => ({
        inicio: daSala[0].data,
        horaInicial: daSala[0].hora,
        descricao: sala?.descKids ?? 'A definir',
        qtdReservasSemCheckin: daSala.filter(({ codCrianca }) => !presente(codCrianca)).length,
      }));
    },

    'GET ObterReservasRealizadas': ({ consulta, pessoa }) =>
      doHorario(consulta, pessoa.codigo).map(({ codCrianca }) => ({ codPessoa: codCrianca })),

    'GET ObterCriancasMinhasReservas': ({ consulta, pessoa }) =>
      doHorario(consulta, pessoa.codigo).map(({ codCrianca, parentesco }) => {
        const familia = kids.vinculos.find((vinculo) => vinculo.codCrianca === codCrianca);
        return {
          ...mostrar(codCrianca, parentesco),
          nomeResponsavel: familia && pessoaDe(familia.codPessoa).nome,
        };
      }),

    'POST ReservarSala': ({ corpo: { dataReserva, hora, criancas, todasCriancas }, pessoa }) => {
      const sobra = (todasCriancas as number[]).find(
        (codigo) => !kids.vinculos.some((v) => v.codPessoa === pessoa.codigo && v.codCrianca === codigo),
      );
      if (!todasCriancas.length || sobra) {
        return recusar('Uma das crianças não está ligada ao seu cadastro.');
      }
      // Rooms are checked before the old reservations are removed, so a refusal leaves them as
      // they were.
      const semSala = (criancas as number[]).find((codigo) => !salaDe(codigo, dataReserva));
      if (semSala) {
        return recusar(`Não há sala nesse dia para a idade de ${pessoaDe(semSala).nome}.`);
      }
      // The day is cleared for todasCriancas, then only criancas are added. With todasCriancas [4,
      // 5] and criancas [4], child 5 ends with no reservation that day, and an empty criancas
      // cancels the day for both.
      kids.reservas = kids.reservas.filter(
        ({ codCrianca, data }) => data !== dataReserva || !todasCriancas.includes(codCrianca),
      );
      kids.reservas.push(...(criancas as number[]).map((codCrianca) => ({ codCrianca, data: dataReserva, hora })));
      return feito('Reserva realizada com sucesso.');
    },
  };
};
