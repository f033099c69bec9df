/** For work that may wait until the first screen has drawn itself. */
export function quandoOcioso(acao: () => void): void {
  if ('requestIdleCallback' in window) {
    requestIdleCallback(acao, { timeout: 1000 });
  } else {
    setTimeout(acao, 500); // iPhones lack `requestIdleCallback`
  }
}
