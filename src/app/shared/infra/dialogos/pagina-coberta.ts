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

/**
 * For a screen that is opened from a modal: puts the modal out of sight as it is. The function that comes back shows
 * it again, or closes it when the person has gone elsewhere.
 */
export function guardarModais(): (voltou: boolean) => void {
  const modais = [...document.querySelectorAll<HTMLIonModalElement>('ion-modal:not(.overlay-hidden)')];
  const esconder = (escondido: boolean) => {
    modais.forEach((modal) => {
      modal.classList.toggle('overlay-hidden', escondido);
      modal.animated = !escondido; // else it would be seen again when it closes with its page
    });
    acertarPagina();
  };
  esconder(true);
  return (voltou) => (voltou ? esconder(false) : modais.forEach((modal) => void modal.dismiss()));
}
