import { Component, input, output } from '@angular/core';

/** A like button with the number of likes. */
@Component({
  selector: 'app-curtidas',
  template: `
    <button
      type="button"
      [attr.aria-label]="'Curtir ' + de()"
      [attr.aria-pressed]="curti()"
      (click)="curtir.emit(!curti())"
    >
      <i class="{{ curti() ? 'las la-heart cheio' : 'lar la-heart' }} la-md" aria-hidden="true"></i>
    </button>
    <small>{{ quantidade() }} {{ quantidade() > 1 ? 'curtidas' : 'curtida' }}</small>
  `,
  styles: `
    :host {
      display: inline-flex;
      align-items: center;
    }
    button {
      min-width: var(--toque);
      min-height: var(--toque);
      border: 0;
      background: transparent;
      color: inherit;
    }
    .cheio {
      color: var(--card-listagem-titulo);
    }
  `,
})
export class CurtidasComponent {
  /** What is liked, for screen readers: "o comentário de Ana". */
  readonly de = input.required<string>();
  readonly curti = input.required<boolean>();
  readonly quantidade = input.required<number>();
  readonly curtir = output<boolean>();
}
