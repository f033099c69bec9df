import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { DataTempStorageService, tipoDeRegistro } from '@app/shared/infra/navegacao/data-temp-storage.service';

export const CULTO = tipoDeRegistro<{ nome: string }>();

/** A list whose rows open a screen. */
@Component({
  selector: 'app-amostra-registros',
  imports: [IonContent],
  template: `
    <ion-content>
      <h1>Cultos</h1>
      @for (culto of cultos; track culto) {
        <button type="button" (click)="entrega.abrir('/amostras/registro', CULTO, culto)">{{ culto.nome }}</button>
      }
    </ion-content>
  `,
})
export default class AmostraRegistrosComponent {
  protected readonly CULTO = CULTO;
  protected readonly cultos = [{ nome: 'Culto da manhã' }, { nome: 'Culto da noite' }];
  protected readonly entrega = inject(DataTempStorageService);
}
