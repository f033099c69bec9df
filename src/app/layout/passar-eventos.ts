import { ElementRef, inject, Signal } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';

/**
 * When a page covers the shell or uncovers it, Ionic tells only the outermost page. Each layout calls this in
 * its constructor to pass the events on to the page in its own outlet.
 */
export function passarEventos(outlet: Signal<IonRouterOutlet>): void {
  const { nativeElement: layout } = inject<ElementRef<HTMLElement>>(ElementRef);
  let coberta: Element | null = null;

  const ouvir = (eventos: string[], passar: (evento: string) => void) =>
    eventos.forEach((evento) => layout.addEventListener(evento, () => passar(evento)));

  ouvir(['ionViewWillLeave', 'ionViewDidLeave'], (evento) => {
    coberta = outlet().nativeEl.querySelector(':scope > .ion-page:not(.ion-page-hidden)');
    coberta?.dispatchEvent(new CustomEvent(evento));
  });
  ouvir(['ionViewWillEnter', 'ionViewDidEnter'], (evento) => {
    // If the outlet shows another page by now, that page has got these events from the outlet.
    if (coberta && coberta === outlet().activatedView?.element) {
      coberta.dispatchEvent(new CustomEvent(evento));
    }
  });
}
