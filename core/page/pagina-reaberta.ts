import { ElementRef, inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Subject } from 'rxjs';

/** Emits the element of a page that a person has opened once more while it was still alive, before it is entered. */
@Injectable({ providedIn: 'root' })
export class PaginaReaberta extends Subject<Element> {}

/**
 * For what a page must not keep when it is opened once more, as from a menu; going back to it keeps everything:
 * `aoReabrir(() => this.senha.set(''))`, in the constructor of any component of the page. Lists and records that are read
 * with the pieces of `shared/edicao` need nothing.
 */
export function aoReabrir(esvaziar: () => void): void {
  const elemento = inject<ElementRef<Element>>(ElementRef, { optional: true })?.nativeElement;
  inject(PaginaReaberta)
    .pipe(takeUntilDestroyed())
    // The shell's own pages are opened again all the time, and every other page lies inside them.
    .subscribe((pagina) => elemento?.closest?.('.ion-page') === pagina && esvaziar());
}
