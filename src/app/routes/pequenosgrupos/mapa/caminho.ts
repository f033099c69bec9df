type Rota = google.maps.routes.Route;
type Onde = google.maps.LatLngLiteral | null | undefined;

/** The way by car between two addresses. It is null when there is none. */
export async function buscarCaminho(origin: string, destination: string): Promise<Rota | null> {
  const { Route } = await google.maps.importLibrary('routes');
  const { routes } = await Route.computeRoutes({
    origin,
    destination,
    travelMode: 'DRIVING',
    language: 'pt-BR',
    region: 'br',
    fields: ['path', 'legs', 'viewport', 'warnings'],
  });
  return routes?.[0] ?? null;
}

/** What a driver reads of it. */
export function textosDoCaminho({ legs = [], warnings = [] }: Rota) {
  const total = legs[0]?.localizedValues;
  return {
    resumo: [[total?.distance, total?.duration].filter(Boolean).join(' · '), ...warnings].filter(Boolean),
    passos: legs
      .flatMap(({ steps }) => steps)
      .map(({ instructions, localizedValues }) => ({ instrucao: instructions, distancia: localizedValues?.distance }))
      .filter(({ instrucao }) => instrucao),
  };
}

/** Draws it with a marker at both ends, and shows all of it. The returned function removes it from the map. */
export function desenharCaminho(rota: Rota, map: google.maps.Map, origem: string, destino: string): () => void {
  const { legs = [], viewport } = rota;
  const ponta = (label: string, title: string, onde: Onde) =>
    new google.maps.Marker({ map, label, title, position: onde && { lat: onde.lat, lng: onde.lng } });
  // The map is always light, but the line would take its colours from the phone.
  const linhas = rota.createPolylines({ colorScheme: 'LIGHT' });
  linhas.forEach((linha) => linha.setMap(map));
  const pontas = [ponta('A', origem, legs.at(0)?.startLocation), ponta('B', destino, legs.at(-1)?.endLocation)];
  // In a window that is still opening, the map has no size yet, and would ignore what it is to show.
  const tamanho = new ResizeObserver(([{ contentRect }]) => {
    if (viewport && contentRect.height) {
      map.fitBounds(viewport);
      tamanho.disconnect();
    }
  });
  tamanho.observe(map.getDiv());
  return () => {
    tamanho.disconnect();
    [...linhas, ...pontas].forEach((desenhado) => desenhado.setMap(null));
  };
}
