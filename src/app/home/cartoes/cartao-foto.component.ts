import { Component, input } from '@angular/core';
import { ImagemPadraoDirective } from '@app/shared/directives/imagem-padrao.directive';
import { OrvDatePipe } from '@core/dates/orv-date.pipe';

/** A button that is a picture, with its content, the title, written over the lower edge. */
@Component({
  selector: 'button[app-cartao-foto]',
  imports: [ImagemPadraoDirective, OrvDatePipe],
  template: `
    <img loading="lazy" alt="" default="/assets/orvalia-banner-default.png" [src]="imagem()" />
    <span class="legenda">
      <strong><ng-content /></strong>
      @if (data(); as dia) {
        <small><i class="las la-calendar" aria-hidden="true"></i> {{ dia | orvDate }}</small>
      }
    </span>
  `,
  styleUrl: './cartao-foto.component.scss',
})
export class CartaoFotoComponent {
  readonly imagem = input<string>();
  readonly data = input<string>();
}
