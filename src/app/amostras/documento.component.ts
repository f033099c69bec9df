import { Component, inject } from '@angular/core';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { UploadService } from '@app/shared/infra/arquivos/upload.service';
import { SharedModule } from '../shared/shared.module';

@Component({
  selector: 'app-amostra-contrato',
  imports: [SharedModule],
  template: `
    <ion-content>
      <input aria-label="Observação" />
      <p style="height: 1200px">Leia o contrato.</p>
      <ion-button (click)="upload.openPdf(upload.getUrlAssets('documentos/boletim.pdf') ?? '')">Ver arquivo</ion-button>
    </ion-content>
  `,
})
class AmostraContratoComponent {
  protected readonly upload = inject(UploadService);
}

@Component({
  selector: 'app-amostra-documento',
  imports: [SharedModule],
  template: `
    <ion-content class="ion-padding">
      <ion-button (click)="abrir()">Boletim</ion-button>
      <ion-button (click)="dialogo.modal(contrato, {}, 'meia')">Contrato</ion-button>
    </ion-content>
  `,
})
export default class AmostraDocumentoComponent {
  protected readonly contrato = AmostraContratoComponent;
  protected readonly dialogo = inject(DialogoService);
  private readonly upload = inject(UploadService);

  protected abrir(): void {
    void this.upload.openPdf(`${this.upload.getUrlAssets('documentos/boletim.pdf')}?a=1&b=2`);
  }
}
