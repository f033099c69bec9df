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
    /* The dots stand at the edge of the row's content, as they do in a row without a button. */
    :host-context(.linha) button {
      margin-inline-end: -12px;
    }
  `,
})
export class BotaoAcoesComponent {
  /** The name of the group, ministry or class, for screen readers. */
  readonly de = input.required<string>();
  readonly linhaToda = input(false, { transform: booleanAttribute });
  readonly tocar = output<void>();
}
