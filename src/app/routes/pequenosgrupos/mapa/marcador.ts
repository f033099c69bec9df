import type * as agrupamento from '@googlemaps/markerclusterer';

declare global {
  interface Window {
    /** The maps kit, and what gathers its markers: `KitDeMapasService` loads them. */
    google?: { maps?: unknown };
    markerClusterer?: typeof agrupamento;
  }
}

export interface Posicao {
  lat: number;
  lng: number;
}

export interface Marcador<T = unknown> {
  posicao: Posicao;
  titulo: string;
  /** A picture of assets/mapa, without its ending. */
  icone: string;
  /** Never gathered with its neighbours. */
  sozinho?: boolean;
  /** What the marker stands for. */
  de: T;
}

/** The service writes a position as a JSON list, latitude first; nothing for a text that is none. */
export function lerPosicao(texto: string | null | undefined): Posicao | undefined {
  const [, lat, lng] = /^\s*\[\s*(-?[\d.]+)\s*,\s*(-?[\d.]+)\s*\]\s*$/.exec(texto ?? '')?.map(Number) ?? [];
  return Number.isFinite(lat) && Number.isFinite(lng) ? { lat, lng } : undefined;
}

/**
 * A marker for each place that says where it is; it stands for all places whose positions are written alike. `mostrar`
 * tells how a place looks, and learns which others stand there.
 */
export function marcadoresDosLugares<T extends { posicao?: string | null }>(
  lugares: T[],
  mostrar: (lugar: T, juntos: T[]) => Pick<Marcador, 'icone' | 'titulo' | 'sozinho'>,
): Marcador<T[]>[] {
  return lugares.flatMap((lugar) => {
    const posicao = lerPosicao(lugar.posicao);
    const juntos = lugares.filter((outro) => outro.posicao === lugar.posicao);
    return posicao ? { ...mostrar(lugar, juntos), posicao, de: juntos } : [];
  });
}
