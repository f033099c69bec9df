import type { Pessoa } from './pessoas.ts';
import { PorPessoa } from './por-pessoa.ts';

type Registro = Record<string, unknown>;

const MARINA: Registro = {
  apelido: 'Nina',
  doador: true,
  tipoSanguineo: 'O-',
  codEscolaridade: 7,
  natural: 'São José do Vale do Rio Preto',
  rg: '32.145.876-9',
  cpf: '529.982.247-25',
  cep: '01310100',
  endereco: 'Avenida Paulista',
  numero: '1578',
  complemento: 'Condomínio Edifício Jardim das Acácias, bloco B, apartamento 142',
  bairro: 'Bela Vista',
  cidade: 'São Paulo',
  uf: 'SP',
  telefone: '(11) 3251-5644',
  telefoneRecado: '(11) 3251-5644 / 3251-5645',
  recado: 'Dona Cida (mãe)',
  faceBook: 'https://redesocial.example/marina.duarte.prado',
  // The application does not know these; they must come back with the rest.
  dataBatismo: '2008-12-07T00:00:00',
  codGrupoFamiliar: 57,
  observacaoSecretaria: 'Carta de transferência arquivada.',
};

/** The personal data and privacy settings of each person. */
export function criarCadastros(pessoas: Pessoa[]) {
  return {
    /** Photos that were sent, by file name; they are served beside the others. */
    enviados: new Map<string, Buffer>(),
    cadastros: new PorPessoa<Registro>((codigo) => {
      const pessoa = pessoas.find((candidata) => candidata.codigo === codigo);
      return {
        codigo,
        codIgreja: pessoa?.codIgreja,
        nome: pessoa?.nome,
        sexo: pessoa?.sexo,
        dataNascimento: pessoa && `${pessoa.dataNascimento}T00:00:00Z`,
        doador: false,
        celular: pessoa?.celular,
        email: pessoa?.email,
        ...(codigo === pessoas[0].codigo && MARINA),
      };
    }),
    privacidades: new PorPessoa<Registro>((codPessoa) => ({
      codPessoa,
      notificacaoComentarioEmail: true,
      autorizoNews: true,
      mostrarDataNascimento: true,
      mostrarCelularPessoal: true,
      idioma: 'pt-BR',
    })),
  };
}
