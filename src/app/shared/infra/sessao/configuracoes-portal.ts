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
  /** Places can be reserved from this many days before a celebration, and on that day only after the hour below. */
  qtDiasDivulgarCulto?: number;
  horaLiberacaoReserva?: string;
  textoReservaVagas?: string;
  /** HTML of the church's own page, and its background colour. */
  institucional?: string;
  institucionalCorBackground?: string;
  /** Feature flags ("podeEventos"), menu texts ("descEventos") and the settings of single areas. */
  [nome: string]: unknown;
}
