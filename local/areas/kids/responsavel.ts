/*
 * Answers the guardian side of the kids area from kids.vinculos, where each link joins a person to
 * a child and keeps the relationship as text. Granting adds links marked AUTORIZADO or AUTORIZADA,
 * and revoking takes out only links with one of these words, so both handlers depend on the same
 * wording. The reads filter the same list and turn its codes into people through the helpers of
 * apoio.
 */
import { idadeDe } from '../../dados/pessoas.ts';
import { Recusa, type Area } from '../../pedido.ts';
import { apoio, feito, recusar, simples } from './apoio.ts';

/**
 * Anchored at both ends, so only the whole word in capitals matches, and a relationship such as
 * 'MÃE' does not.
 */
const AUTORIZADO = /^AUTORIZAD[AO]$/;

/** What guardians do: their children, who may collect them, and what they are told. */
export const responsavel: Area = (dados) => {
  const { kids, pessoas } = dados;
  const { criancaDe, mostrar, pessoaDe, soVoluntario } = apoio(dados);

  return {
    'GET ObterConfiguracaoKids': ({ pessoa: { codigo } }) => ({
      ...kids.configuracao,
      pessoaEstaEscalada: kids.escalados.includes(codigo),
    }),

    'GET ObterListaCriancaVinculado': ({ consulta: { codPessoa }, pessoa }) => {
      // A missing or non-numeric code gives NaN, or 0 for empty text. Both are falsy, so the list
      // falls back to the person asking, and soVoluntario is called only for somebody else's code.
      const codigo = Number(codPessoa);
      if (codigo && codigo !== pessoa.codigo) {
        soVoluntario(pessoa);
      }
      return kids.vinculos
        .filter((vinculo) => vinculo.codPessoa === (codigo || pessoa.codigo))
        .map(({ codCrianca, parentesco }) => mostrar(codCrianca, parentesco));
    },

    'GET ObterListaPessoaAutorizada': ({ consulta: { listaCodPessoa } }) => {
      const criancas = listaCodPessoa.split(',').map((codigo) => criancaDe(Number(codigo))?.codigo);
      // Keyed by person, so somebody linked to two of the children is listed once, with the
      // parentesco of the last matching link.
      const porPessoa = new Map(
        kids.vinculos
          .filter(({ codCrianca }) => criancas.includes(codCrianca))
          .map((vinculo) => [vinculo.codPessoa, vinculo]),
      );
      return [...porPessoa.values()].map(({ codPessoa, parentesco }) => {
        const { codigo, nome, urlFoto } = pessoaDe(codPessoa);
        return { codigo, nome, urlFoto, descParentesco: parentesco };
      });
    },

    'GET ObterPessoasMaioresDeIdade': ({ consulta: { filtro } }) =>
      pessoas
        .filter((pessoa) => simples(pessoa.nome).includes(simples(filtro)) && idadeDe(pessoa) >= 18)
        .slice(0, 30)
        .map(({ codigo, nome, urlFoto, nomeIgreja }) => ({ codigo, nome, urlFoto, nomeIgreja })),

    'POST concederAutorizacaoEmLote': ({ corpo: { codPessoaAutorizada, listaCodCriancas }, pessoa }) => {
      const { nome, sexo } = pessoaDe(codPessoaAutorizada);
      const jaPode = (codCrianca: number) =>
        kids.vinculos.some((vinculo) => vinculo.codPessoa === codPessoaAutorizada && vinculo.codCrianca === codCrianca);
      // A link of any kind counts as permission already held. For the list [4, 5] with child 4
      // already linked, only [5] goes on.
      const novas = (listaCodCriancas as number[]).filter((codigo) => !jaPode(codigo));
      // This test has to come before the next one: an empty list also leaves novas empty and would
      // be answered as if the person already had permission.
      if (!listaCodCriancas.length) {
        return recusar('Nenhuma criança foi informada.');
      }
      if (!novas.length) {
        return recusar(`${nome} já tem autorização.`);
      }
      // One new child without a link to the person asking stops the whole batch, before any link
      // is added.
      if (
        novas.some((codigo) => !kids.vinculos.some((v) => v.codPessoa === pessoa.codigo && v.codCrianca === codigo))
      ) {
        throw new Recusa(403, { mensagem: 'Só a família concede autorização.' });
      }
      // These words must keep matching AUTORIZADO, or revogarAutorizacao would refuse to take out
      // the links created here.
      const parentesco = sexo === 'FEMININO' ? 'AUTORIZADA' : 'AUTORIZADO';
      kids.vinculos.push(...novas.map((codCrianca) => ({ codPessoa: codPessoaAutorizada, codCrianca, parentesco })));
      return feito('Autorização concedida com sucesso.');
    },

    'POST revogarAutorizacao': ({ corpo: { codPessoaAutorizada, listaCodCriancas } }) => {
      const saem = kids.vinculos.filter(
        ({ codPessoa, codCrianca }) => codPessoa === codPessoaAutorizada && listaCodCriancas.includes(codCrianca),
      );
      // All or nothing: if no link matches, or one of them has another parentesco, nothing is
      // removed, not even the links that are plain authorisations.
      if (!saem.length || saem.some(({ parentesco }) => !AUTORIZADO.test(parentesco))) {
        return recusar('A secretaria precisa confirmar a retirada desta autorização.');
      }
      // Compares the link objects themselves, which works because saem was filtered from this same
      // list. The array is replaced, so other code has to read it through kids.vinculos and not
      // hold on to the old one.
      kids.vinculos = kids.vinculos.filter((vinculo) => !saem.includes(vinculo));
      return feito('Autorização removida com sucesso.');
    },

    'GET ObterOcorrencia': ({ consulta: { codPessoa }, pessoa }) =>
      kids.ocorrencias
        .filter(({ codCrianca }) =>
          kids.vinculos.some(
            (v) => v.codPessoa === (Number(codPessoa) || pessoa.codigo) && v.codCrianca === codCrianca,
          ),
        )
        .map(({ codCrianca, ocorrencia }) => ({ nomePessoa: pessoaDe(codCrianca).nome, ocorrencia })),

    'GET ObterKidsMaterial': () => [
      {
        sala: 'Jardim',
        data: '2026-03-01T00:00:00',
        descricao: 'A arca de Noé, para colorir',
        url: 'documentos/boletim.pdf',
      },
      {
        sala: 'Juniores',
        data: '2026-03-08T00:00:00',
        descricao: 'Mural da turma: passeio de fim de ano na chácara',
        url: 'destaques/kids.jpg',
      },
      { sala: 'Berçário', data: '2026-03-08T00:00:00', descricao: 'Canções de ninar', url: null },
    ],
  };
};
