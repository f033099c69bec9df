import { OFICIOS } from './oficios.ts';
import type { Pessoa } from './pessoas.ts';
import { PorPessoa } from './por-pessoa.ts';

export interface Parente {
  codParente: number;
  codParentesco: number;
  descParentesco: string;
  moraJunto: string;
}

export interface Veiculo {
  placa: string;
  marca?: string | null;
  modelo?: string | null;
  cor?: string | null;
}

type Registro = Record<string, unknown>;

/** The demo member Marina has many records from the start; the others have only what they add. */
const MARINA = 101;

const FAMILIA: Registro = {
  codEstadoCivil: 2,
  juntosDesde: '2015-11-21T00:00:00.000Z',
  nomeConjuge: 'Diego Lopes Santos',
  codCompanheiro: 108,
  pai: 'Sebastião Raimundo Duarte de Albuquerque Cavalcante Neto',
  mae: '',
  codFamilia: 57,
  dataAlteracao: '2025-02-03T10:15:00.000Z',
};

const PARENTES: Parente[] = [
  { codParente: 108, codParentesco: 1, descParentesco: 'CÔNJUGE', moraJunto: 'SIM' },
  { codParente: 117, codParentesco: 2, descParentesco: 'FILHA', moraJunto: 'SIM' },
  { codParente: 125, codParentesco: 7, descParentesco: 'TIO-AVÔ POR PARTE DE MÃE', moraJunto: 'NAO' },
  { codParente: 130, codParentesco: 4, descParentesco: 'IRMÃO', moraJunto: '' },
];

const FICHA: Registro = {
  codPlanoDeSaude: 3,
  remedio: 'Losartana 50 mg pela manhã.\nNão pode tomar dipirona.',
  tipoRegistro: 'COMPLETO',
};

const PROFISSIONAL: Registro = {
  empNome: 'Colégio Municipal Professora Maria Aparecida dos Santos Figueiredo',
  descProfissao: 'PROFESSORA DO ENSINO FUNDAMENTAL',
  empCodProfissao: 14,
  empCep: '01310100',
  empEndereco: 'Avenida Paulista',
  empNumero: 1578,
  empComplemento: 'Bloco B, sala 12',
  empBairro: 'Bela Vista',
  empCidade: 'São Paulo',
  empUf: 'SP',
  empTelefone: '(11) 3251-5644',
  empCelular: '',
  empTelefoneRecado: null,
  empRecado: null,
  empHttp: 'https://colegiomariaaparecida.example/professores/marina-duarte-prado',
  empEmail: 'marina.prado@colegio.example',
  euSeiFazer: 'Aulas de reforço de português e de redação, revisão de textos e contação de histórias.',
  divulgarProfissao: 'SIM',
};

export function criarRegistrosDoMembro(pessoas: Pessoa[]) {
  const daMarina = (codPessoa: number, registro: Registro) => (codPessoa === MARINA ? registro : {});
  return {
    familias: new PorPessoa<Registro>((codPessoa) => ({
      codPessoa,
      sexo: pessoas.find(({ codigo }) => codigo === codPessoa)?.sexo,
      ...daMarina(codPessoa, FAMILIA),
    })),
    parentes: new PorPessoa<Parente[]>((codPessoa) => (codPessoa === MARINA ? structuredClone(PARENTES) : [])),
    fichasMedicas: new PorPessoa<Registro>((codPessoa) => ({
      codPessoa,
      itensDeficiencia: '',
      itensProblemaSaude: codPessoa === MARINA ? '2,9' : '',
      ...daMarina(codPessoa, FICHA),
    })),
    profissionais: new PorPessoa<Registro>((codPessoa) => ({
      codPessoa,
      itensHabilidade: codPessoa === MARINA ? '3,7' : '',
      ...OFICIOS[codPessoa],
      ...daMarina(codPessoa, PROFISSIONAL),
    })),
    veiculos: new PorPessoa<Veiculo[]>((codPessoa) =>
      codPessoa === MARINA
        ? [
            { placa: 'FGH4D21', marca: 'Volkswagen', modelo: 'Fox 1.6', cor: 'Prata' },
            {
              placa: 'BRA2E19',
              marca: 'Mercedes-Benz do Brasil',
              modelo: 'Sprinter 416 Minibus Executivo Teto Alto 2.2 Diesel',
              cor: 'Branco perolizado com faixas',
            },
            { placa: 'CDE1234', marca: null, modelo: 'Carretinha', cor: null },
          ]
        : [],
    ),
  };
}
