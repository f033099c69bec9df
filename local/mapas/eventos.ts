/**
 * Keeps listeners by object and event name and calls them when that event is triggered on that
 * object, while the weak map lets unused objects go.
 */
type Ouvinte = (...dados: unknown[]) => void;

const ouvintes = new WeakMap<object, Map<string, Set<Ouvinte>>>();

/** The kit's events, by which the application hears of taps and movements on a map. */
export const event = {
  addListener(alvo: object, nome: string, ouvinte: Ouvinte) {
    const doAlvo = ouvintes.get(alvo) ?? new Map<string, Set<Ouvinte>>();
    ouvintes.set(alvo, doAlvo);
    const deste = doAlvo.get(nome) ?? new Set<Ouvinte>();
    // A set holds a function once, so adding it twice still calls it once, and removing either
    // registration ends both.
    doAlvo.set(nome, deste.add(ouvinte));
    return { remove: () => void deste.delete(ouvinte) };
  },
  removeListener: (registro: { remove: () => void }) => registro.remove(),
  trigger(alvo: object, nome: string, ...dados: unknown[]) {
    ouvintes
      .get(alvo)
      ?.get(nome)
      ?.forEach((ouvinte) => ouvinte(...dados));
  },
};

export class Objeto {
  addListener(nome: string, ouvinte: Ouvinte) {
    return event.addListener(this, nome, ouvinte);
  }
}
