import { Component, input } from '@angular/core';
import { ImagemPadraoDirective } from '@app/shared/directives/imagem-padrao.directive';

/** A button with the picture of a video or an audio item and its content, the title, beneath. */
@Component({
  selector: 'button[app-cartao-midia]',
  imports: [ImagemPadraoDirective],
  template: `
    <span class="foto" [class.audio]="audio()">
      <img loading="lazy" alt="" default="/assets/orvalia-banner-default.png" [src]="imagem()" />
      <i class="las" [class.la-play]="!audio()" [class.la-headphones]="audio()" aria-hidden="true"></i>
    </span>
    <span class="nome"><ng-content /></span>
  `,
  styleUrl: './cartao-midia.component.scss',
})
export class CartaoMidiaComponent {
  readonly imagem = input<string>();
  readonly audio = input(false);
}
