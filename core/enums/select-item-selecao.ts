/** One item of a pick list: `id` goes into the form, `text` is what the person reads. */
export class SelectItemSelecao<T extends object = object> {
  readonly id: string | number;
  readonly text: string;
  /** The record from which the item was made. */
  readonly obj?: T;

  constructor(id: string | number, text: string);
  constructor(chaveId: keyof T, chaveTexto: keyof T, registro: T);
  constructor(id: string | number | keyof T, text: string | keyof T, registro?: T) {
    this.id = (registro ? registro[id as keyof T] : id) as string | number;
    this.text = (registro ? registro[text as keyof T] : text) as string;
    this.obj = registro;
  }
}

/** A list of the service as items of a pick list. It stays undefined without a list: [] could clear the saved value. */
export const itensDaLista = <T extends object>(lista: T[] | null | undefined, chaveId: keyof T, chaveTexto: keyof T) =>
  lista?.map((registro) => new SelectItemSelecao(chaveId, chaveTexto, registro));
