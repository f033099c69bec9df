/*
 * Turns the codes of a request into ministries, people and volunteers, and decides who leads a
 * ministry. Unknown codes and missing leadership raise Recusa, so callers go on only with valid
 * results. The checks build on each other: voluntariosDe feeds lidera, lidera feeds soLider, and
 * voluntarioDoLider ends in soLider. Separately, mostrar joins a volunteer with person, group and
 * contract data for display.
 */
import type { Dados } from '../../dados/dados.ts';
import type { Voluntario } from '../../dados/ministerios.ts';
import { idadeDe, type Pessoa } from '../../dados/pessoas.ts';
import { Recusa } from '../../pedido.ts';
import { naIgreja } from '../na-igreja.ts';

/**
 * Compared with the situacao of both ministry volunteers and group links, so changing it affects
 * both.
 */
const ATIVA = 'P';

/** Look-ups and checks that the endpoints of the ministries share. */
export function apoio(dados: Dados) {
  const { contratos, lista, voluntarios } = dados.ministerios;
  const { grupos, pessoas } = dados;
  const ministerioDe = (codMinisterio: number | string) => {
    const ministerio = lista.find((candidato) => candidato.codMinisterio === Number(codMinisterio));
    if (!ministerio) {
      throw new Recusa(400, 'Ministério não localizado.');
    }
    return ministerio;
  };
  const pessoaDe = (codigo: number | string) => {
    const pessoa = pessoas.find((candidata) => candidata.codigo === Number(codigo));
    if (!pessoa) {
      throw new Recusa(400, 'Pessoa não localizada.');
    }
    return pessoa;
  };
  // Returns active volunteers unless another situacao is passed; it compares one exact value, so
  // there is no way to ask for all of them at once.
  const voluntariosDe = (codMinisterio: number | string, situacao = ATIVA) =>
    voluntarios.filter(
      (voluntario) => voluntario.codMinisterio === Number(codMinisterio) && voluntario.situacao === situacao,
    );
  // Looks only at active volunteers, so a leader whose place stops being active loses the leader's
  // rights at once.
  const lidera = ({ codigo }: Pessoa, codMinisterio: number | string) =>
    voluntariosDe(codMinisterio).some(({ lider, codPessoa }) => lider && codPessoa === codigo);
  const soLider = (pessoa: Pessoa, codMinisterio: number | string) => {
    if (!lidera(pessoa, codMinisterio)) {
      throw new Recusa(403, 'Somente o líder do ministério pode fazer isto.');
    }
  };

  return {
    ministerioDe,
    pessoaDe,
    voluntariosDe,
    lidera,
    soLider,
    /** Finds somebody's place in a ministry for a change that only the ministry's leader may make. */
    voluntarioDoLider: (pessoa: Pessoa, codMinParticipante: string) => {
      // Searches volunteers of every situacao, so a place that is no longer active can be found
      // too.
      const voluntario = voluntarios.find((candidato) => candidato.codMinParticipante === Number(codMinParticipante));
      if (!voluntario) {
        throw new Recusa(400, 'Participante não localizado.');
      }
      // The ministry is taken from the record found, not from the request, so the look-up has to
      // come first.
      soLider(pessoa, voluntario.codMinisterio);
      return voluntario;
    },
    mostrar: ({ codPessoa, codMinParticipante, dataInicio, motivoDesligamento }: Voluntario) => {
      const pessoa = pessoaDe(codPessoa);
      const { nome, urlFoto, celular, dataNascimento } = pessoa;
      // Without an active link pg stays undefined, and the three pg fields of the result come out
      // as null.
      const pg = grupos.vinculos.find((vinculo) => vinculo.codPessoa === codPessoa && vinculo.situacao === ATIVA);
      const lider = grupos.vinculos.find(({ codPG, isResponsavel }) => isResponsavel && codPG === pg?.codPG);
      // The short name keeps the first and last words: 'Ana Maria Souza' becomes 'Ana Souza', and
      // a name of two words does not match and stays whole. The birth date is turned round, from
      // '2010-05-20' to '20/05/2010'.
      return {
        codigo: codPessoa,
        codMinParticipante,
        nome,
        nomeAbreviado: nome.replace(/^(\S+) .* (\S+)$/, '$1 $2'),
        urlFoto,
        dataInicio,
        dataNascimento: dataNascimento.split('-').reverse().join('/'),
        idade: idadeDe(pessoa),
        celular,
        ...naIgreja(dados, pessoa),
        contratoObrigatorio: true,
        dataVencimento: contratos[codPessoa] ?? null,
        pgDescricao: grupos.lista.find(({ codPG }) => codPG === pg?.codPG)?.descPG ?? null,
        pgLider: lider ? pessoaDe(lider.codPessoa).nome : null,
        pgFrequencia: pg?.frequencia ?? null,
        motivoDesligamento,
      };
    },
  };
}
