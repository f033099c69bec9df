/** A member as the directory shows them: what their privacy settings hide comes empty. */
export interface ContatoMembro {
  codigo: number;
  nome: string;
  nomeIgreja?: string | null;
  celular?: string | null;
  celularWhatsApp?: string | null;
  telefone?: string | null;
  email?: string | null;
  /** The member accepts messages from others. */
  autorizoNews?: boolean;
}

export interface ContatoProfissional {
  codigo: number;
  nome: string;
  descProfissao?: string | null;
  empNome?: string | null;
  empCelular?: string | null;
  empCelularWhatsApp?: string | null;
  empTelefone?: string | null;
  empEmail?: string | null;
  empCidade?: string | null;
  empUf?: string | null;
  empHttp?: string | null;
  /** HTML. */
  euSeiFazer?: string | null;
}
