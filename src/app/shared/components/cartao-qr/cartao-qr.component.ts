/*
 * Draws a membership card from its inputs: photo, QR code, church, name and code. The picture of
 * the code is made here in the browser, whereas the photo's address comes from the upload service.
 * Closing is left to the screen, which hears of the tap through `fechar`.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { encodeQR } from 'qr';
import { ImagemPadraoDirective } from '@app/shared/directives/imagem-padrao.directive';
import { UploadService } from '@app/shared/infra/arquivos/upload.service';

/**
 * A person's card, alone on its screen or modal: the QR code holds exactly the text of `codigo`. Further lines go
 * between the tags; an element with the attribute `rodape` stands beside the code.
 */
@Component({
  selector: 'app-cartao-qr',
  imports: [ImagemPadraoDirective, IonContent],
  template: `
    <ion-content>
      <button type="button" id="btn-fechar-carteirinha" aria-label="Fechar" (click)="fechar.emit()">
        <i class="las la-times-circle" aria-hidden="true"></i>
      </button>
      <div class="cartao">
        <img class="foto" alt="" default="/assets/orvalia.png" [src]="foto()" />
        @if (codigo()) {
          <img class="qr" width="200" height="200" [alt]="alt()" [src]="qr()" />
        }
        <p class="igreja">{{ nomeIgreja() }}</p>
        <h1>{{ nome() }}</h1>
        @if (arrolamento()) {
          <p><i class="las la-flag" aria-hidden="true"></i> {{ arrolamento() }}</p>
        }
        <ng-content />
        <div class="rodape">
          <div>
            <small>Código</small>
            <strong>{{ codigo() }}</strong>
          </div>
          <ng-content select="[rodape]" />
        </div>
      </div>
    </ion-content>
  `,
  styleUrl: './cartao-qr.component.scss',
})
export class CartaoQrComponent {
  /**
   * An empty text leaves out the QR image, and `encodeQR` is then not called, because only that
   * image reads `qr`.
   */
  readonly codigo = input.required<string>();
  /**
   * Must be bound, but may be undefined, for instance while the person is still loading; the
   * heading is then empty.
   */
  readonly nome = input.required<string | undefined>();
  readonly alt = input('QR code da carteirinha');
  readonly urlFoto = input<string | null>();
  readonly nomeIgreja = input<string | null>();
  readonly arrolamento = input<string | null>();
  readonly fechar = output<void>();

  /**
   * Border and scale count in modules and in pixels for each module: the smallest code, 21 modules
   * wide, gives (21 + 2 × 4) × 8 = 232 pixels, shown at 200. Scanners need the blank border to
   * find the code.
   */
  protected readonly qr = computed(() => encodeQR(this.codigo(), 'data-url', { ecc: 'medium', border: 4, scale: 8 }));
  protected readonly foto = computed(() => this.upload.getUrlAssets(this.urlFoto()));
  private readonly upload = inject(UploadService);
}
