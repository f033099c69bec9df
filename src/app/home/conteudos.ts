/** The value of `origem` for content of the convention; everything else is a church's own. */
export const DA_CONVENCAO = 2;

export type TipoDestaque = 'Audio' | 'Video' | 'Boletim' | 'Devocional' | 'Campanha' | 'Evento' | 'Ensino';

/** One slide of the home screen's carousel; `codigo` is that of the item to which it points. */
export interface MediaDestaque {
  codigo: number;
  tipo: TipoDestaque;
  titulo: string;
  url?: string;
  /** For "Boletim" a path in the portal's assets (`getUrlAssets`), for every other kind a complete address. */
  urlThumbnail?: string;
  origem: number;
}

/** A video or an audio item. */
export interface ConteudoMedia {
  codigo: number;
  /** "Video" or "Audio" in lists; "embedded" when `url` holds the HTML of a player. */
  tipo?: string;
  titulo: string;
  descricao?: string;
  url?: string;
  urlThumbnail?: string;
  /** HTML with the video platform's player. */
  youtubeIframe?: string;
  origem: number;
}

/** A news item. Its addresses are paths in the portal's assets (`getUrlAssets`). */
export interface BoletimEletronico {
  codigo: number;
  /** News items have no type; a row with one is something else and is not listed. */
  tipo?: string;
  /** The title of the news item. */
  descricao: string;
  data?: string;
  urlThumbnail?: string;
  mensagem?: string;
  urlBoletim?: string;
  origem: number;
}

export interface AgendamentoTransmissaoAoVivo {
  mostrarAoVivo: boolean;
  titulo?: string | null;
  idYoutubeCanal?: string | null;
  youtubeLiveUrl?: string | null;
}
