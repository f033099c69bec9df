const TIPOS = ['Alert', 'ActionSheet', 'Loading', 'Modal', 'Popover'];
const SOBREPOSTOS = ['ion-alert', 'ion-action-sheet', 'ion-loading', 'ion-modal', 'ion-popover'];

/** The page under a question or a modal is hidden from screen readers, and comes back with the last of them. */
export function acertarPagina(): void {
  const coberta = !!document.querySelector(SOBREPOSTOS.map((tipo) => `${tipo}:not(.overlay-hidden)`).join());
  const pagina = document.querySelector('ion-app ion-router-outlet');
  if (coberta) {
    pagina?.setAttribute('aria-hidden', 'true');
  } else {
    pagina?.removeAttribute('aria-hidden');
  }
  document.body.classList.toggle('backdrop-no-scroll', coberta);
}

/** The framework leaves the page hidden when two overlays close at the same time. */
export function soltarPaginaNoFim(): void {
  TIPOS.forEach((tipo) => document.addEventListener(`ion${tipo}DidDismiss`, () => setTimeout(acertarPagina)));
}
