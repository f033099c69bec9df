import { Component, inject, input } from '@angular/core';
import { IonDatetime } from '@ionic/angular/ion-datetime';
import { ModalController } from '@ionic/angular/modal-controller';
import { diaDoCampo } from '@core/dates/orv-date.service';

@Component({
  selector: 'app-seletor-de-data',
  imports: [IonDatetime],
  template: `
    <ion-datetime
      presentation="date"
      locale="pt-BR"
      cancelText="Cancelar"
      doneText="Confirmar"
      size="cover"
      [preferWheel]="true"
      [showDefaultButtons]="true"
      [value]="dia() || undefined"
      [min]="min()"
      [max]="max()"
      (ionChange)="fechar($event.detail.value)"
      (ionCancel)="fechar()"
    />
  `,
})
export class SeletorDeDataComponent {
  readonly dia = input('');
  readonly min = input<string>();
  readonly max = input<string>();

  private readonly modal = inject(ModalController);

  protected fechar(valor?: string | string[] | null): void {
    void this.modal.dismiss(diaDoCampo(String(valor ?? '')));
  }
}
