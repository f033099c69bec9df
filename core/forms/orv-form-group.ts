import { signal, untracked } from '@angular/core';
import { AbstractControl, FormControl, FormGroup, ValidatorFn } from '@angular/forms';
import { filter, from, map, Observable, of, Subject } from 'rxjs';
import { Descricoes, InitArray } from './descricoes';
import { conteudo, criarControle, Grupo, ListaDoForm, Registro } from './lista-do-form';

export type { Registro };

/**
 * The form model of every editing screen.
 *
 * Its value is one live record: the controls' values, the lists, and the keys that were written without
 * having a control, so that a record of the service goes back whole. Each write sets the control, tells the
 * subscribers of that name (who still read the former record) and only then makes a new record.
 *
 * A template that binds `formGroup` or reads the record is drawn again at each write, whoever wrote.
 */
export class OrvFormGroup<T extends object = Registro> {
  private static readonly porGrupo = new WeakMap<AbstractControl, OrvFormGroup>();

  /** Ends when a field has filled others, as a postcode does with its address. */
  procura?: Promise<unknown>;

  private readonly grupo: Grupo;
  private readonly registro = signal<Registro>({});
  private readonly listas = new Map<string, ListaDoForm>();
  private readonly escritas = new Subject<{ nome: string; valor: unknown }>();
  private readonly avisos = new Map<string, unknown>();
  private guardados: Registro = {};
  /** What the service holds, as it was last read or saved. */
  private noServico: Registro = {};
  /** Only during `preencher`: what the service sends for fields that the person has changed. It is noted here, not written. */
  private ocupados: Registro = {};
  private readonly desabilitado = signal(false);

  constructor(inicio: Descricoes | { values: Descricoes; validatorOrOpts: ValidatorFn[] }) {
    const { values, validatorOrOpts } = temValidadores(inicio) ? inicio : { values: inicio, validatorOrOpts: [] };
    this.grupo = new FormGroup<Record<string, AbstractControl>>({}, validatorOrOpts);
    OrvFormGroup.porGrupo.set(this.grupo, this as unknown as OrvFormGroup);
    for (const [nome, descricao] of Object.entries(values)) {
      if (descricao instanceof InitArray) {
        const lista = new ListaDoForm(descricao, () => this.refazerRegistro());
        this.listas.set(nome, lista);
        this.grupo.addControl(nome, lista.itens, { emitEvent: false });
      } else {
        this.adicionarControle(nome, criarControle(descricao));
      }
    }
    this.refazerRegistro();
    this.darPorSalvo();
  }

  /** The model to which a form group of the platform belongs. */
  static de(grupo: AbstractControl): OrvFormGroup | undefined {
    return OrvFormGroup.porGrupo.get(grupo);
  }

  get formGroup(): Grupo {
    this.registro();
    return this.grupo;
  }

  get valid(): boolean {
    return !this.formGroup.invalid;
  }

  getFormValue(): T {
    return this.registro() as T;
  }

  getRawFormValue(): T {
    return this.getFormValue();
  }

  getValue<K extends keyof T>(nome: K): T[K] {
    return this.getFormValue()[nome];
  }

  /** Every later write of that name, also of an equal value; the name need not have a control yet. */
  valueChanges<V = unknown>(nome: string): Observable<V> {
    return this.escritas.pipe(
      filter((escrita) => escrita.nome === nome),
      map((escrita) => escrita.valor as V),
    );
  }

  updateFormGroup(registro: Partial<T>): void {
    // Untracked, as subscribers and factories read the record: an effect that writes here would run again after its own write.
    untracked(() => this.escrever(registro));
  }

  /** Call it when the form holds the service's record, or with what was saved: only later differences count as typed. */
  darPorSalvo(salvo?: Partial<T>): void {
    this.noServico = copiar(salvo ? { ...this.noServico, ...salvo } : this.registro());
    for (const [nome, controle] of Object.entries(this.grupo.controls)) {
      if (igual(this.registro()[nome], this.noServico[nome])) {
        controle.markAsPristine();
      }
    }
  }

  /**
   * What the person has typed, chosen or emptied since the form was last read or saved. A choice that the screen writes into
   * the form for them counts, too.
   */
  digitado(): Partial<T> {
    const mudou = ([nome, valor]: [string, unknown]) => !igual(valor, this.noServico[nome]);
    return copiar(Object.fromEntries(Object.entries(this.getFormValue()).filter(mudou))) as Partial<T>;
  }

  /** Whether the form differs from what the service holds. A switch that is off counts as an empty field. */
  mudou(): boolean {
    const lido = (valor: unknown) =>
      valor === false ? '' : Array.isArray(valor) ? conteudo(valor) : String(valor ?? '');
    return Object.entries(this.digitado()).some(([nome, valor]) => lido(valor) !== lido(this.noServico[nome]));
  }

  /** Writes what the service holds by now, except into fields that were changed since the form was last read or saved. */
  atualizarIntactos(registro: Partial<T>): void {
    const digitado = this.digitado();
    const intactos = Object.fromEntries(Object.entries(registro).filter(([nome]) => !(nome in digitado))) as Partial<T>;
    this.darPorSalvo(intactos);
    this.updateFormGroup(intactos);
  }

  /**
   * For a new answer of the service, which `mostrar` writes into the form. Fields that were changed since the form was last
   * read or saved are left alone: somebody may be typing in them.
   */
  preencher(mostrar: () => void): void {
    const digitados = Object.keys(this.digitado());
    const lidos: Registro = Object.fromEntries(digitados.map((nome) => [nome, undefined]));
    this.ocupados = lidos;
    try {
      this.resetForm({ ignoreProperties: digitados }); // a key that the service no longer sends must not come back
      mostrar();
    } finally {
      this.ocupados = {};
    }
    this.darPorSalvo({ ...this.getFormValue(), ...lidos });
  }

  /** For what a field writes by itself, such as "11912345678" as "(11) 91234-5678": that does not count as typed. */
  escreverPeloCampo(nome: string, valor: unknown): void {
    const controle = this.grupo.controls[nome];
    if (igual(controle.value, this.noServico[nome])) {
      this.noServico[nome] = valor;
    }
    controle.setValue(valor);
  }

  /**
   * Gives what `preparar` makes of the form for a save: at once, or after `procura`, with what it has filled. Should the form
   * hold another record by then, it gives what was made at first.
   */
  depoisDaProcura<R>(preparar: () => R, mesmoRegistro = () => true): Observable<R> {
    const inicial = preparar();
    return this.procura ? from(this.procura).pipe(map(() => (mesmoRegistro() ? preparar() : inicial))) : of(inicial);
  }

  /** The whole form is locked; a template that reads it is drawn again when that changes. */
  get disabled(): boolean {
    return this.desabilitado();
  }

  disable(): void {
    this.desabilitado.set(true);
    this.grupo.disable({ emitEvent: false });
  }

  enable(): void {
    this.desabilitado.set(false);
    this.grupo.enable({ emitEvent: false });
  }

  /** Back to the form as it was built: first values, empty lists, no kept keys. */
  resetForm({ ignoreProperties = [] }: { ignoreProperties?: string[] } = {}): void {
    const mantido = (nome: string) => ignoreProperties.includes(nome);
    this.guardados = Object.fromEntries(Object.entries(this.guardados).filter(([nome]) => mantido(nome)));
    this.refazerRegistro();
    for (const [nome, controle] of Object.entries(this.grupo.controls)) {
      const lista = this.listas.get(nome);
      if (mantido(nome)) {
        continue;
      }
      if (lista) {
        this.updateFormGroup({ [nome]: [] } as Partial<T>);
        controle.markAsPristine();
      } else {
        controle.reset();
      }
    }
  }

  private escrever(registro: Partial<T>): void {
    for (const [nome, valor] of Object.entries(registro)) {
      const lista = this.listas.get(nome);
      const controle = this.grupo.controls[nome];
      if (nome in this.ocupados) {
        this.ocupados[nome] = valor;
      } else if (lista) {
        lista.preencher(valor as unknown[]);
        if (this.desabilitado()) {
          lista.itens.disable({ emitEvent: false });
        }
        this.avisar(nome, lista.registros);
      } else if (controle) {
        controle.setValue(valor);
      } else {
        this.guardados[nome] = valor;
        this.avisar(nome, valor);
      }
    }
  }

  private adicionarControle(nome: string, controle: FormControl): void {
    this.grupo.addControl(nome, controle, { emitEvent: false });
    controle.valueChanges.subscribe((valor) => this.avisar(nome, valor));
  }

  private avisar(nome: string, valor: unknown): void {
    // A subscriber that writes back the very value it is being told about must not be told again for ever.
    if (this.avisos.has(nome) && Object.is(this.avisos.get(nome), valor)) {
      return;
    }
    this.avisos.set(nome, valor);
    try {
      this.escritas.next({ nome, valor });
    } finally {
      this.avisos.delete(nome);
      this.refazerRegistro();
    }
  }

  private refazerRegistro(): void {
    const registro: Registro = { ...this.guardados };
    for (const [nome, controle] of Object.entries(this.grupo.controls)) {
      registro[nome] = this.listas.get(nome)?.registros ?? controle.value;
    }
    this.registro.set(registro);
  }
}

/** An empty field is the same, whatever the service writes for it. */
const igual = (a: unknown, b: unknown) =>
  Array.isArray(a) && Array.isArray(b) ? conteudo(a) === conteudo(b) : Object.is(a ?? '', b ?? '');

const copiar = (registro: Registro): Registro =>
  Object.fromEntries(
    Object.entries(registro).map(([nome, valor]) => [nome, Array.isArray(valor) ? structuredClone(valor) : valor]),
  );

function temValidadores(
  inicio: Descricoes | { values: Descricoes; validatorOrOpts: ValidatorFn[] },
): inicio is { values: Descricoes; validatorOrOpts: ValidatorFn[] } {
  return Array.isArray(inicio['validatorOrOpts']);
}
