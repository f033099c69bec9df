/** One entry of a pick list as the service sends it; `itensDaLista` makes the items of a form field of them. */
export interface Opcao {
  codigo: number;
  descricao: string;
}
