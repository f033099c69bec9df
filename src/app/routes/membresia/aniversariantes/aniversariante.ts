/** One row of the birthday lists. */
export interface Aniversariante {
  codigo: number;
  nome: string;
  urlFoto?: string | null;
  idade?: number | null;
  dataNascimento?: string | null;
  descPG?: string | null;
  /** The person was already greeted. */
  felicitacao?: boolean | null;
  celularPai?: string | null;
  celularMae?: string | null;
  celularAutorizado?: string | null;
  celularWhatsApp?: string | null;
  celular?: string | null;
}
