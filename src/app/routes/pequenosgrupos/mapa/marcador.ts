import type * as agrupamento from '@googlemaps/markerclusterer';

declare global {
  interface Window {
    /** The maps kit and the library that groups its markers. `KitDeMapasService` loads both. */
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
  /** The file name of a picture in assets/mapa, without ".png". */
  icone: string;
  /** True for a marker that is always drawn by itself, however close others are. */
  sozinho?: boolean;
  /** The record that the marker stands for. */
  de: T;
}

/** Reads a position that the service writes as "[-25.4, -49.2]", latitude first. Any other text gives undefined. */
export function lerPosicao(texto: string | null | undefined): Posicao | undefined {
  const [, lat, lng] = /^\s*\[\s*(-?[\d.]+)\s*,\s*(-?[\d.]+)\s*\]\s*$/.exec(texto ?? '')?.map(Number) ?? [];
  return Number.isFinite(lat) && Number.isFinite(lng) ? { lat, lng } : undefined;
}

/**
 * Makes a marker for each place that has a position. The marker holds all places whose positions are written alike.
 * `mostrar` gives it its look, and is told which places it holds.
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
