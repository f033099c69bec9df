import { PessoaEscala } from './escala.service';

/**
 * A person on the leader's screen. No code in these rows is sure to be the person's, so they are told apart by name, and people
 * of the same name by their order.
 */
export interface PessoaNaTela extends PessoaEscala {
  /** How many people of this name come before. */
  homonimosAntes: number;
}

export const comHomonimos = (pessoas: PessoaEscala[] | null): PessoaNaTela[] =>
  (pessoas ?? []).map((pessoa, posicao, todas) => ({
    ...pessoa,
    homonimosAntes: todas.slice(0, posicao).filter(({ nome }) => nome === pessoa.nome).length,
  }));
