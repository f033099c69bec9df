/*
 * Moves children through check-in and check-out, with `kids.checkins` as the shared record.
 * Printing labels and the group check-in both go through `receber`, which picks a room and reports
 * problems child by child; the check-in by room is told the room and goes straight to `entrar`.
 * Check-out closes entries by filling in `retiradaPor`, after which `presente` no longer finds
 * them and the child may enter again.
 */
import type { Area } from '../../pedido.ts';
import { apoio, feito, recusar, simples } from './apoio.ts';

/**
 * The first 1 is the state of a room, while the other three are kinds of problem; 0 stands for no
 * problem.
 */
const [ABERTO, MULTIPLAS_SALAS, SALA_NAO_ENCONTRADA, SEM_RESERVA] = [1, 1, 2, 3];

/** The check-in of children, with labels, and their check-out to somebody who may collect them. */
export const recepcao: Area = (dados) => {
  const { kids, pessoas } = dados;
  const { criancaDe, mostrar, pessoaDe, presente, salasDeHoje, serve, soVoluntario, temReserva } = apoio(dados);

  // A child who is already in keeps the existing check-in. The new code comes from the list's
  // length, so after two entries the next is 3003; removing entries would make codes repeat.
  const entrar = (codCrianca: number, codKids: number, codResponsavel: number) =>
    presente(codCrianca) ??
    kids.checkins.push({ codKidsCheckin: 3001 + kids.checkins.length, codCrianca, codKids, codResponsavel });

  const receber = ({ codigo, codSala }: { codigo: number; codSala?: number }, codResponsavel: number) => {
    // Reservations matter only when the configuration asks for them.
    if (kids.configuracao.reservaVagas && !temReserva(codigo)) {
      return { codigo, tipoProblema: SEM_RESERVA };
    }
    const servem = salasDeHoje().filter((sala) => sala.situacao === ABERTO && serve(sala, codigo));
    // A single fitting room is taken whatever `codSala` says. With several, `codSala` must name
    // one of them; otherwise the choices go back, and the caller can repeat the request with one.
    const sala = servem.length > 1 ? servem.find(({ codKids }) => codKids === codSala) : servem[0];
    // A child who is already in needs no room and is reported without a problem.
    if (!presente(codigo) && !sala) {
      return servem.length
        ? {
            codigo,
            tipoProblema: MULTIPLAS_SALAS,
            multiplasSalas: servem.map(({ codKids, descKids }) => ({ codigo: codKids, descricao: descKids })),
          }
        : { codigo, tipoProblema: SALA_NAO_ENCONTRADA };
    }
    // The 0 is never stored: without a room the child is present, and `entrar` then adds nothing.
    entrar(codigo, sala?.codKids ?? 0, codResponsavel);
    return { codigo, tipoProblema: 0 };
  };

  return {
    'POST NotificarImpressaoEtiquetaKids': ({ corpo }) => {
      if (!kids.impressoras.includes(corpo.hashImpressora)) {
        return recusar('Impressora não encontrada. Leia o QR code que está nela.');
      }
      if (!corpo.criancas.length) {
        return recusar('Nenhuma criança foi selecionada.');
      }
      const comCheckin = kids.configuracao.checkinNaImpressaoEtiqueta;
      // Whoever registers a visiting family prints labels for the grown-ups too.
      const criancas = (corpo.criancas as { codigo: number }[]).filter(({ codigo }) =>
        kids.criancas.some((crianca) => crianca.codigo === codigo),
      );
      // Unless printing is set to check children in, the labels are confirmed with an empty list.
      return feito('Etiquetas enviadas para a impressora.', {
        criancas: comCheckin ? criancas.map((crianca) => receber(crianca, corpo.codPessoaResponsavel)) : [],
      });
    },

    'POST KidsEfetuarCheckin': ({ corpo, pessoa }) => {
      // Throws for anybody off duty, so nothing below runs for them.
      soVoluntario(pessoa);
      return corpo.criancas.length
        ? feito('Check-in processado.', {
            criancas: corpo.criancas.map((crianca: never) => receber(crianca, corpo.codPessoaResponsavel)),
          })
        : recusar('Nenhuma criança foi selecionada.');
    },

    'POST KidsEfetuarCheckinSala': ({ consulta: { codCrianca, codSala }, pessoa }) => {
      soVoluntario(pessoa);
      // The code read may also be a control number, so the steps below use `crianca.codigo`.
      const crianca = criancaDe(Number(codCrianca));
      const sala = salasDeHoje().find(({ codKids }) => codKids === Number(codSala));
      if (!crianca || !sala) {
        return recusar('Criança não encontrada.');
      }
      if (sala.situacao !== ABERTO) {
        return recusar('Esta sala não está aberta.');
      }
      // Must come before `entrar`, which would quietly keep the old room while the answer reported
      // success.
      if (presente(crianca.codigo)) {
        return recusar('Esta criança já está em uma sala.');
      }
      // The first linked person is recorded as responsible, or 0 if the child has no link.
      const familia = kids.vinculos.find((vinculo) => vinculo.codCrianca === crianca.codigo);
      entrar(crianca.codigo, sala.codKids, familia?.codPessoa ?? 0);
      return feito(`Check-in de ${pessoaDe(crianca.codigo).nome} realizado.`);
    },

    'GET PesquisarResponsavelComFilho': ({ consulta: { filtro }, pessoa }) => {
      soVoluntario(pessoa);
      // Matches without accents or case, so 'joao' finds 'João', and leaves out people with no
      // linked child.
      return pessoas
        .filter(
          ({ codigo, nome }) =>
            simples(nome).includes(simples(filtro)) && kids.vinculos.some((v) => v.codPessoa === codigo),
        )
        .map(({ codigo, nome, urlFoto, nomeIgreja }) => ({ codigo, nome, urlFoto, nomeIgreja }));
    },

    'GET ObterCriancaPorResponsavel': ({ consulta: { codResponsavel }, pessoa }) => {
      soVoluntario(pessoa);
      return kids.vinculos
        .filter(({ codPessoa }) => codPessoa === Number(codResponsavel))
        .flatMap(({ codCrianca, parentesco }) => {
          // Children who are not checked in are left out, so each row carries a check-in code that
          // the check-out can use.
          const checkin = presente(codCrianca);
          return checkin ? [{ ...mostrar(codCrianca, parentesco), codKidsCheckin: checkin.codKidsCheckin }] : [];
        });
    },

    'POST CheckoutSala': ({ corpo, pessoa }) => {
      soVoluntario(pessoa);
      const { codPessoaResponsavelCheckout: codPessoa, nomePessoaResponsavelCheckout: nome } = corpo;
      // '3001,3004' becomes two numbers; a missing list becomes [0], not an empty one.
      const lidos = String(corpo.listaCodCheckin ?? '')
        .split(',')
        .map(Number);
      // A child's code takes precedence over the list. Entries that are not found stay as
      // undefined, so that they can be counted below.
      const checkins = corpo.codCrianca
        ? [presente(criancaDe(corpo.codCrianca)?.codigo ?? 0)]
        : lidos.map((codigo) => kids.checkins.find((c) => c.codKidsCheckin === codigo && !c.retiradaPor));
      const abertos = checkins.filter((checkin) => !!checkin);
      // All or nothing: if one of two check-ins is no longer open, 1 is less than 2 and neither is
      // closed.
      if (!abertos.length || abertos.length < checkins.length) {
        return recusar('Não há check-in em aberto para esta criança.');
      }
      // The person collecting must be linked to each of the children; a single missing link
      // refuses the whole request.
      const semAutorizacao = abertos.find(
        ({ codCrianca }) => !kids.vinculos.some((v) => v.codPessoa === codPessoa && v.codCrianca === codCrianca),
      );
      if (semAutorizacao) {
        return recusar(`${nome} não tem autorização para retirar ${pessoaDe(semAutorizacao.codCrianca).nome}.`);
      }
      // Comes after all the checks and changes the stored entries themselves, which is what closes
      // them for `presente`.
      abertos.forEach((checkin) => (checkin.retiradaPor = nome));
      return feito('Check-out realizado.');
    },
  };
};
