import L from 'leaflet';
import { caminho, type Ponto } from './cidade.ts';

/** The server that delivered this script also knows the positions of addresses. */
const ORIGEM = new URL((document.currentScript as HTMLScriptElement).src).origin;

interface Rota {
  pontos: Ponto[];
  origin: string;
  destination: string;
}

async function localizar(endereco: string): Promise<Ponto> {
  const resposta = await fetch(`${ORIGEM}/maps/api/geocode/json?address=${encodeURIComponent(endereco)}`);
  const { results } = await resposta.json();
  if (!results.length) {
    throw new Error(`DIRECTIONS_ROUTE: NOT_FOUND: ${endereco}`);
  }
  const { lat, lng } = results[0].geometry.location;
  return [lat, lng];
}

export class DirectionsService {
  async route({ origin, destination }: Rota): Promise<Rota> {
    const [de, ate] = await Promise.all([localizar(origin), localizar(destination)]);
    return { origin, destination, pontos: caminho(de, ate) };
  }
}

/** Draws a route on the map and lists its steps in the panel. */
export class DirectionsRenderer {
  readonly #desenho = L.featureGroup();
  readonly #painel: HTMLElement;
  #mapa?: { tela: L.Map } | null;

  constructor({ map, panel }: { map: { tela: L.Map }; panel: HTMLElement }) {
    this.#mapa = map;
    this.#painel = panel;
  }
  setMap(mapa: { tela: L.Map } | null) {
    this.#mapa = mapa;
    this.#desenho.remove();
  }
  setPanel = (painel: HTMLElement | null) => void (painel ?? this.#painel.replaceChildren());
  setDirections({ pontos, origin, destination }: Rota) {
    if (!this.#mapa) {
      return;
    }
    const ponta = (onde: Ponto, letra: string) =>
      L.marker(onde, {
        title: letra,
        icon: L.divIcon({ html: letra, className: 'ponta-da-rota', iconSize: [26, 26] }),
      });
    this.#desenho.clearLayers();
    this.#desenho
      .addLayer(L.polyline(pontos, { color: '#1a5fd0', weight: 6, opacity: 0.8 }))
      .addLayer(ponta(pontos[0], 'A'))
      .addLayer(ponta(pontos[pontos.length - 1], 'B'))
      .addTo(this.#mapa.tela);
    this.#mapa.tela.fitBounds(this.#desenho.getBounds(), { padding: [30, 30] });
    this.#painel.replaceChildren(
      linha('strong', `A  ${origin}`),
      this.#passos(pontos),
      linha('strong', `B  ${destination}`),
    );
  }
  #passos(pontos: Ponto[]) {
    const lista = document.createElement('ol');
    pontos.slice(1).forEach((ponto, indice) => {
      const metros = Math.round(L.latLng(pontos[indice]).distanceTo(ponto) / 10) * 10;
      const [norte, leste] = [ponto[0] - pontos[indice][0], ponto[1] - pontos[indice][1]];
      const rumo = Math.abs(norte) > Math.abs(leste) ? (norte > 0 ? 'norte' : 'sul') : leste > 0 ? 'leste' : 'oeste';
      if (metros) {
        lista.append(linha('li', `Siga para o ${rumo} por ${metros.toLocaleString('pt-BR')} m`));
      }
    });
    return lista;
  }
}

function linha(tipo: 'li' | 'strong', textContent: string): HTMLElement {
  return Object.assign(document.createElement(tipo), { textContent });
}
