/** A field that was changed here: what the service had answered, and what is to stand there. */
interface Mudanca {
  de: unknown;
  para: unknown;
}
export type Mudancas = ReadonlyMap<string, Mudanca>;

const igual = (a: unknown, b: unknown) => Object.is(a ?? '', b ?? '');

/**
 * Compares the rows of the service with the same rows on view, so that a save changes nothing that somebody else has saved
 * meanwhile. `campos` are the fields that a person can change.
 */
export class Comparacao<T extends object> {
  constructor(
    readonly chave: (linha: T) => string | number,
    private readonly campos: (keyof T & string)[],
  ) {}

  /**
   * What differs between the rows as they were read and as they stand here. What was sent before and is not known to be
   * saved (`porSalvar`) counts as changed, even if it was put back: the service may hold it.
   */
  mudancas(lidas: T[], escritas: T[], porSalvar?: Mudancas): Mudancas {
    const lidos = this.valores(lidas);
    const escritos = [...this.valores(escritas)].map(([nome, para]) => [nome, { de: lidos.get(nome), para }] as const);
    return new Map(escritos.filter(([nome, { de, para }]) => !igual(de, para) || porSalvar?.has(nome)));
  }

  /** Leaves out what the service no longer holds as it was before: it was saved, or somebody has saved something newer. */
  aindaPorSalvar(mudancas: Mudancas, agora: T[]): Mudancas {
    const atuais = this.valores(agora);
    const falta = ([nome, { de, para }]: [string, Mudanca]) => igual(atuais.get(nome), de) && !igual(de, para);
    return new Map([...mudancas].filter(falta));
  }

  aplicar(linhas: T[], mudancas: Mudancas): T[] {
    return linhas.map((linha) => {
      const mudados = this.campos.filter((campo) => mudancas.has(this.nome(linha, campo)));
      const valores = mudados.map((campo) => [campo, mudancas.get(this.nome(linha, campo))?.para]);
      return { ...linha, ...Object.fromEntries(valores) };
    });
  }

  private valores(linhas: T[]): Map<string, unknown> {
    return new Map(linhas.flatMap((linha) => this.campos.map((campo) => [this.nome(linha, campo), linha[campo]])));
  }

  private nome(linha: T, campo: string): string {
    return `${this.chave(linha)} ${campo}`;
  }
}
