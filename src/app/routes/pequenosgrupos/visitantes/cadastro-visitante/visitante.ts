import { Validators } from '@angular/forms';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';

/** A child who comes with the visitor. */
export interface Filho {
  nome: string;
  sexo: string;
  dataNascimento: string;
  codParentesco: number | null;
  restricoes: string | null;
}

/** The record as the service wants it. The screen shows only a part of it. */
export interface Visitante {
  /** The code of an existing person, or 0 for a new one. */
  codigo: number;
  codIgreja: number;
  nome: string | null;
  sexo: string | null;
  dataNascimento: string | null;
  celular: string | null;
  email: string | null;
  codComoSoube: number | null;
  telefone: string | null;
  codEstadoCivil: number | null;
  cep: string | null;
  endereco: string | null;
  numero: string | number | null;
  complemento: string | null;
  bairro: string | null;
  cidade: string | null;
  uf: string | null;
  /** True while the search for an existing person is on view. */
  mostrarPesquisaNome: boolean;
  pesquisa: string | null;
  apelido: string | null;
  nomeResponsavel: string | null;
  codResponsavel: number | null;
  dataCadastro: Date | null;
  dataDecisao: Date | null;
  itensTipoDecisao: string;
  parentes: Filho[];
  codLocalDecisao: number | null;
  origem: number | null;
}

const VAZIOS = [
  'celular',
  'email',
  'codComoSoube',
  'telefone',
  'codEstadoCivil',
  'cep',
  'endereco',
  'numero',
  'complemento',
  'bairro',
  'cidade',
  'uf',
  'pesquisa',
  'apelido',
  'nomeResponsavel',
  'codResponsavel',
  'dataCadastro',
  'dataDecisao',
  'codLocalDecisao',
  'origem',
] satisfies (keyof Visitante)[];

export const formularioDoVisitante = () =>
  new OrvFormGroup<Visitante>({
    codigo: new InitControl(0),
    codIgreja: new InitControl(),
    nome: new InitControl(null, [Validators.required]),
    sexo: new InitControl(null, [Validators.required]),
    dataNascimento: new InitControl(null, [Validators.required]),
    mostrarPesquisaNome: new InitControl(false),
    itensTipoDecisao: new InitControl(''),
    parentes: new InitControl([]),
    ...Object.fromEntries(VAZIOS.map((nome) => [nome, new InitControl()])),
  });
