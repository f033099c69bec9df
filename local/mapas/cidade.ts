import L from 'leaflet';

export type Ponto = [latitude: number, longitude: number];

/** The centre of the drawn town: the position that maps show when they know no other. */
const CENTRO: Ponto = [-23.5505, -46.6333];
const RAIO = 0.04;
const QUARTEIRAO = 0.0025;
/** How far the streets reach from the centre, in multiples of `RAIO`. */
const BORDA = 3;

const em = (norte: number, leste: number): Ponto => [CENTRO[0] + norte * RAIO, CENTRO[1] + leste * RAIO];

const AVENIDAS: Ponto[][] = [
  [em(-BORDA, -1.4), em(-1, -0.62), em(-0.3, -0.2), em(0.35, 0.1), em(1, 0.25), em(BORDA, 0.1)],
  [em(0.6, -BORDA), em(0.3, -1), em(0.1, -0.4), em(0.15, 0.3), em(-0.1, 1), em(0.2, BORDA)],
  [em(-0.8, -BORDA), em(-0.62, 0), em(-0.9, BORDA)],
];
const RIO: Ponto[] = [
  em(BORDA, -1.6),
  em(1, -0.75),
  em(0.62, -0.5),
  em(0.6, 0),
  em(0.72, 0.45),
  em(0.45, 1),
  em(0.7, BORDA),
];
const PARQUES: Ponto[][] = [
  [em(0.1, 0.45), em(0.32, 0.5), em(0.3, 0.78), em(0.05, 0.7)],
  [em(-0.4, -0.75), em(-0.15, -0.8), em(-0.12, -0.55), em(-0.38, -0.5)],
  [em(-0.5, 0.3), em(-0.36, 0.32), em(-0.38, 0.46), em(-0.52, 0.42)],
];
const BAIRROS: [nome: string, onde: Ponto][] = [
  ['Centro', em(0.02, -0.05)],
  ['Vila Nova Esperança', em(-0.45, 0)],
  ['Jardim das Acácias', em(0.4, -0.3)],
  ['Alto da Colina', em(-0.25, 0.6)],
];

/** The slope of the streets: they don't run exactly north and east. */
const INCLINACAO = 0.2 / (2 * BORDA);

/** A route along the streets: to the nearest one, around one corner, and to the destination. */
export function caminho(de: Ponto, ate: Ponto): Ponto[] {
  const passo = QUARTEIRAO / RAIO;
  const rua = (onde: number, primeira: number) => Math.round((onde - primeira) / passo) * passo + primeira;
  // Turns a position into coordinates along the sloping streets; `noMapa` turns them back.
  const naGrade = ([latitude, longitude]: Ponto) => {
    const [norte, leste] = [(latitude - CENTRO[0]) / RAIO, (longitude - CENTRO[1]) / RAIO];
    return { norte: norte - leste * INCLINACAO, leste: leste + norte * INCLINACAO };
  };
  const noMapa = (norte: number, leste: number) => {
    const escala = 1 + INCLINACAO ** 2;
    return em((norte + leste * INCLINACAO) / escala, (leste - norte * INCLINACAO) / escala);
  };
  const [inicio, fim] = [naGrade(de), naGrade(ate)];
  const ruaDoInicio = rua(inicio.norte, 0.1 - BORDA);
  const ruaDoFim = rua(fim.leste, -0.1 - BORDA);
  return [de, noMapa(ruaDoInicio, inicio.leste), noMapa(ruaDoInicio, ruaDoFim), noMapa(fim.norte, ruaDoFim), ate];
}

/** The small town of the church, drawn: streets, a river, parks and the names of its districts. */
export function desenharCidade(mapa: L.Map): void {
  const renderer = L.canvas({ padding: 0.5 });
  const linha = (pontos: Ponto[] | Ponto[][], color: string, weight: number) =>
    L.polyline(pontos, { renderer, color, weight, interactive: false }).addTo(mapa);

  const passos = Array.from(
    { length: (2 * BORDA * RAIO) / QUARTEIRAO + 1 },
    (_, passo) => (passo * QUARTEIRAO) / RAIO - BORDA,
  );
  linha(
    passos.flatMap((passo) => [
      [em(passo, -BORDA), em(passo + 0.2, BORDA)],
      [em(-BORDA, passo), em(BORDA, passo - 0.2)],
    ]),
    '#ffffff',
    3,
  );
  PARQUES.forEach((parque) =>
    L.polygon(parque, { renderer, color: '#b9dcae', fillColor: '#c8e6bd', fillOpacity: 1, interactive: false }).addTo(
      mapa,
    ),
  );
  linha(RIO, '#9fcbe8', 14);
  linha(AVENIDAS, '#e3c46c', 9);
  linha(AVENIDAS, '#fff3c9', 6);
  BAIRROS.forEach(([nome, onde]) => {
    const icon = L.divIcon({ html: nome, className: 'bairro', iconSize: [160, 20] });
    L.marker(onde, { icon, interactive: false, keyboard: false }).addTo(mapa);
  });
}
