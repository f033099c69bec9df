import { inject, Injectable } from '@angular/core';
import { NavigationEnd, NavigationStart, Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { daSessao } from '@app/shared/infra/sessao/da-sessao';
import { lugarNoHistorico } from './paginas.component';

/** Names a kind of record that screens hand to one another. Create each kind once, with one of the functions below. */
export class TipoDeRegistro<T> {
  declare protected readonly registro: T;

  constructor(readonly selecao: boolean) {}
}

/** For a record that goes only to the screen opened with it: `export const CULTO = tipoDeRegistro<Culto>();`. */
export const tipoDeRegistro = <T extends object>() => new TipoDeRegistro<T>(false);

/** For a record that a whole area works on, such as the chosen small group: it stays chosen until another one is. */
export const tipoDeSelecao = <T extends object>() => new TipoDeRegistro<T | undefined>(true);

type Registros = Map<TipoDeRegistro<unknown>, unknown>;

class Entregas {
  aCaminho?: { tipo: TipoDeRegistro<unknown>; registro: unknown; chegou?: boolean };
  readonly selecionados: Registros = new Map();
  /** What each page of the browser's history was about: "back" and "forward" may create a closed page once more. */
  readonly lugares = new Map<string, Registros>();
}

/** Carries a record from the screen that opens another to the screen that is opened, which takes it by its kind. */
@Injectable({ providedIn: 'root' })
export class DataTempStorageService {
  private readonly nav = inject(NavController);
  private readonly entregas = daSessao(() => new Entregas());

  constructor() {
    inject(Router).events.subscribe((evento) => {
      const { aCaminho } = this.entregas();
      if (evento instanceof NavigationEnd && aCaminho) {
        aCaminho.chegou = true;
      } else if (evento instanceof NavigationStart && aCaminho?.chegou) {
        this.esvaziar(); // nobody took it: the page had been built before, and does not ask again
      }
    });
  }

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

  /** Leaves a record for the next screen of its kind that is entered; the caller navigates there itself. */
  entregar<T>(tipo: TipoDeRegistro<T>, registro: NoInfer<T>): void {
    this.entregas().aCaminho = { tipo, registro };
    this.selecionar(tipo, registro);
  }

  esvaziar(): void {
    this.entregas().aCaminho = undefined;
  }

  /** Chooses the record that an area works on, without opening a screen. Ignores kinds made by `tipoDeRegistro`. */
  selecionar<T>(tipo: TipoDeRegistro<T>, registro: NoInfer<T> | undefined): void {
    if (tipo.selecao) {
      this.entregas().selecionados.set(tipo, registro);
    }
  }

  selecionado<T>(tipo: TipoDeRegistro<T>): T | undefined {
    return this.entregas().selecionados.get(tipo) as T | undefined;
  }

  /** Takes the record that was handed over, which works only once. One of another kind is left for its own screen. */
  receber<T>(tipo: TipoDeRegistro<T>): T | undefined {
    const { aCaminho } = this.entregas();
    if (aCaminho?.tipo !== tipo) {
      return undefined;
    }
    this.esvaziar();
    return aCaminho.registro as T;
  }

  /** The record that the page at this place of the browser's history was about. */
  lembrado<T>(tipo: TipoDeRegistro<T>): T | undefined {
    const lugar = lugarNoHistorico();
    return lugar ? (this.entregas().lugares.get(lugar)?.get(tipo) as T | undefined) : undefined;
  }

  /** Notes which record the page on view is about; it also becomes the choice of its area. */
  lembrar<T>(tipo: TipoDeRegistro<T>, registro: NoInfer<T> | undefined): void {
    const lugar = lugarNoHistorico();
    if (lugar) {
      const { lugares } = this.entregas();
      lugares.set(lugar, new Map(lugares.get(lugar)).set(tipo, registro));
    }
    this.selecionar(tipo, registro);
  }
}
