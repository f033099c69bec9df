import { PessoaEscala } from './escala.service';

/** A person on the leader's screen, where `presenca` is the leader's mark. */
export interface PessoaNaTela extends PessoaEscala {
  /** The mark that the service held when it was asked. Missing after a lost answer. */
  lida?: boolean;
}

/** Whether the leader's mark is another than what was read. */
export const mudou = ({ presenca, lida }: PessoaNaTela) => !!presenca !== lida;

/**
 * The people to save: as the service holds them now, with what was changed here, as another leader may have saved
 * meanwhile.
 */
export function comMudancas(agora: PessoaEscala[], pessoas: PessoaNaTela[]): PessoaEscala[] {
  return agora.map((pessoa) => {
    // Only the service knows which of its codes stands for a person, so people of one name are told apart by their order.
    const xara = ({ nome }: PessoaEscala) => nome === pessoa.nome;
    const aqui = pessoas.filter(xara).at(agora.filter(xara).indexOf(pessoa));
    return aqui && mudou(aqui) ? { ...pessoa, presenca: aqui.presenca } : pessoa;
  });
}
