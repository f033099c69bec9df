/*
 * Records who came to a celebration and how many companions each person brought. The listing joins
 * the people with their reservations and with `presentes`, which the two POST endpoints change and
 * which lives as long as these handlers. Those three call `exigirLider` before anything else; its
 * result is not used, so only an exception from it can stop a request.
 */
import { chaveDaCelebracao } from '../../dados/confirmacoes.ts';
import { type Area, type Pedido } from '../../pedido.ts';
import { exigirLider } from '../comunidade/aconselhamento.ts';
import { contem } from '../contem.ts';

/** In a list of who came, the code of a row is another one than that of its person. */
const daLinha = (codPessoa: number) => 5000 + codPessoa;

/** Who came to a celebration. */
export const presencas: Area = ({ confirmacoes, grupos, pessoas }) => {
  // Having a key at all means that the person came; the value counts companions, so 0 is still a
  // presence.
  const presentes = new Map<string, number>();
  // The date goes in exactly as received, so reading and registering must send it in the same
  // form. Codes may be text or numbers, since both give the same key.
  const chave = (culto: string | number, data: string, codPessoa: string | number) => `${culto}#${data}#${codPessoa}`;
  const participantesDe = (codPG: number) =>
    grupos.vinculos
      .filter((vinculo) => vinculo.codPG === codPG && ['P', 'V'].includes(vinculo.situacao))
      .map(({ codPessoa }) => codPessoa);

  return {
    'GET ComboMeusPGs': ({ pessoa }) =>
      grupos.vinculos
        .filter(({ codPessoa, isResponsavel }) => codPessoa === pessoa.codigo && isResponsavel)
        .map(({ codPG }) => ({ codPG, descPG: grupos.lista.find((pg) => pg.codPG === codPG)?.descPG ?? '' })),

    'GET ObterListaParticipantes': (pedido: Pedido) => {
      exigirLider(pedido);
      const { codCulto, dataCulto, pesquisa, codPG, reservas: soReservas } = pedido.consulta;
      // Missing choices arrive as the text 'null'. With no search, no group and no reservation
      // filter, the list stays empty instead of showing everybody.
      const semModo = pesquisa === 'null' && codPG === 'null' && soReservas !== 'true';
      // Reservations are keyed by the day alone, so the time is cut off here, unlike in `chave`.
      const reservas =
        confirmacoes.get(chaveDaCelebracao({ codCulto: Number(codCulto), dia: dataCulto.slice(0, 10) })) ?? [];
      const reservaDe = (codigo: number) => reservas.find(({ codPessoa }) => codPessoa === codigo);
      // Undefined means no group filter, while a group without participants gives an empty list
      // and so no rows.
      const doGrupo = codPG === 'null' ? undefined : participantesDe(Number(codPG));
      // A number finds a person by either code: both 102 and 5102 lead to person 102.
      return pessoas
        .filter(({ codigo }) => !semModo && (!doGrupo || doGrupo.includes(codigo)))
        .filter(({ codigo }) => soReservas !== 'true' || reservaDe(codigo))
        .filter(({ codigo, nome }) => contem(nome, pesquisa) || [codigo, daLinha(codigo)].includes(Number(pesquisa)))
        .map(({ codigo, nome, urlFoto }) => {
          const acompanhantes = presentes.get(chave(codCulto, dataCulto, codigo));
          // The short name keeps the first and last words, so 'Ana Maria Souza' becomes 'Ana
          // Souza'; a name of two words stays as it is.
          return {
            codigo: daLinha(codigo),
            codPessoa: codigo,
            nome,
            nomeAbreviado: nome.replace(/^(\S+) .* (\S+)$/, '$1 $2'),
            url: urlFoto,
            presenca: acompanhantes !== undefined,
            acompanhantesReservados: reservaDe(codigo)?.qtdeVisitantes ?? 0,
            acompanhantesPresentes: acompanhantes ?? 0,
          };
        });
    },

    'POST RegistrarPresencaCulto': (pedido: Pedido) => {
      exigirLider(pedido);
      const { codCulto, dataCulto, codPessoa } = pedido.corpo;
      // Looks for the person's own code, not for that of a row.
      const pessoa = pessoas.find(({ codigo }) => codigo === Number(codPessoa));
      if (!pessoa) {
        return { sucesso: false, mensagem: 'Este código não é de uma pessoa da igreja.' };
      }
      const registro = chave(codCulto, dataCulto, pessoa.codigo);
      // `delete` tells whether the key was there, which makes the endpoint a toggle. Removing a
      // presence also drops its companion count, and registering again starts from 0.
      const estava = presentes.delete(registro);
      if (!estava) {
        presentes.set(registro, 0);
      }
      return { sucesso: true, mensagem: `${estava ? 'Presença retirada' : 'Presença registrada'}: ${pessoa.nome}` };
    },

    'POST SalvarDadosAcompanhante': (pedido: Pedido) => {
      exigirLider(pedido);
      const { codCulto, dataCulto, codPessoa, qtdeVisitantes } = pedido.corpo;
      const quantidade = Number(qtdeVisitantes);
      // Text such as 'abc' becomes NaN and is refused here, as are 1.5 and -1.
      if (!Number.isInteger(quantidade) || quantidade < 0) {
        return { sucesso: false, mensagem: 'Informe a quantidade de acompanhantes em números.' };
      }
      // This also marks the person as present if no presence was registered before.
      presentes.set(chave(codCulto, dataCulto, codPessoa), quantidade);
      return { sucesso: true, mensagem: '' };
    },
  };
};
