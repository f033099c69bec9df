import {
  afterNextRender,
  afterRenderEffect,
  Component,
  computed,
  contentChildren,
  CUSTOM_ELEMENTS_SCHEMA,
  DestroyRef,
  ElementRef,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  viewChild,
} from '@angular/core';
import type { SwiperContainer } from 'swiper/element';
import { dedoAtrasado } from './dedo-atrasado';
import { SlideComponent } from './slide.component';

const DURACAO = 400;
const UM_QUADRO = 20;
/** What people drag must not move the slides: of a switch only its drawing, as the switch itself covers its whole row. */
const ARRASTAVEIS = '[part=track], ion-range';
/** While one of these has the focus, a swipe that begins on it is its own. A button would have no use for it. */
const CAMPOS = 'input, select, option, textarea, video, label';

/**
 * Slides side by side: `<app-carrossel><swiper-slide>...</swiper-slide></app-carrossel>`. Slides may come and go.
 * Until the carousel's script is there, the current slide stands alone.
 */
@Component({
  selector: 'app-carrossel',
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `<swiper-container #container init="false"><ng-content /></swiper-container>`,
  styles: `
    :host,
    swiper-container {
      display: block;
    }
    /* With "hidden", the browser could still scroll to a focused field and stop between two slides. */
    swiper-container::part(container) {
      overflow: clip;
    }
  `,
})
export class CarrosselComponent {
  readonly inicio = input(0);
  /** A dot for each slide, which leads to it. */
  readonly pontos = input(false);
  readonly efeito = input<'slide' | 'cube'>('slide');
  /** When false, no finger moves the slides, only the screen's own buttons. */
  readonly arrastar = input(true);
  /** The new index, once a change is complete. */
  readonly mudou = output<number>();

  private readonly slides = contentChildren(SlideComponent);
  readonly indice = linkedSignal(() => this.inicio());
  readonly noInicio = computed(() => this.indice() === 0);
  readonly noFim = computed(() => this.indice() >= this.slides().length - 1);
  /** True while the slides move: a second tap would act on a slide that nobody has seen yet. */
  readonly movendo = signal(false);
  private fimDaMudanca?: ReturnType<typeof setTimeout>;
  private readonly pronto = signal(false);

  private readonly container = viewChild.required<ElementRef<SwiperContainer>>('container');

  constructor() {
    // The first slide is painted before the carousel's script is asked for.
    afterNextRender(() => requestAnimationFrame(() => setTimeout(() => void this.iniciar())));
    this.acompanharAltura();
    afterRenderEffect(() => {
      this.slides().forEach(({ elemento }, posicao) => {
        const fora = posicao !== this.indice();
        elemento.inert = fora; // nobody tabs into a slide that is not on view
        elemento.hidden = fora && !this.pronto();
      });
    });
  }

  irPara(indice: number): void {
    if (this.pronto()) {
      this.elemento.swiper.slideTo(indice, DURACAO);
    } else if (indice !== this.indice()) {
      this.comecarMudanca();
      this.indice.set(indice);
      this.mudou.emit(indice);
    }
  }

  avancar(): void {
    if (!this.noFim()) {
      this.irPara(this.indice() + 1);
    }
  }

  voltar(): void {
    if (!this.noInicio()) {
      this.irPara(this.indice() - 1);
    }
  }

  /** A timer ends the change, because the browser reports no end if it was reversed at once or the page was left. */
  private comecarMudanca(): void {
    clearTimeout(this.fimDaMudanca);
    this.movendo.set(true);
    this.fimDaMudanca = setTimeout(() => this.movendo.set(false), DURACAO + UM_QUADRO);
  }

  private get elemento(): SwiperContainer {
    return this.container().nativeElement;
  }

  private async iniciar(): Promise<void> {
    const { register } = await import('swiper/element/bundle');
    register();
    const { elemento } = this;
    if (!elemento.isConnected) {
      return;
    }
    Object.assign(elemento, {
      // Without a prefix, its bubbling events "click" and "resize" would pass for the browser's own.
      eventsPrefix: 'carrossel-',
      initialSlide: this.indice(),
      runCallbacksOnInit: false, // showing the first slide is no change
      speed: DURACAO,
      effect: this.efeito(),
      cubeEffect: { shadow: false, slideShadows: false },
      autoHeight: this.efeito() === 'slide',
      allowTouchMove: this.arrastar(),
      noSwipingSelector: ARRASTAVEIS,
      focusableElements: CAMPOS,
      on: dedoAtrasado,
      pagination: this.pontos() && { clickable: true },
      a11y: { paginationBulletMessage: 'Ir para {{index}}', wrapperLiveRegion: false },
    });
    const ouvir = (evento: string, acao: () => void) =>
      elemento.addEventListener(`carrossel-${evento}`, ({ target }) => target === elemento && acao());
    ouvir('slidechange', () => this.indice.set(elemento.swiper.activeIndex));
    ouvir('slidechangetransitionstart', () => this.comecarMudanca());
    ouvir('slidechangetransitionend', () => {
      this.movendo.set(false);
      this.mudou.emit(elemento.swiper.activeIndex);
    });
    elemento.initialize();
    this.pronto.set(true);
  }

  /** The carousel is as high as the slide on view, also when that slide grows. */
  private acompanharAltura(): void {
    const observador = new ResizeObserver(() => {
      if (this.pronto() && this.efeito() === 'slide') {
        this.elemento.swiper.updateAutoHeight();
      }
    });
    inject(DestroyRef).onDestroy(() => observador.disconnect());
    afterRenderEffect(() => {
      observador.disconnect();
      this.slides().forEach(({ elemento }) => observador.observe(elemento));
    });
  }
}
