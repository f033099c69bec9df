/*
 * Runs in the page as a script and puts a google.maps object on the window, whose classes wrap
 * Leaflet. Map moves and marker clicks in Leaflet are passed on through the event registry, where
 * the application listens. On loading, the script adds its styles and an empty maps object; after
 * a short wait it may add importLibrary and call the page's callback. Classes appear in maps only
 * when their library is imported.
 */
import L from 'leaflet';
import { desenharCidade } from './cidade.ts';
import { event, Objeto } from './eventos.ts';
import { Route } from './rota.ts';

/** The style sheet of leaflet, which `kit-de-mapas.ts` inserts when it builds this script. */
declare const ESTILO_DO_LEAFLET: string;

const ESTILO = `${ESTILO_DO_LEAFLET}
  .leaflet-container { background: #e9e7df; font: inherit; }
  .bairro { color: #6b6558; font-size: 12px; font-weight: 600; text-align: center; text-shadow: 0 0 3px #fff; }
  .marca { display: grid; place-items: center; }
  .marca > * { grid-area: 1 / 1; }
  .ponta-da-rota { border-radius: 50%; background: #1a5fd0; color: #fff; font-weight: 700; line-height: 26px; text-align: center; }`;

interface Coordenadas {
  lat: number;
  lng: number;
}

class LatLng {
  readonly #onde: L.LatLng;
  constructor(onde: Coordenadas | LatLng) {
    this.#onde = onde instanceof LatLng ? onde.#onde : L.latLng(onde.lat, onde.lng);
  }
  lat = () => this.#onde.lat;
  lng = () => this.#onde.lng;
  toJSON = (): Coordenadas => ({ lat: this.lat(), lng: this.lng() });
}

/**
 * Undefined corners are skipped, and without any corner the bounds stay empty until extend is
 * called.
 */
class LatLngBounds {
  readonly limites = L.latLngBounds([]);
  constructor(...cantos: (LatLng | undefined)[]) {
    cantos.forEach((canto) => canto && this.extend(canto));
  }
  extend(ponto: LatLng) {
    this.limites.extend(ponto.toJSON());
    return this;
  }
  getCenter = () => new LatLng(this.limites.getCenter());
}

class Mapa extends Objeto {
  readonly tela: L.Map;
  constructor(area: HTMLElement, opcoes: { center?: Coordenadas; zoom?: number }) {
    super();
    this.tela = L.map(area, { attributionControl: false, zoomControl: false, minZoom: 12, maxZoom: 19 });
    L.control.zoom({ position: 'bottomright' }).addTo(this.tela);
    this.tela.on('moveend', () => event.trigger(this, 'idle'));
    this.setOptions(opcoes);
    // Leaflet remembers the size of its container, so without a new measurement an area that grows
    // or is shown later would stay partly undrawn.
    new ResizeObserver(() => this.tela.invalidateSize()).observe(area);
  }
  setOptions({ center, zoom }: { center?: Coordenadas; zoom?: number }) {
    if (center && zoom) {
      // Must be read before setView, which gives the map its zoom. The town is thus drawn once,
      // when this call sets the first view, and later calls just move the map.
      const nova = !this.getProjection();
      this.tela.setView(center, zoom, { animate: false });
      if (nova) {
        desenharCidade(this.tela);
      }
    }
  }
  getDiv = () => this.tela.getContainer();
  getZoom = (): number | undefined => this.tela.getZoom();
  /** Undefined until the map has a centre: by this the clustering package knows that it can draw. */
  getProjection = () => (this.getZoom() === undefined ? undefined : {});
  fitBounds = ({ limites }: LatLngBounds) => void this.tela.fitBounds(limites, { padding: [40, 40] });
}

interface Imagem {
  url: string;
  scaledSize: Point;
  anchor?: Point;
}

class Point {
  readonly x: number;
  readonly y: number;
  constructor(x: number, y: number) {
    this.x = x;
    this.y = y;
  }
}

class Marker extends Objeto {
  static readonly MAX_ZINDEX = 1_000_000;
  readonly #desenho: L.Marker;
  readonly #onde: LatLng;

  constructor(opcoes: {
    position: Coordenadas | LatLng;
    title: string;
    icon?: Imagem;
    label?: string | { text: string; color: string };
    zIndex?: number;
    map?: Mapa;
  }) {
    super();
    const { position, title, icon, label, zIndex, map } = opcoes;
    this.#onde = new LatLng(position);
    // Without an icon the marker is a circle of 26 pixels, equal to the line height of its style,
    // which centres the label vertically.
    const { x, y } = icon?.scaledSize ?? { x: 26, y: 26 };
    const html = document.createElement('div');
    html.className = icon ? 'marca' : 'ponta-da-rota';
    if (icon) {
      html.append(Object.assign(new Image(x, y), { src: icon.url, alt: title }));
    }
    if (typeof label === 'string') {
      html.append(label);
    } else if (label) {
      const texto = Object.assign(document.createElement('strong'), { textContent: label.text });
      texto.style.color = label.color;
      html.append(texto);
    }
    // The default anchor is the middle of the bottom edge: a marker of 26 by 26 is anchored at
    // [13, 26], so its lower edge touches the position.
    this.#desenho = L.marker(this.#onde.toJSON(), {
      title,
      zIndexOffset: zIndex,
      icon: L.divIcon({
        html,
        className: '',
        iconSize: [x, y],
        iconAnchor: [icon?.anchor?.x ?? x / 2, icon?.anchor?.y ?? y],
      }),
    });
    this.#desenho.on('click', () => event.trigger(this, 'click'));
    this.setMap(map ?? null);
  }
  setMap(mapa: Mapa | null) {
    if (mapa) {
      this.#desenho.addTo(mapa.tela);
    } else {
      this.#desenho.remove();
    }
  }
  getPosition = () => this.#onde;
  getVisible = () => true;
}

class InfoWindow extends Objeto {
  readonly #janela: L.Popup;
  constructor({ content }: { content: HTMLElement }) {
    super();
    this.#janela = L.popup({ closeOnClick: false, maxWidth: 300, maxHeight: 400, offset: [0, -42] }).setContent(
      content,
    );
  }
  open({ map, anchor }: { map: Mapa; anchor: Marker }) {
    this.#janela.setLatLng(anchor.getPosition().toJSON()).openOn(map.tela);
    this.#janela.update(); // a window that is open already does not notice its new content
  }
  close = () => void this.#janela.remove();
}

/** The clustering package copies the methods with `for...in`, which does not find those of a class body. */
interface Camada {
  map: Mapa | null;
  onAdd(): void;
  onRemove(): void;
}
class OverlayView {}
Object.assign(OverlayView.prototype, {
  // The order matters: onRemove runs while this.map is still the old map, and onAdd once it is the
  // new one. Null only removes, and a layer that has no map yet skips the removal.
  setMap(this: Camada, mapa: Mapa | null) {
    if (this.map) {
      this.onRemove();
    }
    this.map = mapa;
    if (mapa) {
      this.onAdd();
    }
  },
  getMap(this: Camada) {
    return this.map;
  },
  getProjection: () => ({}),
});

document.head.append(Object.assign(document.createElement('style'), { textContent: ESTILO }));

/**
 * Size is Point under another name, so Marker reads an icon's width and height from x and y.
 */
const bibliotecas: Record<string, object> = {
  core: { event, LatLng, LatLngBounds, Point, Size: Point },
  maps: { InfoWindow, Map: Mapa, OverlayView },
  marker: { Marker },
  routes: { Route },
};
const maps = {};
Object.assign(window, { google: { maps } });

/** Brings the classes of a library, which from then on stand in `google.maps`, too. */
async function importLibrary(nome: string) {
  const biblioteca = bibliotecas[nome];
  // The routes library stands under its own name, as google.maps.routes.Route; the others add
  // their classes to maps directly. An unknown name adds nothing and gives undefined.
  Object.assign(maps, nome === 'routes' ? { routes: biblioteca } : biblioteca);
  return biblioteca;
}

// The kit is ready only some time after its script has loaded, and calls a function of the page then, if its address says so.
const pedido = new URL((document.currentScript as HTMLScriptElement).src).searchParams;
const callback = pedido.get('callback');
if (callback && pedido.get('loading') === 'async') {
  // importLibrary must be in place before the callback, which may use it at once.
  setTimeout(() => {
    Object.assign(maps, { importLibrary });
    Reflect.get(window, callback)();
  }, 50);
}
