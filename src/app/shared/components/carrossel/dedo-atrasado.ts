import type { SwiperOptions } from 'swiper/types';

/** A longer drag, in milliseconds, turns the page only from half of its width on. */
const RAPIDO = 300;
/** In pixels, further than a finger gets until an idle page hears of it. */
const SALTO = 40;

/**
 * A busy phone tells the page late of a finger, and then of its whole way at once. Without this, the carousel's script would
 * take a quick swipe for a slow one, or leave out its first and only move, and stay where it is.
 */
export const dedoAtrasado: SwiperOptions['on'] = {
  sliderFirstMove: ({ touches, touchEventsData }) => {
    touchEventsData.allowThresholdMove = Math.abs(touches.currentX - touches.startX) > SALTO;
  },
  touchEnd: ({ params }, { timeStamp }) => {
    params.longSwipesMs = RAPIDO + performance.now() - timeStamp;
  },
};
