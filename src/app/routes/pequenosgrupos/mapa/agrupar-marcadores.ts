import type { MarkerClusterer, Renderer } from '@googlemaps/markerclusterer';
import { Marcador } from './marcador';

/** The highest zoom at which close markers are still drawn as one. */
const ZOOM_MAXIMO = 15;
const TAMANHO = 48;

/** Draws one marker for a group of them. Its picture depends on the number of digits in their count. */
const render: Renderer['render'] = ({ count, position }) =>
  new google.maps.Marker({
    position,
    title: `${count} lugares próximos`,
    label: { text: String(count), color: '#ffffff', fontWeight: '700' },
    icon: {
      url: `assets/mapa/agrupados${Math.min(String(count).length, 5)}.png`,
      scaledSize: new google.maps.Size(TAMANHO, TAMANHO),
      anchor: new google.maps.Point(TAMANHO / 2, TAMANHO / 2),
    },
    zIndex: Number(google.maps.Marker.MAX_ZINDEX) + count,
  });

/** Puts the markers on the map, close ones as one unless they are `sozinho`. The returned function removes them. */
export function agrupar(map: google.maps.Map, desenhados: Map<Marcador, google.maps.Marker>): () => void {
  const marcadores = [...desenhados];
  const sozinhos = marcadores.filter(([{ sozinho }]) => sozinho).map(([, desenhado]) => desenhado);
  const markers = marcadores.filter(([{ sozinho }]) => !sozinho).map(([, desenhado]) => desenhado);
  sozinhos.forEach((desenhado) => desenhado.setMap(map));
  const agrupados: MarkerClusterer | undefined =
    window.markerClusterer &&
    new window.markerClusterer.MarkerClusterer({
      map,
      markers,
      renderer: { render },
      algorithmOptions: { maxZoom: ZOOM_MAXIMO },
    });
  return () => {
    agrupados?.setMap(null);
    sozinhos.forEach((desenhado) => desenhado.setMap(null));
  };
}
