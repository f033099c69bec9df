/** Random choices that are the same at every start, so that tests can rely on them. */
export interface Sorteio {
  /** A whole number between the two, both included. */
  numero(menor: number, maior: number): number;
  um<T>(lista: readonly T[]): T;
}

export function criarSorteio(semente: number): Sorteio {
  let estado = semente;
  const numero = (menor: number, maior: number) => {
    estado = (estado * 48271) % 2147483647;
    return menor + (estado % (maior - menor + 1));
  };
  return { numero, um: (lista) => lista[numero(0, lista.length - 1)] };
}
