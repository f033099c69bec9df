/*
 * Finds a route between two addresses and describes it in the form of the maps kit. computeRoutes
 * asks the local service for both positions, lets the drawn town lay the way along its streets,
 * and wraps the points in a Route. The getters and createPolylines then derive everything from
 * those same points.
 */
import L from 'leaflet';
import { caminho, type Ponto } from './cidade.ts';

/** The server that delivered this script also knows the positions of addresses. */
const ORIGEM = new URL((document.currentScript as HTMLScriptElement).src).origin;
/** What can be asked about a route here; the kit knows more. */
const CAMPOS = ['path', 'legs', 'viewport', 'warnings'];
/**
 * Turns length into duration, rounded up: 1000 m take 2.5 minutes and show as "3 min".
 */
const METROS_POR_MINUTO = 400;

async function localizar(endereco: string): Promise<Ponto | undefined> {
  const resposta = await fetch(`${ORIGEM}/maps/api/geocode/json?address=${encodeURIComponent(endereco)}`);
  const { results } = await resposta.json();
  const { lat, lng } = results[0]?.geometry.location ?? {};
  // An address that the service can't place comes with no results, so lat is undefined and so is
  // the answer; computeRoutes then returns an empty list of routes instead of failing.
  return lat && [lat, lng];
}

const onde = ([lat, lng]: Ponto) => ({ lat, lng, altitude: 0 });
const distancia = (metros: number) =>
  metros < 1000 ? `${metros} m` : `${(metros / 1000).toLocaleString('pt-BR', { maximumFractionDigits: 1 })} km`;

/** A way between two addresses. Like the kit's, it holds only the fields that were asked for, and builds them anew. */
export class Route {
  readonly #pontos: Ponto[];
  readonly #campos: string[];
  constructor(pontos: Ponto[], campos: string[]) {
    this.#pontos = pontos;
    this.#campos = campos;
  }

  static async computeRoutes(pedido: { origin: string; destination: string; fields?: string[] }) {
    const { origin, destination, fields = [] } = pedido;
    if (!origin || !destination || !fields.length || fields.some((campo) => !CAMPOS.includes(campo))) {
      throw new Error(`computeRoutes refuses ${JSON.stringify(pedido)}`);
    }
    const [de, ate] = await Promise.all([localizar(origin), localizar(destination)]);
    return { routes: de && ate ? [new Route(caminho(de, ate), fields)] : [] };
  }

  get path() {
    return this.#se('path', () => this.#pontos.map(onde));
  }
  get legs() {
    return this.#se('legs', () => [this.#trecho()]);
  }
  get viewport() {
    // Carries limites, the one property that the map's fitBounds reads.
    return this.#se('viewport', () => ({ limites: L.latLngBounds(this.#pontos) }));
  }
  get warnings() {
    return this.#se('warnings', () => []);
  }

  createPolylines() {
    // Reads through the getters, which give undefined for fields that were not asked for.
    if (!this.path && !this.legs) {
      throw new Error('createPolylines needs the field "path" or "legs"');
    }
    const linha = L.polyline(this.#pontos, { color: '#1a5fd0', weight: 6, opacity: 0.8 });
    return [{ setMap: (mapa: { tela: L.Map } | null) => void (mapa ? linha.addTo(mapa.tela) : linha.remove()) }];
  }

  #se<T>(campo: string, ler: () => T): T | undefined {
    return this.#campos.includes(campo) ? ler() : undefined;
  }

  #trecho() {
    const passos = this.#pontos.slice(1).flatMap((ate, indice) => {
      const de = this.#pontos[indice];
      // Rounds to tens of metres. A stretch under 5 m becomes 0 and is left out of the steps
      // below.
      const metros = Math.round(L.latLng(de).distanceTo(ate) / 10) * 10;
      const [norte, leste] = [ate[0] - de[0], ate[1] - de[1]];
      // The larger difference in degrees names the direction: 0.002 north and -0.001 east gives
      // "norte". A tie counts as east or west.
      const rumo = Math.abs(norte) > Math.abs(leste) ? (norte > 0 ? 'norte' : 'sul') : leste > 0 ? 'leste' : 'oeste';
      return metros ? { metros, instrucao: `Siga para o ${rumo}` } : [];
    });
    // Adds the rounded lengths, so the total agrees with the steps; with no steps left it is 0.
    const total = passos.reduce((soma, { metros }) => soma + metros, 0);
    return {
      startLocation: onde(this.#pontos[0]),
      endLocation: onde(this.#pontos[this.#pontos.length - 1]),
      localizedValues: { distance: distancia(total), duration: `${Math.ceil(total / METROS_POR_MINUTO)} min` },
      steps: passos.map(({ metros, instrucao }, indice) => ({
        instructions: indice < passos.length - 1 ? instrucao : `${instrucao}\nO destino estará à direita`,
        localizedValues: { distance: distancia(metros) },
      })),
    };
  }
}
