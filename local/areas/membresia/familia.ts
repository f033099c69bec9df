/*
 * Handles marital status, the family record and the list of relatives. The family record is saved
 * as one object per person, while relatives are a list per person, where each entry keeps the
 * kinship both as a code and as the word chosen by the relative's sex. Adding a relative pushes
 * into the array that parentes.de returns and counts on it being the stored one; removing saves a
 * filtered copy. The spouse and relative searches share procurar and differ only in whom they
 * leave out.
 */
import { arrolamentoDe, type Pessoa } from '../../dados/pessoas.ts';
import { Recusa, type Area } from '../../pedido.ts';
import { contem } from '../contem.ts';

const ESTADOS_CIVIS = [
  { codigo: 1, descricao: 'SOLTEIRO(A)', companheiro: false },
  { codigo: 2, descricao: 'CASADO(A)', companheiro: true },
  { codigo: 3, descricao: 'UNIÃO ESTÁVEL', companheiro: true },
  { codigo: 4, descricao: 'DIVORCIADO(A)', companheiro: false },
  { codigo: 5, descricao: 'VIÚVO(A)', companheiro: false },
];

/**
 * The spouse entry must stay first, because ObterParentescoKids leaves it out with slice(1). Saved
 * relatives refer to these codes, so a code should keep its meaning.
 */
const PARENTESCOS = [
  { codigo: 1, masculino: 'ESPOSO', feminino: 'ESPOSA' },
  { codigo: 2, masculino: 'FILHO', feminino: 'FILHA' },
  { codigo: 3, masculino: 'PAI', feminino: 'MÃE' },
  { codigo: 4, masculino: 'IRMÃO', feminino: 'IRMÃ' },
  { codigo: 5, masculino: 'AVÔ', feminino: 'AVÓ' },
  { codigo: 6, masculino: 'SOGRO', feminino: 'SOGRA' },
];

export const familia: Area = (dados) => {
  // Filters first and cuts afterwards, so up to 30 real matches come back, in the order of
  // pessoas.
  const procurar = (pesquisa: string, serve: (pessoa: Pessoa) => boolean) =>
    dados.pessoas
      .filter((pessoa) => serve(pessoa) && contem(pessoa.nome, pesquisa))
      .slice(0, 30)
      .map((pessoa) => {
        const { codigo, nome, sexo } = pessoa;
        return { codigo, nome, sexo, descArrolamento: arrolamentoDe(pessoa).descArrolamento };
      });

  return {
    'GET ComboEstadoCivil': () => ESTADOS_CIVIS,
    'GET ObterParentescoKids': () => PARENTESCOS.slice(1),
    'GET ComboParentesco': ({ consulta: { Sexo } }) =>
      PARENTESCOS.map(({ codigo, masculino, feminino }) => ({
        codigo,
        descricao: Sexo === 'FEMININO' ? feminino : masculino,
      })),

    'GET BuscarFamilia': ({ consulta: { CodigoPessoa } }) => dados.familias.de(CodigoPessoa),
    'POST SalvarFamilia': ({ corpo }) => {
      // The body may spell the key either way. The second spelling is used only when the first is
      // null or undefined, so a 0 or empty text goes on to the refusal below.
      const codPessoa = corpo.codPessoa ?? corpo.CodPessoa;
      if (!codPessoa) {
        throw new Recusa(400, 'Pessoa não informada.');
      }
      // codPessoa comes after the spread, so the stored record has it under this spelling
      // whichever one was sent.
      dados.familias.guardar(codPessoa, { ...corpo, codPessoa });
    },

    'GET BuscarConjuge': ({ consulta: { Sexo, Pesquisa } }) => procurar(Pesquisa, ({ sexo }) => sexo !== Sexo),
    'GET BuscarParentes': ({ consulta: { CodigoPessoa, Pesquisa } }) =>
      procurar(Pesquisa, ({ codigo }) => codigo !== Number(CodigoPessoa)),

    'GET ListarParentes': ({ consulta: { CodigoPessoa, apenasMoraJunto }, pessoa }) =>
      dados.parentes
        .de(Number(CodigoPessoa) || pessoa.codigo)
        .filter(({ moraJunto }) => apenasMoraJunto !== 'true' || moraJunto === 'SIM')
        .map((parente) => {
          // The empty object keeps the destructuring from failing when the relative is not among
          // pessoas; name and photo are then undefined and the entry is still listed.
          const { nome, urlFoto } = dados.pessoas.find(({ codigo }) => codigo === parente.codParente) ?? {};
          return { ...parente, nomeParente: nome, foto: urlFoto, codigo: parente.codParente };
        }),
    'POST SalvarParentes': ({ consulta: { CodigoPessoa, CodigoParente, CodigoParentesco, MoraJunto } }) => {
      const parentes = dados.parentes.de(CodigoPessoa);
      // Query values are text, and the stored codes are compared strictly, so without the
      // conversion the duplicate check would never match.
      const codParente = Number(CodigoParente);
      const codParentesco = Number(CodigoParentesco);
      if (parentes.some((parente) => parente.codParente === codParente)) {
        throw new Recusa(400, 'Este parente já está na sua lista.');
      }
      // The sex is that of the relative, not of the list's owner: code 2 gives 'FILHA' for a
      // woman. Somebody not found gets the masculine word.
      const feminino = dados.pessoas.find(({ codigo }) => codigo === codParente)?.sexo === 'FEMININO';
      const parentesco = PARENTESCOS.find(({ codigo }) => codigo === codParentesco);
      // An unknown kinship code does not stop the entry; its description is just empty. moraJunto
      // is saved as 'SIM' or 'NAO', and ListarParentes filters on exactly that 'SIM'.
      parentes.push({
        codParente,
        codParentesco,
        descParentesco: (feminino ? parentesco?.feminino : parentesco?.masculino) ?? '',
        moraJunto: MoraJunto === 'true' ? 'SIM' : 'NAO',
      });
    },
    'POST ExcluirParente': ({ consulta: { CodigoPessoa, CodigoParente } }) =>
      dados.parentes.guardar(
        CodigoPessoa,
        dados.parentes.de(CodigoPessoa).filter(({ codParente }) => codParente !== Number(CodigoParente)),
      ),
  };
};
