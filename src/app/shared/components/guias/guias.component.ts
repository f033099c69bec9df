import { Component, input } from '@angular/core';
import { CarrosselComponent } from '../carrossel/carrossel.component';

export interface Guia {
  titulo: string;
  /** Classes of the icon that stands for the title. */
  icone?: string;
}

/** One badge for each slide of a carousel; the badge of the slide on view is filled. */
@Component({
  selector: 'app-guias',
  template: `
    @for (guia of guias(); track guia.titulo) {
      @let ativa = carrossel().indice() === $index;
      <button
        type="button"
        [class]="ativa ? 'ionBadge' : 'ionBadgeDesabilitado'"
        [attr.aria-label]="guia.titulo"
        [attr.aria-current]="ativa"
        (click)="carrossel().irPara($index)"
      >
        @if (guia.icone) {
          <i class="{{ guia.icone }} la-md" aria-hidden="true"></i>
        } @else {
          {{ guia.titulo }}
        }
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--espaco-p);
    }
    button {
      flex: 1;
      min-width: min-content;
      min-height: 44px;
      padding: 4px 8px;
      border: 1px solid var(--card-listagem-titulo);
      border-radius: var(--canto);
      background: transparent;
      color: var(--card-listagem-titulo);
      font: inherit;
      font-size: var(--texto-p);
      font-weight: 600;
    }
    .ionBadge {
      background: var(--card-listagem-titulo);
      color: var(--card-listagem-bg);
    }
  `,
})
export class GuiasComponent {
  readonly guias = input.required<Guia[]>();
  readonly carrossel = input.required<CarrosselComponent>();
}
