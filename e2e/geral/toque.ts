import type { Page } from '../base.ts';

/** Elements that can be tapped. Text fields are left out, because they are always high enough. */
const ALVOS =
  'a, button, summary, [role="button"], ion-button, ion-back-button, ion-menu-button, ion-toggle, ion-checkbox, ion-radio, ion-segment-button, ion-select';
/**
 * Elements that are not checked: hidden ones, controls of a map, and links within a document. The dots of a carousel
 * may be small, because people drag its slides.
 */
const ISENTOS =
  '[inert], [aria-hidden="true"], .ion-page-hidden, .leaflet-container, .pdfViewer, .swiper-pagination-bullet';

/** Lists what takes taps on less than 44 × 44 px around its centre; links within a text may be smaller. */
export const dificeisDeTocar = (page: Page) =>
  page.evaluate(
    ([ALVOS, ISENTOS]) => {
      const LADO = 44;
      const janela = [...document.querySelectorAll('ion-modal, ion-alert, ion-action-sheet')]
        .filter((aberta) => !aberta.matches('.overlay-hidden'))
        .at(-1);

      return [...(janela ?? document).querySelectorAll(ALVOS)].flatMap((alvo) => {
        const { display, pointerEvents } = getComputedStyle(alvo);
        const dentroDeOutro = alvo.parentElement?.closest(ALVOS);
        if (
          dentroDeOutro ||
          alvo.closest(ISENTOS) ||
          pointerEvents === 'none' ||
          !alvo.checkVisibility({ visibilityProperty: true })
        ) {
          return [];
        }
        alvo.scrollIntoView({ block: 'center', inline: 'center', behavior: 'instant' });
        // A switch is drawn at the end of its element, so the drawing is measured instead.
        const desenho = alvo.shadowRoot?.querySelector('.toggle-icon') ?? alvo;
        const { left, top, width, height } = desenho.getBoundingClientRect();
        const [x, y] = [left + width / 2, top + height / 2];
        const atinge = (dx: number, dy: number) => {
          const atingido = document.elementFromPoint(x + dx, y + dy);
          return alvo.contains(atingido) || !!atingido?.closest('ion-toast');
        };
        const alcance = (dx: number, dy: number) => {
          let passos = 0;
          while (passos < LADO && atinge(dx * (passos + 1), dy * (passos + 1))) {
            passos++;
          }
          return passos;
        };
        const noTexto = display === 'inline' && alvo.matches('a');
        const largura = alcance(-1, 0) + alcance(1, 0) + 1;
        const altura = alcance(0, -1) + alcance(0, 1) + 1;
        return noTexto || (atinge(0, 0) && Math.min(largura, altura) >= LADO - 1)
          ? []
          : [`${largura} × ${altura}: ${alvo.outerHTML.slice(0, 200)}`];
      });
    },
    [ALVOS, ISENTOS] as const,
  );
