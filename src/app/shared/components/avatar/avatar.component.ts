/*
 * Shows a round photo from a stored path, and below it a code and a date where the screen gives
 * them. The path goes through the upload service to become the image's address, while the fallback
 * picture goes to the image's directive just as it was given. The component keeps no state of its
 * own, so a changed input shows at once.
 */
import { Component, computed, inject, input } from '@angular/core';
import { OrvDatePipe } from '@core/dates/orv-date.pipe';
import { ImagemPadraoDirective } from '@app/shared/directives/imagem-padrao.directive';
import { UploadService } from '@app/shared/infra/arquivos/upload.service';

/** A person's round photo, with their code and starting date below it. The name stands beside it, on the screen. */
@Component({
  selector: 'app-avatar',
  imports: [ImagemPadraoDirective, OrvDatePipe],
  template: `
    <img alt="" loading="lazy" [default]="padrao()" [src]="img()" />
    @if (codigo()) {
      <span>Cod. {{ codigo() }}</span>
    }
    @if (dataInicio()) {
      <span>Iniciou</span>
      <span>{{ dataInicio() | orvDate }}</span>
    }
  `,
  styles: `
    :host {
      display: block;
      flex: none;
      width: max-content; /* wider than the photo where enlarged text needs it */
      min-width: 48px;
      font-size: 0.6875rem;
      line-height: 1.3;
      text-align: center;
    }
    img {
      display: block;
      width: 48px;
      height: 48px;
      margin: 0 auto;
      border-radius: 50%;
      background: color-mix(in srgb, currentcolor 12%, transparent); /* until the photo is there */
      object-fit: cover;
    }
    span {
      display: block;
      margin: 0 -5px;
      white-space: nowrap;
    }
  `,
})
export class AvatarComponent {
  readonly imgUrl = input<string | null>();
  /** The picture shown when there is no photo. */
  readonly padrao = input('/assets/orvalia.png');
  /**
   * Null, undefined and 0 all leave out the "Cod." line.
   */
  readonly codigo = input<number | null>();
  readonly dataInicio = input<Date | string | null>();

  /**
   * Reads `upload`, a field set after this one; that works because a computed runs only when first
   * read, here by the template.
   */
  protected readonly img = computed(() => this.upload.getUrlAssets(this.imgUrl()));
  private readonly upload = inject(UploadService);
}
