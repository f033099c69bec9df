/** What the service says of the church's portal, for the person who asks: start page, texts and feature flags. */
export interface ConfiguracoesPortal {
  paginaInicial?: string;
  loginObrigatorio?: boolean;
  podeAutoCadastro?: boolean;
  urlLogoIgreja?: string;
  urlBaseUpload?: string;
  urlBaseAssets?: string;
  inscricaoApp?: boolean;
  linkStores?: { googlePlay?: string; appleStore?: string };
  permitirAlterarFoto?: boolean;
  editarIgrejaEmPerfil?: boolean;
  /** Days before a celebration from which places can be reserved, and the hour of the first of them. */
  qtDiasDivulgarCulto?: number;
  horaLiberacaoReserva?: string;
  textoReservaVagas?: string;
  /** The church's own page, and its colour. */
  institucional?: string;
  institucionalCorBackground?: string;
  /** Feature flags ("podeEventos"), menu texts ("descEventos") and the settings of single areas. */
  [nome: string]: unknown;
}
