/*
 * Handles seat reservations for celebrations, each identified by the key from `chaveDaCelebracao`.
 * The person picks a celebration from the list, and its code comes back as `informacoesCulto` in
 * the other calls. Those all go through `vagas`, which refuses an unknown key and works out the
 * seats taken from the stored confirmations.
 */
import { diaDaIgreja } from '../../dados/celebracoes.ts';
import { chaveDaCelebracao, lotacaoDe, type Confirmacao } from '../../dados/confirmacoes.ts';
import { Recusa, type Area } from '../../pedido.ts';

/**
 * Each confirmation takes one seat for the person plus one per visitor: entries with 0 and 2
 * visitors take 4 seats.
 */
const lugares = (confirmacoes: Confirmacao[]) =>
  confirmacoes.reduce((soma, { qtdeVisitantes }) => soma + 1 + qtdeVisitantes, 0);

export const reservas: Area = (dados) => {
  // Throwing here also keeps the save from storing reservations under a key that no celebration
  // has.
  const vagas = (informacoesCulto: string) => {
    const celebracao = dados.celebracoes.find((candidata) => chaveDaCelebracao(candidata) === informacoesCulto);
    if (!celebracao) {
      throw new Recusa(400, 'Celebração não encontrada.');
    }
    const confirmacoes = dados.confirmacoes.get(informacoesCulto) ?? [];
    return { confirmacoes, quantidadeMaximaDePessoa: lotacaoDe(celebracao), quantidadeAtual: lugares(confirmacoes) };
  };

  return {
    'GET ComboCultoCalendarioHojeAmanha': () =>
      dados.celebracoes
        .filter(({ dia }) => dia >= diaDaIgreja())
        .slice(0, 20)
        .map((celebracao) => ({
          codigo: chaveDaCelebracao(celebracao),
          cultoDescricao: celebracao.titulo,
          dataCelebracao: `${celebracao.dia}T00:00:00`,
          horaInicial: celebracao.hora,
          nomeIgreja: celebracao.lugar,
          informacao: celebracao.texto,
        })),
    'GET ObterQtdeConfirmacoesCulto': ({ consulta: { informacoesCulto } }) => {
      // Leaves out the list of people, so that only the two numbers are returned.
      const { confirmacoes: _, ...quantidades } = vagas(informacoesCulto);
      return quantidades;
    },
    'GET ObterConfirmacoesCulto': ({ consulta: { informacoesCulto }, pessoa: { codigo } }) => {
      // A person sees their own reservation and those of their relatives, but nobody else's.
      const familia = [codigo, ...dados.parentes.de(codigo).map(({ codParente }) => codParente)];
      return vagas(informacoesCulto)
        .confirmacoes.filter(({ codPessoa }) => familia.includes(codPessoa))
        .map(({ codPessoa, qtdeVisitantes }) => ({ codPessoa, qtdeVisitantes }));
    },
    'POST SalvarConfirmacaoCulto': ({ consulta: { informacoesCulto }, corpo }) => {
      const enviadas: Confirmacao[] = corpo;
      const { confirmacoes, quantidadeMaximaDePessoa } = vagas(informacoesCulto);
      // Earlier entries of the people sent are set aside, so changing a reservation does not count
      // their seats twice.
      const doutros = confirmacoes.filter(
        ({ codPessoa }) => !enviadas.some((enviada) => enviada.codPessoa === codPessoa),
      );
      // Somebody sent without `presenca` is in neither list and so loses the reservation.
      const presentes = enviadas.filter(({ presenca }) => presenca);
      const livres = quantidadeMaximaDePessoa - lugares(doutros);
      // With 100 seats and 97 taken by others, 3 are free: a person with 2 visitors still fits,
      // one with 3 is refused.
      if (lugares(presentes) > livres) {
        throw new Recusa(400, `Há somente ${livres} vagas, e a sua reserva pede ${lugares(presentes)}.`);
      }
      // Reached only once everything fits, so a refusal leaves the stored reservations untouched.
      dados.confirmacoes.set(informacoesCulto, [...doutros, ...presentes]);
    },
  };
};
