import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { TipoEnvioNotificacao } from '@app/shared/entidades/tipo-envio-notificacao';
import { EnvioNotificacaoComponent } from '@app/shared/envio-notificacao/envio-notificacao.component';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';

@Component({
  selector: 'app-amostra-recado',
  imports: [IonButton, IonContent],
  template: `
    <ion-content class="ion-padding">
      <ion-button (click)="abrir({ codDestinatario: 101 })">Pessoa</ion-button>
      <ion-button (click)="abrir(turma)">Turma</ion-button>
    </ion-content>
  `,
})
export default class AmostraRecadoComponent {
  protected readonly turma = {
    codDestinatario: 7,
    titulo: ' Uma notificação será enviada para todos alunos da turma.',
    tipoEnvioNotificacao: TipoEnvioNotificacao.Ensino,
  };
  private readonly dialogo = inject(DialogoService);

  protected abrir(dados: object): void {
    void this.dialogo.modal(EnvioNotificacaoComponent, dados, 'setenta');
  }
}
