/*
 * Keeps a person's data in two places: the shared pessoas record, which has the photo, mobile,
 * sex, birth date and password, and cadastros, which receives the submitted form. Saving the form
 * updates both, and reading it puts the photo of the person record over the stored form. Privacy
 * settings go to a store of their own, under the code of the person asking.
 */
import { arrolamentoDe } from '../../dados/pessoas.ts';
import { Recusa, type Area } from '../../pedido.ts';

/**
 * Splits only at commas with no space after them, so the postgraduate entry with its inner comma
 * stays whole. Codes follow the position, from 1 to 8, so a new entry in the middle would shift
 * the codes after it.
 */
const ESCOLARIDADES =
  'NÃO ALFABETIZADO,ENSINO FUNDAMENTAL INCOMPLETO,ENSINO FUNDAMENTAL COMPLETO,ENSINO MÉDIO INCOMPLETO,ENSINO MÉDIO COMPLETO,SUPERIOR INCOMPLETO,SUPERIOR COMPLETO,PÓS-GRADUAÇÃO (ESPECIALIZAÇÃO, MESTRADO OU DOUTORADO)'
    .split(/,(?! )/)
    .map((descricao, indice) => ({ codigo: indice + 1, descricao }));

/**
 * Codes come from the position here too, so 'Sede' is 1 and new churches belong at the end.
 */
const IGREJAS = ['Sede', 'Jardim das Flores', 'Vila Nova Esperança', 'Parque Residencial dos Ipês'].map(
  (nome, indice) => ({ codigo: indice + 1, nome: `Igreja Vereda Viva - ${nome}` }),
);

/** The real service sends addresses with stray spaces around them, so these have some too. */
const CEPS: Record<string, Record<'endereco' | 'bairro' | 'cidade' | 'uf', string>> = {
  '01310100': { endereco: 'Avenida Paulista ', bairro: ' Bela Vista', cidade: 'São Paulo ', uf: 'SP ' },
  '01001000': { endereco: 'Praça da Sé ', bairro: 'Sé', cidade: 'São Paulo', uf: 'SP' },
  '20040002': { endereco: 'Avenida Rio Branco', bairro: 'Centro ', cidade: 'Rio de Janeiro', uf: ' RJ' },
};

/** The answer to a successful write; the application must not depend on its wording. */
const GRAVADO = 'Registro gravado.';

/** Personal data, photo, privacy, password and member card. */
export const cadastroPessoal: Area = ({ pessoas, cadastros, privacidades, enviados }) => {
  // Takes numbers or text, since codes come from both bodies and queries. An unknown code ends the
  // request with a 400, so callers can use the result without a check.
  const pessoaDe = (codigo: unknown) => {
    const pessoa = pessoas.find((candidata) => candidata.codigo === Number(codigo));
    if (!pessoa) {
      throw new Recusa(400, 'Pessoa não localizada.');
    }
    return pessoa;
  };

  return {
    'GET ComboEscolaridade': () => ESCOLARIDADES,
    'GET ObterIgrejasAtivas': () => IGREJAS,
    'GET BuscarCep': ({ consulta: { cep } }) => CEPS[cep] ?? {},

    'GET BuscarDadosPessoais': ({ consulta: { CodigoPessoa } }) => ({
      ...cadastros.de(CodigoPessoa),
      urlFoto: pessoaDe(CodigoPessoa).urlFoto,
    }),
    'POST SalvarDadosPessoais': ({ corpo }) => {
      const pessoa = pessoaDe(corpo.codigo);
      const { celular, dataNascimento, sexo } = corpo;
      // Only the first ten characters of the date are kept: '1990-05-20T00:00:00' becomes
      // '1990-05-20'. A missing date leaves the current one in place.
      Object.assign(pessoa, { celular, sexo, dataNascimento: dataNascimento?.slice(0, 10) ?? pessoa.dataNascimento });
      // Comes after pessoaDe, so a form for an unknown person is refused before it is stored.
      cadastros.guardar(pessoa.codigo, corpo);
      return GRAVADO;
    },

    'GET BuscarFoto': ({ consulta: { codigoPessoa } }) => ({ urlFoto: pessoaDe(codigoPessoa).urlFoto }),
    'POST SalvarFoto': ({ corpo: { codigo, foto } }) => {
      // The number grows with the count of stored files, so a new photo gets a new name and link:
      // with four files stored, person 12 gets 12-5.jpg.
      const nome = `${codigo}-${enviados.size + 1}.jpg`;
      enviados.set(nome, Buffer.from(foto, 'base64'));
      pessoaDe(codigo).urlFoto = `enviados/${nome}`;
      return GRAVADO;
    },

    'GET BuscarConfiguracao': ({ pessoa }) => privacidades.de(pessoa.codigo),
    'POST SalvarConfiguracao': ({ pessoa, corpo }) => {
      privacidades.guardar(pessoa.codigo, corpo);
      return GRAVADO;
    },

    'POST AlterarSenha': ({ pessoa, corpo: { Senha } }) => {
      if (Senha.length < 4) {
        throw new Recusa(400, 'A senha precisa ter pelo menos 4 caracteres.');
      }
      pessoa.senha = Senha;
      return GRAVADO;
    },

    'GET ObterDadosCarteirinha': ({ consulta: { codigoPessoa } }) => {
      const pessoa = pessoaDe(codigoPessoa);
      const { nomeIgreja, lider } = pessoa;
      return {
        nomeIgreja,
        descArrolamento: arrolamentoDe(pessoa).descArrolamento,
        descFuncao: lider ? 'LÍDER DE CÉLULA' : 'MEMBRO',
      };
    },
  };
};
