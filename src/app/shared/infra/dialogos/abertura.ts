const TOQUE_DUPLO = 400;

interface Sobreposto {
  present(): Promise<void>;
}

interface Folha extends Sobreposto {
  dismiss(dados?: unknown, papel?: string): Promise<boolean>;
  onDidDismiss(): Promise<unknown>;
  remove(): void;
}

/** Opens questions, sheets and modals. A second tap before one of them covers the page must not open it twice. */
export class Abertura {
  /** The overlays that are just opening, each found by what it shows. */
  private readonly aCaminho = new Map<unknown, { desde: number; aberto: Promise<unknown> }>();
  private ultimoToque = -Infinity;
  private toqueDuplo = false;
  /** The latest sheet that was asked for, and the one on view; they are opened and closed one after the other. */
  private pedida?: { conteudo: string };
  private aVista?: Folha;
  private fila: Promise<unknown> = Promise.resolve();

  constructor() {
    const tocar = ({ timeStamp }: Event) => {
      this.toqueDuplo = timeStamp - this.ultimoToque < TOQUE_DUPLO;
      this.ultimoToque = timeStamp;
    };
    document.addEventListener('click', tocar, { capture: true });
  }

  /**
   * `conteudo` identifies what is shown: the component of a modal, or all the text of a question. While the same is
   * already opening, a second tap gets undefined; two parts of the code that ask the same question share it, and so the
   * answer.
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

  /** For sheets, which never lie upon each other: the latest tap wins, also over one whose sheet is still on its way. */
  async abrirNoLugar<T extends Folha>(conteudo: string, criar: () => Promise<T>): Promise<T | undefined> {
    if (this.toqueDuplo && this.pedida?.conteudo === conteudo) {
      return undefined;
    }
    const esta = (this.pedida = { conteudo });
    const folha = await criar();
    const abrir = async () => {
      if (this.pedida !== esta) {
        folha.remove();
        return undefined;
      }
      await this.aVista?.dismiss(undefined, 'substituida');
      this.aVista = folha;
      void folha.onDidDismiss().then(() => {
        this.aVista = undefined;
        this.pedida = this.pedida === esta ? undefined : this.pedida;
      });
      await folha.present();
      return folha;
    };
    const aberta = this.fila.then(abrir);
    this.fila = aberta.catch(() => undefined);
    return aberta;
  }

  private async apresentar<T extends Sobreposto>(criar: () => Promise<T | undefined>): Promise<T | undefined> {
    const sobreposto = await criar();
    await sobreposto?.present();
    return sobreposto;
  }
}
