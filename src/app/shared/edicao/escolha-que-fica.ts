import { ElementRef, inject, signal, WritableSignal } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';

/** What is chosen on each page, by its element and the name of the choice. */
const escolhas = new WeakMap<Element, Map<string, () => unknown>>();

/**
 * A choice that belongs to its page. A new page takes it over only where it is opened over that one, as from its own title: whoever
 * comes from elsewhere chooses anew. `qual` names the choice and the record, and `vale` says whether it still holds:
 *
 *     protected readonly codigo = escolhaQueFica<number>(`notas ${this.turma.codEnsinoTurma}`);
 */
export function escolhaQueFica<T>(qual: string, vale = (_escolha: T) => true): WritableSignal<T | undefined> {
  const { nativeElement } = inject<ElementRef<Element>>(ElementRef);
  const aVista = inject(IonRouterOutlet).getLastRouteView()?.element;
  const anterior = aVista && (escolhas.get(aVista)?.get(qual)?.() as T | undefined);
  const escolha = signal(anterior !== undefined && vale(anterior) ? anterior : undefined);
  escolhas.set(nativeElement, new Map(escolhas.get(nativeElement)).set(qual, escolha));
  return escolha;
}
