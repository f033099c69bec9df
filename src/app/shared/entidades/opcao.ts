/** One entry of a pick list as the service sends it; `itensDaLista` makes the list of a field of it. */
export interface Opcao {
  codigo: number;
  descricao: string;
}
