import { AbstractControl, FormArray, FormControl, FormGroup } from '@angular/forms';
import { Descricoes, InitArray, InitControl } from './descricoes';

export type Registro = Record<string, unknown>;
export type Grupo = FormGroup<Record<string, AbstractControl>>;

export function criarControle({ valor, validators }: InitControl): FormControl {
  return new FormControl(valor, { nonNullable: true, validators });
}

/** What a list or a record in it holds, as a text: each stays the same object while people type. Empty fields don't count. */
export const conteudo = (dados: unknown) =>
  JSON.stringify(dados, (_nome, valor: unknown) => (valor === '' ? undefined : (valor ?? undefined)));

/** One item of a list: its controls, and its record, one object that screens hold on to and change in place. */
class ItemDaLista {
  readonly grupo: Grupo = new FormGroup<Record<string, AbstractControl>>({});
  readonly registro: Registro;
  private readonly listas = new Map<string, ListaDoForm>();

  constructor(
    campos: Descricoes,
    elemento: unknown,
    private readonly aoMudar: () => void,
  ) {
    this.registro = elemento instanceof Object ? { ...elemento } : {};
    for (const [nome, descricao] of Object.entries(campos)) {
      if (descricao instanceof InitArray) {
        const lista = new ListaDoForm(descricao, aoMudar);
        this.listas.set(nome, lista);
        this.grupo.addControl(nome, lista.itens, { emitEvent: false });
      } else {
        this.ligar(nome, criarControle(descricao));
      }
    }
    this.preencherListas();
  }

  /** Gives the controls what a screen changed in the record. */
  reler(): void {
    this.preencherListas();
    for (const [nome, controle] of Object.entries(this.grupo.controls)) {
      if (!this.listas.has(nome) && controle.value !== this.registro[nome]) {
        controle.setValue(this.registro[nome]);
      }
    }
  }

  private ligar(nome: string, controle: FormControl): void {
    this.grupo.addControl(nome, controle, { emitEvent: false });
    this.registro[nome] = controle.value;
    controle.valueChanges.subscribe((valor) => {
      this.registro[nome] = valor;
      this.aoMudar();
    });
  }

  private preencherListas(): void {
    for (const [nome, lista] of this.listas) {
      lista.preencher(this.registro[nome] as unknown[]);
      this.registro[nome] = lista.registros;
    }
  }
}

/** A list of the form. */
export class ListaDoForm {
  readonly itens = new FormArray<Grupo>([]);
  registros: Registro[] = [];
  private readonly porRegistro = new WeakMap<object, ItemDaLista>();

  constructor(
    private readonly descricao: InitArray,
    private readonly aoMudar: () => void,
  ) {}

  /**
   * A record of this list keeps its group, and so does an element that says the same as the record at its place: somebody may
   * have just tapped one of the fields, or be choosing in its pick list. Any other element gets a group of the factory.
   */
  preencher(elementos: unknown[] | null | undefined): void {
    const postos = new Set<ItemDaLista>();
    // Built first: the factory may read the list that is being replaced.
    for (const [posicao, elemento] of (elementos ?? []).entries()) {
      const antigo = this.porRegistro.get(elemento as object) ?? this.igualNoLugar(elemento, posicao);
      if (antigo && !postos.has(antigo)) {
        antigo.reler();
        postos.add(antigo);
      } else {
        postos.add(this.criarItem(elemento));
      }
    }
    this.itens.clear({ emitEvent: false });
    postos.forEach(({ grupo }) => this.itens.push(grupo, { emitEvent: false }));
    this.registros = [...postos].map(({ registro }) => registro);
  }

  private igualNoLugar(elemento: unknown, posicao: number): ItemDaLista | undefined {
    const registro = this.registros[posicao];
    return conteudo(registro) === conteudo(elemento) ? this.porRegistro.get(registro) : undefined;
  }

  private criarItem(elemento: unknown): ItemDaLista {
    const item = new ItemDaLista(this.descricao.fabrica(elemento).campos, elemento, this.aoMudar);
    this.porRegistro.set(item.registro, item);
    return item;
  }
}
