import type { Familia } from './familias.ts';
import { moradaDe } from './lugares-dos-grupos.ts';
import type { Pessoa } from './pessoas.ts';
import { OFICIOS } from './oficios.ts';
import { PorPessoa } from './por-pessoa.ts';

type Registro = Record<string, unknown>;

const MORADA_DE_MARINA: Registro = {
  cep: '01310100',
  endereco: 'Avenida Paulista',
  numero: '1578',
  complemento: 'Condomínio Edifício Jardim das Acácias, bloco B, apartamento 142',
  bairro: 'Bela Vista',
  cidade: 'São Paulo',
  uf: 'SP',
};

const MARINA: Registro = {
  apelido: 'Nina',
  doador: true,
  tipoSanguineo: 'O-',
  codEscolaridade: 7,
  natural: 'São José do Vale do Rio Preto',
  rg: '32.145.876-9',
  cpf: '529.982.247-25',
  telefone: '(11) 3284-1907',
  telefoneRecado: '(11) 3284-1907 / 3284-1908',
  recado: 'Dona Cida (mãe)',
  faceBook: 'https://redesocial.example/marina.duarte.prado',
  // The application has no fields for these, but must send them back with the rest.
  dataBatismo: '2008-12-07T00:00:00',
  codGrupoFamiliar: 57,
  observacaoSecretaria: 'Carta de transferência arquivada.',
};

/** What everybody but Marina lets others see; Marina has not chosen yet. */
const privacidadeAlheia = (codPessoa: number): Registro => ({
  autorizoNews: codPessoa % 6 > 0,
  mostrarCelularPessoal: codPessoa % 7 > 0,
  mostrarTelefonePessoal: codPessoa % 4 > 1,
  mostrarEmailPessoal: codPessoa % 5 > 1,
  divulgarProfissao: !!OFICIOS[codPessoa],
  mostrarNomeEmpresa: true,
  mostrarEmailProfissional: codPessoa % 3 > 0,
  mostrarTelefoneProfissional: true,
  mostrarCelularProfissional: codPessoa % 5 > 0,
  mostrarHTTPProfissional: true,
});

/** The personal data and privacy settings of each person. Whoever comes later has only what they or others write. */
export function criarCadastros(pessoas: Pessoa[], familias: Familia[]) {
  const conhecidas = new Set(pessoas);
  /** A family lives in one house. */
  const casaDe = (codigo: number) => {
    const familia = familias.find(({ pais, filhos }) => [...pais, ...filhos].includes(codigo));
    const [morador] = familia?.pais ?? [codigo];
    return morador === pessoas[0].codigo ? MORADA_DE_MARINA : moradaDe(morador);
  };
  return {
    /** Uploaded files by name; they are served under "/arquivos/enviados/". */
    enviados: new Map<string, Buffer>(),
    cadastros: new PorPessoa<Registro>((codigo) => {
      const pessoa = pessoas.find((candidata) => candidata.codigo === codigo);
      return {
        codigo,
        codIgreja: pessoa?.codIgreja,
        nome: pessoa?.nome,
        sexo: pessoa?.sexo,
        dataNascimento: pessoa?.dataNascimento ? `${pessoa.dataNascimento.slice(0, 10)}T00:00:00Z` : null,
        doador: false,
        celular: pessoa?.celular,
        email: pessoa?.email,
        ...(pessoa &&
          conhecidas.has(pessoa) && {
            telefone: `(11) 3${String(codigo * 7919).slice(-3)}-${String(codigo * 6037).slice(-4)}`,
            ...casaDe(codigo),
          }),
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
      ...(codPessoa !== pessoas[0].codigo && privacidadeAlheia(codPessoa)),
    })),
  };
}
