/*
 * Sorts rooms into past, current and future, opens and closes them, lists their check-ins and
 * records messages for guardians. Days are compared as text with the day of the first room that
 * salasDeHoje returns. Opening and closing share mudarSituacao and change the room object in
 * place, so the next listing shows the new state. Each handler calls soVoluntario before it reads
 * or changes anything.
 */
import type { Sala } from '../../dados/kids.ts';
import type { Area, Pedido } from '../../pedido.ts';
import { apoio, feito, recusar } from './apoio.ts';

const [ABERTO, FECHADO] = [1, 2];

/** The rooms, and the children in them. */
export const salas: Area = (dados) => {
  const { kids } = dados;
  const { mostrar, pessoaDe, salasDeHoje, soVoluntario } = apoio(dados);
  // A function, so that the day is looked up again on each request. It needs salasDeHoje to return
  // at least one room, since reading data of a missing first item throws.
  const hoje = () => salasDeHoje()[0].data;
  // Check-ins are matched by codKids alone, with no day, so a room of a later day is given an
  // empty list outright.
  const naSala = ({ codKids, data }: Sala) =>
    data > hoje() ? [] : kids.checkins.filter((checkin) => checkin.codKids === codKids);
  // Children already collected stay in quantidadeCheckin: five check-ins with two collected give 5
  // and 2, not 3 and 2.
  const comContagem = (sala: Sala) => ({
    ...sala,
    quantidadeCheckin: naSala(sala).length,
    quantidadeCheckout: naSala(sala).filter(({ retiradaPor }) => retiradaPor).length,
  });
  const mudarSituacao =
    (situacao: number, mensagem: string) =>
    ({ consulta: { codKids, data }, pessoa }: Pedido) => {
      soVoluntario(pessoa);
      // Both code and day have to match. The code arrives as text and is converted, because the
      // comparison is strict.
      const sala = kids.salas.find((candidata) => candidata.codKids === Number(codKids) && candidata.data === data);
      // Opening is limited to rooms of the current day without dataExcecao. Closing only needs the
      // room to exist.
      if (!sala || (situacao === ABERTO && (sala.data !== hoje() || sala.dataExcecao))) {
        return recusar('Esta sala não pode ser aberta.');
      }
      // A room closes only when each check-in in it has retiradaPor. A room with no check-ins
      // passes.
      if (situacao === FECHADO && naSala(sala).some(({ retiradaPor }) => !retiradaPor)) {
        return recusar('Ainda há crianças nesta sala.');
      }
      sala.situacao = situacao;
      return feito(mensagem);
    };

  return {
    'GET ObterListaSala': ({ pessoa }) => {
      soVoluntario(pessoa);
      const lista = kids.salas.map(comContagem);
      return {
        salasPassadas: lista.filter(({ data }) => data < hoje()),
        salasDisponiveis: lista.filter(({ data }) => data === hoje()),
        salasFuturas: lista.filter(({ data }) => data > hoje()),
      };
    },
    'GET AbrirSala': mudarSituacao(ABERTO, 'Sala aberta com sucesso.'),
    'GET FecharSala': mudarSituacao(FECHADO, 'Sala fechada com sucesso.'),

    'GET ObterListaCriancaPorSala': ({ consulta: { CodKids }, pessoa }) => {
      soVoluntario(pessoa);
      return kids.checkins
        .filter(({ codKids }) => codKids === Number(CodKids))
        .map(({ codCrianca, codKids, codKidsCheckin, codResponsavel, retiradaPor }) => {
          const sala = kids.salas.find((candidata) => candidata.codKids === codKids);
          return {
            ...mostrar(codCrianca),
            codKidsCheckin,
            codPessoaResponsavelCheckin: codResponsavel,
            telefoneResponsavel: pessoaDe(codResponsavel).celular,
            dataCheckin: sala?.data,
            horaInicial: sala?.horaInicial,
            temCheckout: !!retiradaPor,
          };
        });
    },

    'POST EnviarNotificacaoResponsavel': ({ corpo, pessoa }) => {
      soVoluntario(pessoa);
      // The message needs a text and an existing check-in. The code is compared without
      // conversion, so it has to come as the same type as the stored one.
      if (!corpo.mensagemOcorrencia || !kids.checkins.some((c) => c.codKidsCheckin === corpo.codKidsCheckin)) {
        return recusar('Mensagem não enviada.');
      }
      kids.avisos.push(corpo);
      return feito('Mensagem enviada com sucesso.');
    },
  };
};
