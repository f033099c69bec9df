interface Outlet extends Element {
  swipeHandler?: { onStart(): void; onEnd(continua: boolean): void };
}

/**
 * A swipe back on an iPhone. When it begins, Ionic tells one page that it leaves and the other that it enters, though the
 * person may let go and stay. Here both hear of it once the swipe has led back.
 */
export class GestoDeVoltar {
  private readonly seguidos = new WeakSet<object>();
  private emCurso = false;
  private avisos: Event[] = [];

  constructor() {
    const segurar = (aviso: Event) => {
      if (this.emCurso) {
        aviso.stopImmediatePropagation();
        this.avisos.push(aviso);
      }
    };
    document.addEventListener('ionViewWillLeave', segurar, { capture: true });
    document.addEventListener('ionViewWillEnter', segurar, { capture: true });
  }

  seguir({ swipeHandler }: Outlet): void {
    if (!swipeHandler || this.seguidos.has(swipeHandler)) {
      return;
    }
    this.seguidos.add(swipeHandler);
    const { onStart, onEnd } = swipeHandler;
    swipeHandler.onStart = () => {
      this.emCurso = true;
      onStart();
    };
    swipeHandler.onEnd = (continua) => {
      this.emCurso = false;
      this.avisos = continua ? this.avisos : [];
      onEnd(continua);
    };
  }

  /** Call it when a navigation has ended. */
  avisar(): void {
    this.avisos.splice(0).forEach(({ target, type }) => target?.dispatchEvent(new CustomEvent(type)));
  }
}
