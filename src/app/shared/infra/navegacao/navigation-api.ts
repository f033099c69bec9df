// Safari before 26.2 has no Navigation API. Where it is missing, this supplies what the application uses of it: every
// entry of the browser's history notes in its state which places lead to it.

interface Lugar {
  key: string;
  url: string;
}

/** Browsers keep about as many entries, and a step to one that is gone would lead nowhere. */
const LIMITE = 50;

function suprirNavigationApi(): void {
  const { pushState, replaceState } = history;
  let ultimo: string | undefined;
  let passos = history.length;

  const novaChave = () => (ultimo = String(Math.random()));

  /** The places up to the one on view. Steps that were taken inside a frame can't be told: those before them are left out. */
  const lugares = (): Lugar[] => {
    const anotados: Lugar[] = history.state?.lugares ?? [];
    return history.length === passos ? anotados : anotados.slice(-1);
  };
  const atual = () => lugares().at(-1);

  const gravar = (como: typeof pushState, estado: object, antes: Lugar[], key: string, url?: string | URL | null) => {
    const lugar = { key, url: new URL(url ?? location.href, document.baseURI).href };
    como.call(history, { ...estado, lugares: [...antes, lugar].slice(-LIMITE) }, '', url);
    passos = history.length;
  };
  history.replaceState = (estado, _titulo, url) =>
    gravar(replaceState, estado, lugares().slice(0, -1), atual()?.key ?? novaChave(), url);
  history.pushState = (estado, _titulo, url) => {
    if (history.length !== passos) {
      history.replaceState(history.state, ''); // whoever comes back here must know of the steps in the frame, too
    }
    gravar(pushState, estado, lugares(), novaChave(), url);
  };
  history.replaceState(history.state, '');

  const entries = () => lugares().map((lugar, index) => ({ ...lugar, index, sameDocument: true }));
  Object.defineProperty(window, 'navigation', {
    value: {
      entries,
      traverseTo: (chave: string) => history.go(lugares().findIndex(({ key }) => key === chave) + 1 - lugares().length),
      get currentEntry() {
        return entries().at(-1);
      },
      get canGoBack() {
        return lugares().length > 1;
      },
      /** After a reload nobody knows, so it is taken for true. */
      get canGoForward() {
        return atual()?.key !== ultimo;
      },
    },
  });
}

if (!('navigation' in window)) {
  suprirNavigationApi();
}
