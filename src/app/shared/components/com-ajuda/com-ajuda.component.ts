import { Component, input, output } from '@angular/core';

/** A question mark beside the label of the field inside: `<app-com-ajuda sobre="CEP"><app-cep-input /></app-com-ajuda>`. */
@Component({
  selector: 'app-com-ajuda',
  template: `
    <ng-content />
    <button type="button" [attr.aria-label]="'Ajuda sobre ' + sobre()" (click)="ajuda.emit()">
      <i class="las la-question-circle la-md" aria-hidden="true"></i>
    </button>
  `,
  styles: `
    :host {
      display: flow-root;
      position: relative;
    }
    button {
      position: absolute;
      top: 5px;
      right: 0;
      z-index: 3;
      width: 44px;
      height: 36px;
      border: 0;
      background: transparent;
      color: var(--cor-fontes-titulos);
    }
    /* The touch area grows upwards only: below the button begins the field to which it belongs. */
    button::before {
      inset: -8px 0 0;
    }
  `,
})
export class ComAjudaComponent {
  readonly sobre = input.required<string>();
  readonly ajuda = output<void>();
}
