import { Component, computed, input } from '@angular/core';

const VOLTA = 440;

/** A ring that fills to a percentage, with the number in its middle. */
@Component({
  selector: 'app-circular-progressive-bar',
  template: `
    <svg viewBox="0 0 170 170" role="img" [attr.aria-label]="texto()">
      <circle cx="80" cy="80" r="70" [style.--falta]="falta()" />
      <text x="85" y="85">{{ texto() }}</text>
    </svg>
  `,
  styles: `
    :host {
      display: block;
      max-width: 170px;
      margin: 1em auto;
    }
    svg {
      display: block;
      overflow: visible;
      transform: rotate(-90deg);
    }
    circle {
      fill: none;
      stroke: var(--card-listagem-textos);
      stroke-width: 10;
      stroke-linecap: round;
      stroke-dasharray: 440;
      stroke-dashoffset: var(--falta);
      filter: drop-shadow(0 0 5px var(--card-listagem-titulo));
      transform: translate(5px, 5px);
      transition: stroke-dashoffset 1s ease-in-out;
      animation: enche 1s ease-in-out;
    }
    text {
      fill: var(--card-listagem-titulo);
      font:
        900 30px Arial,
        Helvetica,
        sans-serif;
      text-anchor: middle;
      dominant-baseline: central;
      transform: rotate(90deg);
      transform-origin: 85px 85px;
    }
    @keyframes enche {
      from {
        stroke-dashoffset: 440;
      }
    }
  `,
})
export class CircularProgressiveBarComponent {
  readonly percent = input<number | null>();

  /** With one decimal at most: more of them would not fit into the ring. */
  protected readonly texto = computed(() => `${Math.round((this.percent() ?? 0) * 10) / 10}%`);
  protected readonly falta = computed(() => VOLTA - (VOLTA * (this.obterPercent() ?? 0)) / 100);

  /** What the arc covers: never more than the whole ring. */
  obterPercent(): number | null | undefined {
    const percent = this.percent();
    return percent && percent > 100 ? 100 : percent;
  }
}
