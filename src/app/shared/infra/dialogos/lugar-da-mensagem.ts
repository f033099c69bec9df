/** At least as much as Ionic leaves above a message, in pixels. */
const DISTANCIA = 10;

const corpoDe = (toast: HTMLElement) => toast.shadowRoot?.querySelector<HTMLElement>('.toast-wrapper') ?? undefined;

/** What the new message is as high as; measured before it is shown, while Ionic still hides it. */
function alturaDe(toast: HTMLElement): number {
  toast.classList.remove('overlay-hidden');
  const altura = corpoDe(toast)?.offsetHeight ?? 0;
  toast.classList.add('overlay-hidden');
  return altura;
}

/** The message below which a new one finds the first free place from the top; undefined when that is the top itself. */
export function acimaDaMensagem(nova: HTMLElement, abertas: HTMLElement[]): HTMLElement | undefined {
  const altura = alturaDe(nova);
  const lugares = abertas
    .flatMap((toast) => corpoDe(toast) ?? [])
    .map((corpo) => ({ corpo, area: corpo.getBoundingClientRect() }))
    .sort((uma, outra) => uma.area.top - outra.area.top);
  let fim = parseFloat(getComputedStyle(nova).getPropertyValue('--ion-safe-area-top')) || 0;
  let acima: HTMLElement | undefined;
  for (const { corpo, area } of lugares) {
    if (area.top - fim > altura + DISTANCIA) {
      break;
    }
    fim = area.bottom;
    acima = corpo;
  }
  return acima;
}
