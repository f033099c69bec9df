/** A row in which somebody changed these fields: as the service had answered it, and as it is to stand there. */
export interface Mudanca<T> {
  lida: T;
  escrita: T;
  campos: (keyof T)[];
}

/**
 * Compares the rows of the service with the same rows on view, so that a save changes nothing that somebody else has saved
 * meanwhile. `campos` are the fields that a person can change.
 */
export class Comparacao<T extends object> {
  constructor(
    private readonly chave: (linha: T) => string | number,
    private readonly campos: (keyof T)[],
  ) {}

  /**
   * What differs between the rows as they were read and as they stand here. What was sent before and is not known to be
   * saved (`porSalvar`) counts as changed, even if it was put back: the service may hold it. Once the service has answered
   * something newer, that tells what it holds.
   */
  mudancas(lidas: T[], escritas: T[], porSalvar: Mudanca<T>[] = []): Mudanca<T>[] {
    const mudancas = lidas.map((lida) => {
      const escrita = this.mesma(lida, escritas) ?? lida;
      const enviada = this.daLinha(lida, porSalvar);
      const talvezSalvo = (campo: keyof T) => enviada?.campos.includes(campo) && !difere(enviada.lida, lida, campo);
      const campos = this.campos.filter((campo) => talvezSalvo(campo) || difere(lida, escrita, campo));
      return { lida, escrita, campos };
    });
    return mudancas.filter(({ campos }) => campos.length);
  }

  /** Leaves out the rows that the service no longer holds as they were: these, or something newer, were saved. */
  aindaPorSalvar(mudancas: Mudanca<T>[], agora: T[]): Mudanca<T>[] {
    const igual = (antes: T, depois: T) => !this.campos.some((campo) => difere(antes, depois, campo));
    return mudancas.filter(({ lida, escrita }) => {
      const atual = this.mesma(lida, agora);
      return atual && igual(lida, atual) && !igual(atual, escrita);
    });
  }

  aplicar(linhas: T[], mudancas: Mudanca<T>[]): T[] {
    return linhas.map((linha) => {
      const { escrita = linha, campos = [] } = this.daLinha(linha, mudancas) ?? {};
      return { ...linha, ...Object.fromEntries(campos.map((campo) => [campo, escrita[campo]])) };
    });
  }

  /** The same row in another list. */
  mesma(linha: T, linhas: T[]): T | undefined {
    return linhas.find((outra) => this.chave(outra) === this.chave(linha));
  }

  private daLinha(linha: T, mudancas: Mudanca<T>[]): Mudanca<T> | undefined {
    return mudancas.find(({ lida }) => this.chave(lida) === this.chave(linha));
  }
}

/** An empty field is the same, whatever the service writes for it. */
const difere = <T>(antes: T, depois: T, campo: keyof T) => !Object.is(antes[campo] ?? '', depois[campo] ?? '');
