import { inject, Injectable } from '@angular/core';
import { Event, NavigationSkipped, NavigationStart, Router } from '@angular/router';
import { first, Subscription } from 'rxjs';
import { Navegacao, PASSO_PROPRIO } from './navegacao';

const LOGIN = '/login';

/** Waits for the end of the step that `semORoteador` has begun. */
let passo: (() => void) | undefined;
// Here, because the window calls its listeners one after the other, and the router's comes when the application starts.
window.addEventListener('popstate', (evento) => {
  if (passo) {
    evento.stopImmediatePropagation();
    passo();
    passo = undefined;
  }
});

/** Takes a step in the browser's history to a page that is not to open, as the sign-in stands in its place. */
const semORoteador = (dar: () => void) =>
  new Promise<void>((feito) => {
    passo = feito;
    dar();
  });

const comeca = (evento: Event) => evento instanceof NavigationStart || evento instanceof NavigationSkipped;

/** Leads to the sign-in once a session has ended. */
@Injectable({ providedIn: 'root' })
export class VoltaAoLogin {
  private readonly nav = inject(Navegacao);
  private readonly roteador = inject(Router);
  private leitura?: Subscription;
  private aCaminho?: Promise<void>;

  /** True while the person still reads a page of the session that has ended. */
  get lendo(): boolean {
    return this.leitura?.closed === false;
  }

  /** Leaves the page on view as it is; whatever the person opens next is the sign-in. */
  deixarLer(): void {
    this.leitura = this.roteador.events.pipe(first(comeca)).subscribe(() => {
      this.roteador.currentNavigation()?.abort();
      void this.abrir();
    });
  }

  /**
   * Opens the sign-in as the only page of the application in the browser's history: neither "back" nor "forward" opens a
   * screen of the former person.
   */
  abrir(): Promise<void> {
    this.leitura?.unsubscribe();
    return (this.aCaminho ??= this.trocarTudo().finally(() => (this.aCaminho = undefined)));
  }

  private async trocarTudo(): Promise<void> {
    if (this.roteador.url === LOGIN) {
      return;
    }
    const historico = 'navigation' in window ? navigation : undefined;
    const primeira = historico?.entries().find(({ sameDocument }) => sameDocument);
    if (historico && primeira && primeira.key !== historico.currentEntry?.key) {
      await semORoteador(() => historico.traverseTo(primeira.key, PASSO_PROPRIO));
    }
    await this.nav.navigateRoot(LOGIN, { replaceUrl: true });
    if (historico?.canGoForward) {
      history.pushState(history.state, ''); // a new entry removes those ahead
      void semORoteador(() => history.back()); // or the browser's "back" would seem to do nothing
    }
  }
}
