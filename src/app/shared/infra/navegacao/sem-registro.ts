import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';

/** Thrown by the constructor of a screen that was opened without what it is about: `lista` opens in its place. */
export class SemRegistro extends Error {
  constructor(readonly lista: string) {
    super('This screen was opened without its record');
  }
}

const { activateWith } = IonRouterOutlet.prototype;

/**
 * The screen is never built, and the page that is on view stays there until the list comes. This stands on the prototype: the
 * first page of all is built before anybody has its outlet.
 */
IonRouterOutlet.prototype.activateWith = function (this: IonRouterOutlet, ...rota) {
  try {
    activateWith.apply(this, rota);
  } catch (falta) {
    if (!(falta instanceof SemRegistro)) {
      throw falta;
    }
    this.activatedView = this['stackCtrl'].getActiveView() ?? null;
    this['navCtrl'].setTopOutlet(this);
    // A moment later, when the router has ended this navigation.
    queueMicrotask(() => void this['navCtrl'].navigateForward(falta.lista, { replaceUrl: true }));
  }
};
