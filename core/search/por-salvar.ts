import type { AbstractControl } from '@angular/forms';

/** Stands on the element of a component while something is marked in it that is not saved yet. */
export const COM_MARCAS = 'com-marcas';
/** Stands on an element inside a page while text is typed in it that is not saved yet, and that no form holds. */
export const COM_TEXTO = 'com-texto';

/**
 * Stands on a form that loses nothing when it goes: one that only filters or chooses, keeps a draft, or is being sent. Also
 * on a page that closes because all of it was saved.
 */
export const SEM_PERDA = 'sem-perda';

const COM_PERDA = `:not(.${SEM_PERDA}, .${SEM_PERDA} *)`;
const TEXTO = `:is(.ng-dirty, .${COM_TEXTO})${COM_PERDA}`;
/** Finds all that a person has typed or marked and not saved. */
export const POR_SALVAR = `${TEXTO}, .${COM_MARCAS}${COM_PERDA}`;

/** Whether the person has typed something below this element. */
export const temTexto = (elemento?: Element | null) => !!elemento?.querySelector(TEXTO);

/** Whether the person has typed or marked something in this page. */
export const temPorSalvar = (pagina?: Element | null) =>
  !!pagina && (pagina.matches(POR_SALVAR) || !!pagina.querySelector(POR_SALVAR));

/**
 * Call it when a form or a list of it is sent, and call the function that it returns once that was saved: unless
 * something was changed meanwhile, nothing in it counts as typed any more.
 */
export function aoSalvar(enviado: AbstractControl): () => void {
  const { value } = enviado;
  return () => {
    if (enviado.value === value) {
      enviado.markAsPristine();
    }
  };
}

/** Puts something that the person has marked onto what was read. */
type Marca = () => void;

/** What a person has marked in a component and not yet saved. */
export class Marcas {
  private porSalvar: readonly Marca[] = [];

  constructor(private readonly elemento?: Element) {}

  get todas(): readonly Marca[] {
    return this.porSalvar;
  }

  /** Makes a mark. `marcar` is called again for an answer that would wipe it. */
  marcar(marcar: Marca): void {
    marcar();
    this.guardar([...this.porSalvar, marcar]);
  }

  /** Call it once these marks are saved: no later answer gets them. */
  assentar(gravadas = this.porSalvar): void {
    this.guardar(this.porSalvar.filter((marca) => !gravadas.includes(marca)));
  }

  repor(): void {
    this.porSalvar.forEach((marcar) => marcar());
  }

  private guardar(marcas: readonly Marca[]): void {
    // Another list of the same component may have set the class, so only a change of this one counts.
    if (!!marcas.length !== !!this.porSalvar.length) {
      this.elemento?.classList.toggle(COM_MARCAS, !!marcas.length);
    }
    this.porSalvar = marcas;
  }
}

/** The service identifies a row by `codigo` or by other fields that begin with "cod", and some by nothing but the name. */
const IDENTIDADES = [/^codigo$/, /^cod/, /^nome$/];

/**
 * Gives a function that puts a mark onto this row, and onto the same row of a new answer. Of rows that can't be told
 * apart, such as two people of one name, it is the one in the same place among them.
 */
export function marcarLinha<T>(linha: T & object, mudanca: Partial<T>): (linhas: T[]) => T[] {
  const campos = Object.entries(linha).filter(([nome, valor]) => valor && !(nome in mudanca));
  const identidade = IDENTIDADES.map((forma) => campos.filter(([nome]) => forma.test(nome))).find(
    ({ length }) => length,
  );
  const mesma = (outra: T) => identidade?.every(([nome, valor]) => String(outra[nome as keyof T]) === String(valor));
  let lugar = 0;
  return (linhas) => {
    const iguais = linhas.filter((outra) => outra === linha || mesma(outra));
    if (iguais.includes(linha)) {
      lugar = iguais.indexOf(linha);
    }
    iguais.slice(lugar, lugar + 1).forEach((igual) => Object.assign(igual as object, mudanca));
    return [...linhas];
  };
}
