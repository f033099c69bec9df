import { ElementRef, inject } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';

/**
 * Whether the page in which a component stands is on view: `private readonly naTela = naTela();`. After a slow answer the
 * person may be somewhere else, and must not be taken away from there.
 */
export function naTela(): () => boolean {
  const outlet = inject(IonRouterOutlet);
  const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
  return () => !!outlet.activatedView?.element.contains(nativeElement);
}
