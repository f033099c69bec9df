/** The browser's storage; where it is forbidden or full, texts stay for as long as the page is open. */
class Armazenamento {
  private readonly memoria = new Map<string, string>();

  constructor(private readonly abrir: () => Storage) {}

  ler(chave: string): string | undefined {
    return this.memoria.get(chave) ?? this.tentar((storage) => storage.getItem(chave)) ?? undefined;
  }

  guardar(chave: string, valor: string): void {
    this.memoria.set(chave, valor);
    this.tentar((storage) => {
      storage.setItem(chave, valor);
      this.memoria.delete(chave);
    });
  }

  apagar(chave: string): void {
    this.memoria.delete(chave);
    this.tentar((storage) => storage.removeItem(chave));
  }

  private tentar<T>(passo: (storage: Storage) => T): T | undefined {
    try {
      return passo(this.abrir()); // where storage is forbidden, even naming it throws
    } catch {
      return undefined;
    }
  }
}

export const armazenamentoLocal = new Armazenamento(() => localStorage);
/** Holds for this tab only, until it is closed. */
export const armazenamentoDaAba = new Armazenamento(() => sessionStorage);
