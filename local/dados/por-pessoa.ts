/** One record for each person, made when it is first asked for. */
export class PorPessoa<T> {
  private readonly registros = new Map<number, T>();
  private readonly criar: (codPessoa: number) => T;

  constructor(criar: (codPessoa: number) => T) {
    this.criar = criar;
  }

  de(codPessoa: number | string): T {
    const codigo = Number(codPessoa);
    const registro = this.registros.get(codigo) ?? this.criar(codigo);
    this.registros.set(codigo, registro);
    return registro;
  }

  guardar(codPessoa: number | string, registro: T): void {
    this.registros.set(Number(codPessoa), registro);
  }
}
