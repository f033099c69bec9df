/*
 * Manages discipleships between a leader and a person, from request to closing. Requests wait in
 * solicitacoes and active ones sit in lista; approval moves a record from one to the other, and a
 * leader can also start one directly. Both arrays belong to the shared data and are changed in
 * place. Contacts recorded along the way go to atendimentos, not to the discipleship itself.
 */
import { discipulado, type Discipulado } from '../../dados/acompanhamento.ts';
import { arrolamentoDe, idadeDe } from '../../dados/pessoas.ts';
import { type Area, Recusa } from '../../pedido.ts';
import { contem } from '../contem.ts';

/**
 * Codes follow position, starting at 1, so inserting a description in the middle would change the
 * meaning of codes already stored.
 */
const opcoes = (...descricoes: string[]) => descricoes.map((descricao, indice) => ({ codigo: indice + 1, descricao }));
const CLASSIFICACOES = opcoes('NOVO CONVERTIDO', 'FORMAÇÃO DE LÍDERES');
/**
 * Ways in which a discipleship ends; FinalizarDiscipulado accepts only these codes, 1 or 2.
 */
const AVALIACOES = opcoes('CONCLUÍDO', 'MUDOU DE CIDADE');
/** How a single contact with a person went. */
export const AVALIACOES_DO_CONTATO = opcoes('MUITO BOM', 'BOM', 'PRECISA DE ATENÇÃO', 'NÃO FOI POSSÍVEL CONVERSAR');

/** Discipleships: which leader accompanies which person. */
export const discipulados: Area = ({ atendimentos, discipulados: { lista, solicitacoes }, pessoas }) => {
  // Number for the next discipleship begun here. It only goes up, so a number is not handed out
  // again after a removal.
  let proximo = 10;

  const mostrarPessoa = (codPessoa: number) => {
    // An unknown code falls back to the first person so that the row can still be built; this
    // needs a non-empty pessoas.
    const pessoa = pessoas.find(({ codigo }) => codigo === codPessoa) ?? pessoas[0];
    const { codigo, nome, urlFoto } = pessoa;
    return {
      codigo,
      nome,
      urlFoto,
      idade: idadeDe(pessoa),
      ...arrolamentoDe(pessoa),
    };
  };
  // codClassificacao must be a code from CLASSIFICACOES: 2 reads index 1, and a code outside the
  // list throws here.
  const mostrar = ({ codPessoa, codPessoaDiscipulado, codClassificacao, situacao }: Discipulado) => ({
    ...mostrarPessoa(codPessoa),
    codPessoaDiscipulado,
    situacao,
    descClassificacao: CLASSIFICACOES[codClassificacao - 1].descricao,
    descNivel3: codPessoa % 2 ? 'REDE CENTRO' : null,
  });
  // Takes the record out of the given array and returns it. When the code is not found it throws
  // before touching the array.
  const retirar = (de: Discipulado[], codigo: string) => {
    const indice = de.findIndex(({ codPessoaDiscipulado }) => codPessoaDiscipulado === Number(codigo));
    if (indice < 0) {
      throw new Recusa(400, 'Discipulado não localizado.');
    }
    return de.splice(indice, 1)[0];
  };

  return {
    'GET ListarDiscipulo': ({ pessoa }) =>
      lista.filter(({ codDiscipulador }) => codDiscipulador === pessoa.codigo).map(mostrar),
    'GET ListarMeusDiscipuladosEmAprovacao': ({ pessoa }) =>
      solicitacoes.filter(({ codDiscipulador }) => codDiscipulador === pessoa.codigo).map(mostrar),
    'GET BuscarDiscipulo': ({ consulta: { Pesquisa } }) =>
      pessoas
        .filter(({ nome }) => contem(nome, Pesquisa))
        .slice(0, 20)
        .map(({ codigo }) => mostrarPessoa(codigo)),
    'GET ComboClassificacao': () => CLASSIFICACOES,
    'GET ComboAvaliacao': ({ consulta: { discipulado } }) =>
      discipulado === 'false' ? AVALIACOES_DO_CONTATO : AVALIACOES,
    'POST SalvarDiscipulado': ({ pessoa, consulta: { CodigoClassificacao, CodigoDiscipulo } }) => {
      const codPessoa = Number(CodigoDiscipulo);
      // One active discipleship per person, whoever the leader is.
      if (lista.some((outro) => outro.codPessoa === codPessoa)) {
        throw new Recusa(400, 'Esta pessoa já está em discipulado.');
      }
      // The leader and classification follow the spread, so they replace whatever discipulado
      // filled in.
      lista.unshift({
        ...discipulado(proximo++, codPessoa, 'L'),
        codDiscipulador: pessoa.codigo,
        codClassificacao: Number(CodigoClassificacao),
      });
      return 'Discipulado iniciado com sucesso.';
    },
    'POST AprovarDiscipulado': ({ consulta: { CodPessoaDiscipulado } }) => {
      // retirar runs before the insertion, so an unknown request leaves lista unchanged. The
      // record keeps its code and leader, and 'L' marks it as active, the state naIgreja looks
      // for.
      lista.unshift({ ...retirar(solicitacoes, CodPessoaDiscipulado), situacao: 'L' });
      return 'Solicitação aprovada.';
    },
    'POST RecusarDiscipulado': ({ consulta: { CodPessoaDiscipulado } }) => {
      retirar(solicitacoes, CodPessoaDiscipulado);
      return 'Solicitação recusada.';
    },
    'POST CancelarSolicitacaoDiscipulado': ({ consulta: { codPessoaDiscipulado } }) => {
      retirar(lista, codPessoaDiscipulado);
      return 'Solicitação cancelada.';
    },
    'POST SalvarRegistroDiscipulado': ({ pessoa, corpo: { CodPessoa, dataContato, descricao } }) => {
      // Without a contact date the present moment is used, and the same value serves as date and
      // last change.
      const data = dataContato ?? new Date().toISOString();
      // The 0 covers an empty list, whose first record gets code 1. New records go to the front.
      atendimentos.unshift({
        codigo: Math.max(0, ...atendimentos.map(({ codigo }) => codigo)) + 1,
        codPessoa: CodPessoa,
        data,
        ultimaAlteracao: data,
        codAtendente: pessoa.codigo,
        nomeAtendente: pessoa.nome,
        areaAtendimento: 'DISCIPULADO',
        descricao: descricao ?? '',
      });
      return 'Registro salvo.';
    },
    'POST FinalizarDiscipulado': ({ pessoa, corpo: { CodPessoa, CodAvaliacao } }) => {
      // Both person and leader must match, so a leader can close only their own discipleships.
      // CodPessoa is compared strictly and must arrive as a number.
      const atual = lista.find((outro) => outro.codPessoa === CodPessoa && outro.codDiscipulador === pessoa.codigo);
      if (!atual || !AVALIACOES.some(({ codigo }) => codigo === CodAvaliacao)) {
        throw new Recusa(400, 'Discipulado não localizado.');
      }
      lista.splice(lista.indexOf(atual), 1);
      return 'Discipulado encerrado.';
    },
  };
};
