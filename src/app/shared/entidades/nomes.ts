interface Nomes {
  nome: string;
  nomeAbreviado: string;
}

/** Gives somebody whose record has only one of these names that one as the other too, so that no card is without a name. */
export const comNomes = <T extends Nomes>(pessoa: T): T => ({
  ...pessoa,
  nome: pessoa.nome || pessoa.nomeAbreviado,
  nomeAbreviado: pessoa.nomeAbreviado || pessoa.nome,
});
