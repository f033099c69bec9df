/** The framework takes a swipe that begins this near to the left edge for "back", in pixels. */
const BORDA = 50;

function rolaDeLado(alvo: EventTarget): boolean {
  return (
    alvo instanceof HTMLElement &&
    (alvo.localName === 'swiper-container' ||
      (alvo.scrollWidth > alvo.clientWidth && /auto|scroll/.test(getComputedStyle(alvo).overflowX)))
  );
}

/** On an iPhone there is no other way back. */
function voltaComGesto(caminho: EventTarget[], x: number): boolean {
  const temAnterior = (alvo: EventTarget) =>
    alvo instanceof Element && alvo.matches('ion-router-outlet') && !!alvo.querySelector(':scope > .ion-page-hidden');
  return document.documentElement.getAttribute('mode') === 'ios' && x <= BORDA && caminho.some(temAnterior);
}

/**
 * Gives each swipe to one of those who want it: "back" at the left edge of an iPhone, then a carousel or a row that
 * scrolls sideways, and only then a side menu. The menus hear the touches of the whole document, so these end at the body.
 */
export function repartirGestos(): void {
  const { body } = document;
  const repartir = (evento: Event, x: number) => {
    const caminho = evento.composedPath();
    if (voltaComGesto(caminho, x) || caminho.some(rolaDeLado)) {
      evento.stopPropagation();
    }
  };
  body.addEventListener('touchstart', (evento) => repartir(evento, evento.touches[0].clientX), { passive: true });
  body.addEventListener('mousedown', (evento) => repartir(evento, evento.clientX));
  const naoArrastar = (evento: PointerEvent) => {
    const caminho = evento.composedPath();
    if (caminho.some(rolaDeLado) && voltaComGesto(caminho, evento.clientX)) {
      evento.stopPropagation();
    }
  };
  body.addEventListener('pointerdown', naoArrastar, { capture: true });
}
