import { AbstractControl, FormArray, FormControl, FormGroup } from '@angular/forms';
import { Descricoes, InitArray } from './descricoes';

export type Registro = Record<string, unknown>;
export type Grupo = FormGroup<Record<string, AbstractControl>>;

export const criarControles = (campos: Descricoes): Record<string, AbstractControl> =>
  Object.fromEntries(
    Object.entries(campos).map(([nome, campo]) => [
      nome,
      campo instanceof InitArray
        ? new ListaDoForm(campo)
        : new FormControl(campo.valor, { nonNullable: true, validators: campo.validators }),
    ]),
  );

/** What a field holds; of a list, its records. */
export const valorDe = (controle: AbstractControl): unknown =>
  controle instanceof ListaDoForm ? controle.registros : controle.value;

/**
 * What a field, a list or a record holds, as a text to compare. An empty field, an empty list and a switch that is off are the
 * same as nothing, and 2 is the same as "2".
 */
export const conteudo = (dados: unknown): string | undefined =>
  JSON.stringify(dados, (_nome, valor: unknown) => {
    const vazio = !valor || (Array.isArray(valor) && !valor.length);
    return vazio && valor !== 0 ? undefined : typeof valor === 'object' ? valor : String(valor);
  });

/** One item of a list. */
class ItemDoForm extends FormGroup<Record<string, AbstractControl>> {
  /** The same item as a record, for screens: what they change in it is changed in the fields, too. */
  readonly registro: Registro;

  constructor(campos: Descricoes, elemento: unknown) {
    super(criarControles(campos));
    this.registro = elemento instanceof Object ? { ...elemento } : {};
    this.encherListas();
    for (const [nome, controle] of Object.entries(this.controls)) {
      Object.defineProperty(this.registro, nome, {
        enumerable: true,
        get: () => valorDe(controle),
        set: (valor: unknown) => controle.setValue(valor),
      });
    }
  }

  /** Screens push records into the lists of a record, which no field hears of. */
  encherListas(): void {
    for (const [nome, controle] of Object.entries(this.controls)) {
      if (controle instanceof ListaDoForm) {
        controle.setValue(this.registro[nome] as unknown[]);
      }
    }
  }
}

/** A list of the form. */
export class ListaDoForm extends FormArray<ItemDoForm> {
  /** The items as records. It stays the same array until the list is written again. */
  registros: Registro[] = [];
  private readonly porRegistro = new WeakMap<object, ItemDoForm>();

  constructor(private readonly descricao: InitArray) {
    super([]);
  }

  /**
   * A record of this list keeps its group, and so does an element that says the same as the record at its place: somebody may
   * have just tapped one of the fields, or be choosing in its pick list. Any other element gets a group of the factory.
   */
  override setValue(elementos: unknown[] | null | undefined): void {
    const travada = this.disabled; // Angular unlocks a list in which one item is not locked
    const itens = new Set<ItemDoForm>();
    // Built first: the factory may read the list that is being replaced.
    for (const [posicao, elemento] of (elementos ?? []).entries()) {
      const antigo = this.porRegistro.get(elemento as object) ?? this.igualNoLugar(elemento, posicao);
      if (antigo && !itens.has(antigo)) {
        antigo.encherListas();
        itens.add(antigo);
      } else {
        itens.add(this.criar(elemento, travada));
      }
    }
    this.clear({ emitEvent: false });
    itens.forEach((item) => this.push(item, { emitEvent: false }));
    this.registros = [...itens].map(({ registro }) => registro);
    this.updateValueAndValidity();
  }

  override reset(): void {
    this.setValue([]);
    this.markAsPristine();
  }

  private igualNoLugar(elemento: unknown, posicao: number): ItemDoForm | undefined {
    const registro = this.registros[posicao];
    return conteudo(registro) === conteudo(elemento) ? this.porRegistro.get(registro) : undefined;
  }

  private criar(elemento: unknown, travado: boolean): ItemDoForm {
    const item = new ItemDoForm(this.descricao.fabrica(elemento).campos, elemento);
    if (travado) {
      item.disable();
    }
    this.porRegistro.set(item.registro, item);
    return item;
  }
}
