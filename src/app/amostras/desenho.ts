import { signal } from '@angular/core';

const PESSOAS = Array.from({ length: 300 }, (_, indice) => ({
  codigo: indice + 1,
  nome: `Participante número ${indice + 1}`,
}));

/** Draws rows on request and measures the milliseconds until they are painted, for `npm run bench`. */
export class Desenho {
  readonly pessoas = signal<typeof PESSOAS>([]);
  readonly tempo = signal<number | undefined>(undefined);

  async desenhar(): Promise<void> {
    const inicio = performance.now();
    this.pessoas.set(PESSOAS);
    do {
      await new Promise(requestAnimationFrame);
      // Ionic's components draw their inner parts later, spread over several frames.
    } while (document.querySelector(':is(ion-item, ion-avatar, ion-label):not(.hydrated)'));
    await new Promise((pintado) => requestAnimationFrame(() => setTimeout(pintado)));
    this.tempo.set(Math.round(performance.now() - inicio));
  }
}
