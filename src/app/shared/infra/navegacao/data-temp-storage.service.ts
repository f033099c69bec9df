import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { daSessao } from '@app/shared/infra/sessao/da-sessao';

/** A kind of record that screens hand to one another: made by `tipoDeRegistro` or `tipoDeSelecao`, known by identity. */
export class TipoDeRegistro<T> {
  declare protected readonly registro: T;

  constructor(readonly selecao: boolean) {}
}

/** `export const CULTO = tipoDeRegistro<Culto>();`: goes to the one screen that is opened with it. */
export const tipoDeRegistro = <T extends object>() => new TipoDeRegistro<T>(false);

/** What a whole area works on, such as the chosen small group: stays chosen until another one is, or `undefined`. */
export const tipoDeSelecao = <T extends object>() => new TipoDeRegistro<T | undefined>(true);

type Registros = Map<TipoDeRegistro<unknown>, unknown>;

class Entregas {
  aCaminho?: { tipo: TipoDeRegistro<unknown>; registro: unknown };
  readonly selecionados: Registros = new Map();
  /** The browser's "back" and "forward" build a page anew that is gone from the stack: it has to show the same again. */
  readonly lugares = new Map<string, Registros>();
}

/** The place in the browser's history; older browsers can't tell it. */
const lugarNoHistorico = () => ('navigation' in window ? navigation.currentEntry?.key : undefined);

/** Carries a record from the screen that opens another to the screen that is opened, which takes it by its kind. */
@Injectable({ providedIn: 'root' })
export class DataTempStorageService {
  private readonly nav = inject(NavController);
  private readonly entregas = daSessao(() => new Entregas());

  /** Opens a screen that works on this record. */
  async abrir<T>(url: string | unknown[], tipo: TipoDeRegistro<T>, registro: NoInfer<T>): Promise<boolean> {
    this.entregar(tipo, registro);
    const { aCaminho } = this.entregas();
    let abriu = false;
    try {
      return (abriu = await this.nav.navigateForward(url));
    } finally {
      if (!abriu && this.entregas().aCaminho === aCaminho) {
        this.esvaziar(); // a screen opened later would take it
      }
    }
  }

  /** For the next screen of its kind that is entered, or for the one on view, which then enters anew. */
  entregar<T>(tipo: TipoDeRegistro<T>, registro: NoInfer<T>): void {
    this.entregas().aCaminho = { tipo, registro };
    this.selecionar(tipo, registro);
  }

  esvaziar(): void {
    this.entregas().aCaminho = undefined;
  }

  /** An area's choice, before any of its screens is opened: does nothing for other kinds. */
  selecionar<T>(tipo: TipoDeRegistro<T>, registro: NoInfer<T> | undefined): void {
    if (tipo.selecao) {
      this.entregas().selecionados.set(tipo, registro);
    }
  }

  selecionado<T>(tipo: TipoDeRegistro<T>): T | undefined {
    return this.entregas().selecionados.get(tipo) as T | undefined;
  }

  /** Takes what was handed over, once; a record of another kind waits on for its own screen. */
  receber<T>(tipo: TipoDeRegistro<T>): T | undefined {
    const { aCaminho } = this.entregas();
    if (aCaminho?.tipo !== tipo) {
      return undefined;
    }
    this.esvaziar();
    return aCaminho.registro as T;
  }

  /** What the page at this place of the history was about. */
  lembrado<T>(tipo: TipoDeRegistro<T>): T | undefined {
    const lugar = lugarNoHistorico();
    return lugar ? (this.entregas().lugares.get(lugar)?.get(tipo) as T | undefined) : undefined;
  }

  /** The page on view is about this record; what its area has chosen follows it. */
  lembrar<T>(tipo: TipoDeRegistro<T>, registro: NoInfer<T> | undefined): void {
    const lugar = lugarNoHistorico();
    if (lugar) {
      const { lugares } = this.entregas();
      lugares.set(lugar, new Map(lugares.get(lugar)).set(tipo, registro));
    }
    this.selecionar(tipo, registro);
  }
}
