const TOQUE_DUPLO = 400;

interface Sobreposto {
  present(): Promise<void>;
}

/** Brings overlays up. Until one covers the page, a second tap must not open it twice. */
export class Abertura {
  /** What is on its way, by what it shows. */
  private readonly aCaminho = new Map<unknown, { desde: number; aberto: Promise<unknown> }>();
  private ultimoToque = -Infinity;
  private toqueDuplo = false;

  constructor() {
    const tocar = ({ timeStamp }: Event) => {
      this.toqueDuplo = timeStamp - this.ultimoToque < TOQUE_DUPLO;
      this.ultimoToque = timeStamp;
    };
    document.addEventListener('click', tocar, { capture: true });
  }

  /**
   * Gives nothing to whoever tapped twice. Another caller, who asks the very same question at the same moment, shares
   * the one that is on its way, and with it the answer: `conteudo` is then all of its text.
   */
  async abrir<T extends Sobreposto>(conteudo: unknown, criar: () => Promise<T | undefined>): Promise<T | undefined> {
    const igual = this.aCaminho.get(conteudo);
    if (igual && (this.toqueDuplo || this.ultimoToque > igual.desde)) {
      return undefined;
    }
    if (igual && typeof conteudo === 'string') {
      return igual.aberto as Promise<T>;
    }
    const aberto = this.apresentar(criar).finally(() => this.aCaminho.delete(conteudo));
    this.aCaminho.set(conteudo, { desde: performance.now(), aberto });
    return aberto;
  }

  private async apresentar<T extends Sobreposto>(criar: () => Promise<T | undefined>): Promise<T | undefined> {
    const sobreposto = await criar();
    await sobreposto?.present();
    return sobreposto;
  }
}
