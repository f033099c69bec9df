/*
 * Shares the result shapes, text folding and look-ups of the kids' area. `apoio` closes over the
 * data and returns functions that read it afresh on each call, so a new check-in is seen at once.
 * Failures take two forms: `recusar` builds an ordinary answer, while `pessoaDe` and
 * `soVoluntario` throw and end the request.
 */
import type { Dados } from '../../dados/dados.ts';
import type { Sala } from '../../dados/kids.ts';
import { idadeDe, type Pessoa } from '../../dados/pessoas.ts';
import { Recusa } from '../../pedido.ts';

export const recusar = (mensagem: string) => ({ sucesso: false, mensagem });
export const feito = (mensagem: string, dados?: unknown) => ({ sucesso: true, mensagem, dados });

/**
 * Splits letters from their accents and drops the accents, so 'José' and 'jose' compare as equal.
 */
export const simples = (texto: string) => texto.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

/** Look-ups and checks that the endpoints of the kids' area share. */
export function apoio({ pessoas, kids, fichasMedicas }: Dados) {
  const pessoaDe = (codigo: number) => {
    const pessoa = pessoas.find((candidata) => candidata.codigo === codigo);
    if (!pessoa) {
      throw new Recusa(400, 'Pessoa não localizada.');
    }
    return pessoa;
  };
  // The date of room 1 stands for today, not the clock; without that room it is ''.
  const hoje = () => kids.salas.find(({ codKids }) => codKids === 1)?.data ?? '';
  // A check-in stays in the list after the child leaves; `retiradaPor` is what marks it as closed.
  const presente = (codCrianca: number) =>
    kids.checkins.find((checkin) => checkin.codCrianca === codCrianca && !checkin.retiradaPor);
  // The default is worked out on each call, so it follows the date of room 1.
  const temReserva = (codCrianca: number, data = hoje()) =>
    kids.reservas.some((reserva) => reserva.codCrianca === codCrianca && reserva.data === data);

  return {
    pessoaDe,
    presente,
    temReserva,
    /** Finds a child by its code, which is on labels, or by its control number, which is on cards. */
    criancaDe: (codigo: number) =>
      kids.criancas.find((crianca) => [crianca.codigo, crianca.numeroControle].includes(codigo)),
    salasDeHoje: () => kids.salas.filter(({ data }) => data === hoje()),
    serve: ({ idades: [menor, maior] }: Sala, codCrianca: number) => {
      const idade = idadeDe(pessoaDe(codCrianca));
      // Both ends count: a room for ages 3 to 5 takes a child of 5 but not one of 6.
      return idade >= menor && idade <= maior;
    },
    /** Only volunteers on duty may work with rooms and other people's children. */
    soVoluntario: ({ codigo }: Pessoa) => {
      if (!kids.escalados.includes(codigo)) {
        throw new Recusa(403, { mensagem: 'Você não está na escala do Kids de hoje.' });
      }
    },
    // Needs a known person, but not a registered child: spreading an undefined `crianca` adds
    // nothing. The person's fields come after it and win. The birthday compares month and day
    // only, so '2019-05-14' matches any 14 May.
    mostrar: (codigo: number, parentesco?: string) => {
      const crianca = kids.criancas.find((candidata) => candidata.codigo === codigo);
      const { nome, urlFoto, dataNascimento } = pessoaDe(codigo);
      const ficha = fichasMedicas.de(codigo);
      return {
        ...crianca,
        nome,
        nomeAbreviado: nome.replace(/^(\S+) .* (\S+)$/, '$1 $2'),
        foto: urlFoto,
        parentesco,
        fezReserva: temReserva(codigo),
        remedio: !!ficha['remedio'],
        ehAlergico: !!ficha['itensProblemaSaude'],
        ehDeficiente: !!ficha['itensDeficiencia'],
        ehAniversariante: dataNascimento.slice(5) === hoje().slice(5, 10),
      };
    },
  };
}
