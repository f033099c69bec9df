/*
 * Lets somebody search the groups, see them on a map, ask to join one or recommend another person.
 * Both search endpoints go through `procurar`, which joins each group with its leader and place
 * and then filters the joined entries. The map adds the church and, where known, the person's own
 * home. Asking to join creates a link that waits for release.
 */
import { DIAS, localizar, PERFIS, porExtenso, SEDE } from '../../dados/lugares-dos-grupos.ts';
import type { Pessoa } from '../../dados/pessoas.ts';
import { Recusa, type Area } from '../../pedido.ts';
import { contem } from '../contem.ts';
import { apoio } from './apoio.ts';

/**
 * The map endpoint casts its query to this shape, so these names are also its parameter names;
 * `ProcurarPgs` copies capitalised parameters into it instead.
 */
interface Filtro {
  nomeLider: string;
  descPg: string;
  descCidade: string;
  descBairro: string;
  descPerfil: string;
  diaSemana: string;
}

/** Who looks for a group finds one, asks to join it, or recommends somebody to it. */
export const procura: Area = (dados) => {
  const { casaDe, grupoDe, pessoaDe, vincular, vinculosDe } = apoio(dados);
  const { lista, lugares } = dados.grupos;
  // Participants, visitors and people awaiting release count as being in the group; those who left
  // or were refused do not, so they may ask again.
  const estaNoGrupo = (codPG: number | string, codPessoa: number) =>
    ['P', 'V', 'I'].some((situacao) => vinculosDe(codPG, situacao).some((vinculo) => vinculo.codPessoa === codPessoa));

  // Filtering comes last because it tests the leader's name and the address, which are known only
  // after joining. The conditions must all hold. An empty profile matches every group, while a day
  // has to be '-1' to mean no restriction: '2' keeps only groups that meet on `DIAS[2]`.
  const procurar = (codPessoa: number, filtro: Filtro) =>
    lista
      .map(({ codPG, descPG, descDiaEncontro, horaEncontro }) => {
        const { nome, email, celular } = pessoaDe(
          vinculosDe(codPG).find((vinculo) => vinculo.isResponsavel)?.codPessoa ?? 0,
        );
        // `codPG` is renamed to `codigo`, and `posicao` is taken out to be sent as text. A group
        // without a place of its own borrows the first one in the list.
        const {
          codPG: codigo,
          posicao,
          ...lugar
        } = lugares.find((candidato) => candidato.codPG === codPG) ?? lugares[0];
        return {
          ...lugar,
          codigo,
          posicao: JSON.stringify(posicao),
          descricao: descPG,
          funcaoLider: 'LÍDER',
          nome,
          email,
          celular,
          diaSemana: descDiaEncontro,
          horaEncontro,
          jaMatriculado: estaNoGrupo(codPG, codPessoa),
        };
      })
      .filter(
        ({ nome, descricao, cidade, bairro, descPerfil, diaSemana }) =>
          contem(nome, filtro.nomeLider) &&
          contem(descricao, filtro.descPg) &&
          contem(cidade, filtro.descCidade) &&
          contem(bairro, filtro.descBairro) &&
          (!filtro.descPerfil || descPerfil === filtro.descPerfil) &&
          (filtro.diaSemana === '-1' || diaSemana === DIAS[Number(filtro.diaSemana)]),
      );

  // Returns an array of one entry or none, so that the map can spread it without a test.
  const casaNoMapa = ({ codigo, nome }: Pessoa) => {
    const casa = casaDe(codigo);
    // The home is located by its written address with the help of the groups' places.
    const posicao = casa && JSON.stringify(localizar(lugares, porExtenso(casa)));
    return casa ? [{ ...casa, posicao, codigo, descricao: 'MEU ENDEREÇO', nome, diaEncontro: 11 }] : [];
  };

  return {
    'GET ProcurarPgs': ({ pessoa, consulta }) =>
      procurar(pessoa.codigo, {
        nomeLider: consulta['NomeLider'],
        descPg: consulta['DescPg'],
        descCidade: consulta['DescCidade'],
        descBairro: consulta['DescBairro'],
        descPerfil: consulta['DescPerfil'],
        diaSemana: consulta['DiaSemana'],
      }),

    // The church is always on the map, and the person's own address where it is known.
    'GET ListarEnderecoMapa': ({ pessoa, consulta }) => [
      ...procurar(pessoa.codigo, consulta as unknown as Filtro).map((grupo) => ({
        ...grupo,
        nomeIgreja: pessoa.nomeIgreja,
        diaEncontro: DIAS.indexOf(grupo.diaSemana),
      })),
      { ...SEDE, codigo: pessoa.codIgreja, descricao: pessoa.nomeIgreja, diaEncontro: 10, jaMatriculado: false },
      ...casaNoMapa(pessoa),
    ],

    'GET ListaPerfilPg': () => PERFIS.map((descricao) => ({ descricao })),

    'POST SalvarInscricaoMapaPG': ({ pessoa, consulta: { CodigoPG } }) => {
      if (estaNoGrupo(CodigoPG, pessoa.codigo)) {
        throw new Recusa(400, 'Você já está inscrito neste grupo.');
      }
      // The link starts as 'I', so it counts among the group's pending enrolments and not among
      // its participants.
      vincular(CodigoPG, pessoa.codigo, 'I');
      return '';
    },

    'POST EnviarNovaIndicacaoPG': ({ corpo: { CodigoPG, NomeIndicado, EmailIndicado, TelefoneIndicado } }) => {
      // Called only for its refusal of an unknown group; the result is not needed.
      grupoDe(CodigoPG);
      if (!NomeIndicado || !EmailIndicado || !TelefoneIndicado) {
        throw new Recusa(400, 'Preencha todos os dados da pessoa indicada.');
      }
      return '';
    },
  };
};
