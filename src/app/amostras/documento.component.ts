import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { UploadService } from '@app/shared/infra/arquivos/upload.service';

@Component({
  selector: 'app-amostra-documento',
  imports: [IonButton, IonContent],
  template: `
    <ion-content class="ion-padding">
      <ion-button (click)="abrir()">Boletim</ion-button>
    </ion-content>
  `,
})
export class AmostraDocumentoComponent {
  private readonly upload = inject(UploadService);

  protected abrir(): void {
    void this.upload.openPdf(`${this.upload.getUrlAssets('documentos/boletim.pdf')}?a=1&b=2`);
  }
}
