import { booleanAttribute, Component, input, output } from '@angular/core';

/**
 * The three dots that open the sheet of a group, ministry or class, at the end of a screen's title or of a row. With
 * `linhaToda`, the title or the row opens it wherever it is tapped.
 */
@Component({
  selector: 'app-botao-acoes',
  template: `
    <button
      type="button"
      [class.linha-toda]="linhaToda()"
      [attr.aria-label]="'Ações de ' + de()"
      (click)="tocar.emit()"
    >
      <i class="las la-ellipsis-v acoes" aria-hidden="true"></i>
    </button>
  `,
  styles: `
    :host {
      flex: none;
    }
    button {
      min-width: var(--toque);
      min-height: var(--toque);
      border: 0;
      background: transparent;
      color: inherit;
    }
  `,
})
export class BotaoAcoesComponent {
  /** The name of the group, ministry or class, for screen readers. */
  readonly de = input.required<string>();
  readonly linhaToda = input(false, { transform: booleanAttribute });
  readonly tocar = output<void>();
}
