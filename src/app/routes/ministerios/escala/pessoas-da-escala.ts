import { PessoaEscala } from './escala.service';

/** A person on the leader's screen. Only the service knows which of its codes stands for somebody, so it takes the name. */
export interface PessoaNaTela extends PessoaEscala {
  /** How many people of this name come before. */
  homonimosAntes: number;
}

export const comHomonimos = (pessoas: PessoaEscala[] | null): PessoaNaTela[] =>
  (pessoas ?? []).map((pessoa, posicao, todas) => ({
    ...pessoa,
    homonimosAntes: todas.slice(0, posicao).filter(({ nome }) => nome === pessoa.nome).length,
  }));
