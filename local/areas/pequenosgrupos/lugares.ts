/*
 * Shows and saves where a group meets, and draws its surroundings for the leader, who can invite
 * people from there. A meeting place is split over two stored records: the address is in
 * `lugares`, the day and hour in the group itself. `mostrar` joins them into the form that the
 * application edits, and saving takes that form apart again and answers with a fresh `mostrar`.
 */
import { DIAS, localizar, moradaDe, PERFIS, porExtenso, posicaoPerto, SEDE } from '../../dados/lugares-dos-grupos.ts';
import { idadeDe } from '../../dados/pessoas.ts';
import { criarSorteio } from '../../dados/sorteio.ts';
import { Recusa, type Area } from '../../pedido.ts';
import { contem } from '../contem.ts';
import { apoio } from './apoio.ts';

/**
 * How many of the last adults in the list are considered as neighbours.
 */
const VIZINHOS = 24;
/**
 * Values of `icone` that tell the three kinds of map entry apart.
 */
const [IGREJA, GRUPO, PESSOA] = [10, 11, 20];

/** Where a group meets, and who lives near it. */
export const lugares: Area = (dados) => {
  const { casaDe, grupoDe, pessoaDe, soLider, vincular, vinculosDe } = apoio(dados);
  const { lugares, vinculos } = dados.grupos;
  const lugarDe = (codPG: number | string) => {
    const lugar = lugares.find((candidato) => candidato.codPG === Number(codPG));
    if (!lugar) {
      throw new Recusa(400, 'Grupo não localizado.');
    }
    return lugar;
  };
  // Turns stored texts into the codes of the form. Profiles count from 1 and days from 0, so an
  // unknown profile gives 0 and an unknown day gives -1. A stored hour of '19:30' is sent as
  // '19:30:00'. `codPessoa` matters only for `origem`, which is empty when that person's address
  // is not known.
  const mostrar = (codPG: number | string, codPessoa: number) => {
    const { posicao: _, descPerfil, numero, ...lugar } = lugarDe(codPG);
    const { descDiaEncontro, horaEncontro } = grupoDe(codPG);
    const casa = casaDe(codPessoa);
    return {
      ...lugar,
      numero: Number(numero),
      codPGPerfil: PERFIS.indexOf(descPerfil) + 1,
      diaEncontro: DIAS.indexOf(descDiaEncontro),
      horaEncontro: `${horaEncontro}:00`,
      origem: casa ? porExtenso(casa) : '',
      destino: porExtenso(lugarDe(codPG)),
      // The application has no use for this code, but must send it back with the rest.
      codCongregacao: 4,
    };
  };

  return {
    'GET ListarPerfilPG': () => PERFIS.map((descricao, indice) => ({ codigo: indice + 1, descricao })),

    'GET BuscarEnderecoPG': ({ pessoa, consulta: { CodigoPG } }) => mostrar(CodigoPG, pessoa.codigo),

    'POST SalvarEnderecoPG': ({ pessoa, corpo }) => {
      soLider(pessoa, corpo.codPG);
      // The hour need only begin with two digits, a colon and two digits, because just those five
      // characters are stored.
      if (corpo.codPessoa !== pessoa.codigo || corpo.codCongregacao !== 4 || !/^\d\d:\d\d/.test(corpo.horaEncontro)) {
        throw new Recusa(400, 'O endereço não pôde ser gravado.');
      }
      const { cep, endereco, complemento, bairro, cidade, uf, detalhes } = corpo;
      // The stored place itself is changed, so the lines that follow work on the new address.
      const lugar = Object.assign(lugarDe(corpo.codPG), { cep, endereco, complemento, bairro, cidade, uf, detalhes });
      // Kept as text here, while `mostrar` sends it as a number.
      lugar.numero = String(corpo.numero ?? '');
      // Undoes the +1 of `mostrar`: code 1 picks the first profile. A code outside the list keeps
      // the old profile.
      lugar.descPerfil = PERFIS[corpo.codPGPerfil - 1] ?? lugar.descPerfil;
      // This has to come after the address and number are set, since the text to locate is made
      // from them. If no position is found, the old one stays.
      lugar.posicao = localizar(lugares, porExtenso(lugar)) ?? lugar.posicao;
      const grupo = grupoDe(corpo.codPG);
      grupo.descDiaEncontro = DIAS[corpo.diaEncontro] ?? grupo.descDiaEncontro;
      grupo.horaEncontro = corpo.horaEncontro.slice(0, 5);
      return mostrar(corpo.codPG, pessoa.codigo);
    },

    'GET BuscarEnderecoParticipantePG': ({ pessoa, consulta: { CodigoPG, Pesquisa } }) => {
      soLider(pessoa, CodigoPG);
      return vinculosDe(CodigoPG)
        .map(({ codPessoa }) => {
          // A participant without a known address is still listed, with the name alone.
          const casa = casaDe(codPessoa);
          return { nome: pessoaDe(codPessoa).nome, ...(casa && { ...casa, numero: Number(casa.numero) }) };
        })
        .filter(({ nome }) => contem(nome, Pesquisa));
    },

    // The group, the church, and people who are in no group; two of them live in one house.
    'GET ListarPGPessoasProximas': ({ pessoa, consulta: { CodigoPG } }) => {
      soLider(pessoa, CodigoPG);
      const { posicao, ...lugar } = lugarDe(CodigoPG);
      // Having an e-mail address is what counts as adult here.
      const adultos = dados.pessoas.filter(({ email }) => email);
      // The last 24 are taken first and then thinned out, so fewer may remain. A link in whatever
      // situation, even a former one, removes a person.
      const vizinhos = adultos
        .slice(-VIZINHOS)
        .filter(({ codigo }) => !vinculos.some(({ codPessoa }) => codPessoa === codigo))
        .map((vizinho) => {
          const { codigo, nome, sexo, email, celular } = vizinho;
          // The first of the 24 is moved up to the next code: if that person has code 200, both
          // 200 and 201 give 201, while 202 keeps its own. The address and the position are made
          // from this number, which is how two people come to share a house.
          const casa = Math.max(codigo, adultos[adultos.length - VIZINHOS].codigo + 1);
          const { telefone } = dados.cadastros.de(codigo);
          return {
            ...moradaDe(casa),
            id: codigo,
            icone: PESSOA,
            posicao: JSON.stringify(posicaoPerto(criarSorteio(casa), posicao, 60)),
            codigo,
            nome,
            sexo,
            email,
            celular,
            telefone: codigo % 3 ? telefone : null,
            idade: idadeDe(vizinho),
          };
        });
      return [
        { ...SEDE, id: 1, icone: IGREJA, nome: pessoa.nomeIgreja },
        { ...lugar, id: 2, icone: GRUPO, posicao: JSON.stringify(posicao), nome: grupoDe(CodigoPG).descPG },
        ...vizinhos,
      ];
    },

    'POST EnviarConvitePG': ({ pessoa, consulta: { CodigoPG, CodigoPessoa } }) => {
      soLider(pessoa, CodigoPG);
      const { codigo } = pessoaDe(CodigoPessoa);
      // A link to whichever group counts, whatever its situation, so a person can be invited only
      // while they have none.
      if (vinculos.some(({ codPessoa }) => codPessoa === codigo)) {
        throw new Recusa(400, 'Esta pessoa já participa de um grupo ou já foi convidada.');
      }
      vincular(CodigoPG, codigo, 'I');
      // `vincular` has just added the link at the end with a null invitation date, so the last
      // element is the one to date. Nothing may be added between the two calls.
      Object.assign(vinculos[vinculos.length - 1], { dataConvite: new Date().toISOString() });
      return '';
    },
  };
};
