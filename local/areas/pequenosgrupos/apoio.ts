/*
 * Builds the helpers that the small-group endpoints call with the shared `dados`. The look-ups
 * accept a code as number or text and throw a `Recusa` when nothing matches, so callers can use
 * the result without checking it. They hand out the stored objects themselves, not copies, and
 * callers change groups and links by assigning to them.
 */
import type { Dados } from '../../dados/dados.ts';
import { FUNCOES, type Vinculo } from '../../dados/grupos.ts';
import type { Endereco } from '../../dados/lugares-dos-grupos.ts';
import { idadeDe, type Pessoa } from '../../dados/pessoas.ts';
import { Recusa } from '../../pedido.ts';
import { naIgreja } from '../na-igreja.ts';

/**
 * The situation that `vinculosDe` assumes when the caller names none.
 */
const ATIVA = 'P';

/** Look-ups and checks that the endpoints of the small groups share. */
export function apoio(dados: Dados) {
  const { lista, vinculos } = dados.grupos;
  const { pessoas } = dados;
  const grupoDe = (codPG: number | string) => {
    const grupo = lista.find((candidato) => candidato.codPG === Number(codPG));
    if (!grupo) {
      throw new Recusa(400, 'Grupo não localizado.');
    }
    return grupo;
  };
  const pessoaDe = (codigo: number | string) => {
    const pessoa = pessoas.find((candidata) => candidata.codigo === Number(codigo));
    if (!pessoa) {
      throw new Recusa(400, 'Pessoa não localizada.');
    }
    return pessoa;
  };
  // The array is new but its links are the stored ones, so assigning to a link changes the shared
  // data.
  const vinculosDe = (codPG: number | string, situacao = ATIVA) =>
    vinculos.filter((vinculo) => vinculo.codPG === Number(codPG) && vinculo.situacao === situacao);
  // Only active links count, so a responsible person whose link has another situation does not
  // lead the group.
  const lidera = ({ codigo }: Pessoa, codPG: number | string) =>
    vinculosDe(codPG).some(({ codPessoa, isResponsavel }) => isResponsavel && codPessoa === codigo);
  const soLider = (pessoa: Pessoa, codPG: number | string) => {
    if (!lidera(pessoa, codPG)) {
      throw new Recusa(403, 'Somente o líder do grupo pode fazer isto.');
    }
  };

  return {
    /** Where a person lives, as far as the church knows. */
    casaDe: (codPessoa: number) => {
      const { endereco, numero, complemento, bairro, cidade, uf, cep } = dados.cadastros.de(codPessoa);
      // Without a street there is no address at all, so callers test for undefined and not for
      // single empty fields.
      return endereco ? ({ endereco, numero, complemento, bairro, cidade, uf, cep } as Endereco) : undefined;
    },
    grupoDe,
    pessoaDe,
    vinculosDe,
    lidera,
    soLider,
    /** Finds somebody's place in a group for a change that only the group's leader may make. */
    vinculoDoLider: (pessoa: Pessoa, codPGParticipante: string) => {
      const vinculo = vinculos.find((candidato) => candidato.codPGParticipante === Number(codPGParticipante));
      if (!vinculo) {
        throw new Recusa(400, 'Participante não localizado.');
      }
      // The request names only the link, so the group to check is known only after the link has
      // been found.
      soLider(pessoa, vinculo.codPG);
      return vinculo;
    },
    /** Adds a person to a group. */
    vincular: (codPG: number | string, codPessoa: number, situacao: 'P' | 'V' | 'I') => {
      // The new code is the highest one plus 1: after 7, 9 and 8 comes 10. `grupoDe` throws for an
      // unknown group before anything is added. The link goes to the end of the list, which the
      // invitation endpoint relies on to find it again.
      vinculos.push({
        codPGParticipante: Math.max(...vinculos.map(({ codPGParticipante }) => codPGParticipante)) + 1,
        codPG: grupoDe(codPG).codPG,
        codPessoa,
        situacao,
        dataInicio: new Date().toISOString(),
        frequencia: 0,
        codFuncao: null,
        isResponsavel: false,
        isTreinamento: false,
        motivoDesligamento: null,
        dataConvite: null,
        dataAceite: null,
      });
    },
    // Turns a stored link into the entry shown in participant lists. The short name keeps the
    // first and last words, so 'Ana Maria Souza' becomes 'Ana Souza', while a name of two words
    // does not match and stays as it is. An attendance of 75 gives type 1, 74 gives type 2, and 49
    // gives type 3.
    mostrar: (vinculo: Vinculo) => {
      const { codPessoa, codFuncao, frequencia, ...resto } = vinculo;
      const pessoa = pessoaDe(codPessoa);
      const { nome, urlFoto } = pessoa;
      const { isMembro, descArrolamento, isNeofito, nomeDiscipulador } = naIgreja(dados, pessoa);
      return {
        ...resto,
        codigo: codPessoa,
        nome,
        nomeAbreviado: nome.replace(/^(\S+) .* (\S+)$/, '$1 $2'),
        url: urlFoto,
        idade: idadeDe(pessoa),
        isMembro,
        descArrolamento,
        isNeofito,
        descLider: FUNCOES.find(({ codigo }) => codigo === codFuncao)?.descricao ?? null,
        nomeDiscipulador,
        frequencia,
        tipoParticipante: frequencia > 74 ? 1 : frequencia > 49 ? 2 : 3,
        dataRecusa: null,
      };
    },
  };
}
