/*
 * Prepares the personal records of members: family data, relatives, medical form, work and
 * vehicles. Each kind has its own PorPessoa store, which builds a person's record at the first
 * request and then keeps it. The builders read the lists of people and families at that moment, so
 * later changes to those lists do not reach a record already made. Marina's prepared data is laid
 * over the general fields, while the others start with what can be derived.
 */
import type { Familia } from './familias.ts';
import { OFICIOS } from './oficios.ts';
import type { Pessoa } from './pessoas.ts';
import { PorPessoa } from './por-pessoa.ts';

export interface Parente {
  codParente: number;
  codParentesco: number;
  descParentesco: string;
  /**
   * SIM for the spouse and children found through the family; the prepared relatives have NAO or
   * an empty string.
   */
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
  juntosDesde: '2015-11-21T00:00:00.000Z',
  pai: 'Sebastião Raimundo Duarte de Albuquerque Cavalcante Neto',
  mae: '',
  codFamilia: 57,
  dataAlteracao: '2025-02-03T10:15:00.000Z',
};

/** Her relatives who live elsewhere. */
const PARENTES: Parente[] = [
  { codParente: 125, codParentesco: 7, descParentesco: 'TIO-AVÔ POR PARTE DE MÃE', moraJunto: 'NAO' },
  { codParente: 130, codParentesco: 4, descParentesco: 'IRMÃO', moraJunto: '' },
];

const FICHA: Registro = {
  codPlanoDeSaude: 3,
  remedio: 'Losartana 50 mg pela manhã.\nNão pode tomar dipirona.',
  tipoRegistro: 'COMPLETO',
};

/**
 * For Marina these fields go over the general ones. Her code, 101, has no entry in OFICIOS, so the
 * two sources do not meet.
 */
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
  empTelefone: '(11) 3289-7730',
  empCelular: '',
  empTelefoneRecado: null,
  empRecado: null,
  empHttp: 'https://colegiomariaaparecida.example/professores/marina-duarte-prado',
  empEmail: 'marina.prado@colegio.example',
  euSeiFazer: 'Aulas de reforço de português e de redação, revisão de textos e contação de histórias.',
  divulgarProfissao: 'SIM',
};

export function criarRegistrosDoMembro(pessoas: Pessoa[], familias: Familia[]) {
  // Accepts undefined so that conjugeDe can pass on a failed search; no person matches it, and the
  // result is undefined too.
  const pessoaDe = (codPessoa?: number) => pessoas.find(({ codigo }) => codigo === codPessoa);
  // Looks only among the parents, so somebody who appears just as a child gets no family here, and
  // daCasa then returns an empty list.
  const familiaDe = (codPessoa: number) => familias.find(({ pais }) => pais.includes(codPessoa));
  const conjugeDe = (codPessoa: number) =>
    pessoaDe(familiaDe(codPessoa)?.pais.find((codConjuge) => codConjuge !== codPessoa));
  // The spouse comes first, then the children in the family's order. A child whose code is not
  // among the people is described as FILHO, since the sex cannot be read. Both kinds get moraJunto
  // at the end, in one place.
  const daCasa = (codPessoa: number): Parente[] => {
    const conjuge = conjugeDe(codPessoa);
    const filhos = familiaDe(codPessoa)?.filhos ?? [];
    return [
      ...(conjuge ? [{ codParente: conjuge.codigo, codParentesco: 1, descParentesco: 'CÔNJUGE' }] : []),
      ...filhos.map((codParente) => ({
        codParente,
        codParentesco: 2,
        descParentesco: pessoaDe(codParente)?.sexo === 'FEMININO' ? 'FILHA' : 'FILHO',
      })),
    ].map((parente) => ({ ...parente, moraJunto: 'SIM' }));
  };
  // Returns the constant itself, which callers spread into a new object. That is enough to protect
  // it because its values are all plain strings, numbers or nulls; PARENTES holds objects and
  // therefore needs structuredClone.
  const daMarina = (codPessoa: number, registro: Registro) => (codPessoa === MARINA ? registro : {});
  return {
    familias: new PorPessoa<Registro>((codPessoa) => {
      // Without a spouse the three fields about marriage are absent, not null, because spreading
      // undefined adds nothing.
      const conjuge = conjugeDe(codPessoa);
      return {
        codPessoa,
        sexo: pessoaDe(codPessoa)?.sexo,
        ...(conjuge && { codEstadoCivil: 2, nomeConjuge: conjuge.nome, codCompanheiro: conjuge.codigo }),
        ...daMarina(codPessoa, FAMILIA),
      };
    }),
    parentes: new PorPessoa<Parente[]>((codPessoa) => [
      ...daCasa(codPessoa),
      ...structuredClone(codPessoa === MARINA ? PARENTES : []),
    ]),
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
