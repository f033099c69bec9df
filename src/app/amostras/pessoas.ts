export const PESSOAS = Array.from({ length: 300 }, (_, indice) => ({
  codigo: indice + 1,
  nome: `Participante número ${indice + 1}`,
}));
