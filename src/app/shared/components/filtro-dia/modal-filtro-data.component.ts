import { Component, input, OnInit } from '@angular/core';
import { diaDoCampo } from '@core/dates/orv-date.service';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { SharedModule } from '../../shared.module';

@Component({
  selector: 'app-modal-filtro-data',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal titulo="Filtrar data" (fechar)="fechar({ filtrarData: '' })" />
    <ion-content>
      <orv-form class="tela sem-perda" [formGroup]="form.formGroup">
        <app-date-input name="dataFiltro" label="Selecione a data" />
      </orv-form>
    </ion-content>
    <ion-footer>
      <ion-button expand="block" class="btn-fill-titulo" (click)="filtrar()">
        <i class="las la-search mr-2" aria-hidden="true"></i>Filtrar
      </ion-button>
    </ion-footer>
  `,
})
export class ModalFiltroDataComponent implements OnInit {
  readonly dataSelecionada = input('');
  readonly fechar = fecharModal<{ filtrarData: string }>();

  protected readonly form = new OrvFormGroup<{ dataFiltro: string }>({ dataFiltro: new InitControl('') });

  ngOnInit(): void {
    this.form.updateFormGroup({ dataFiltro: this.dataSelecionada() });
  }

  protected filtrar(): void {
    const filtrarData = diaDoCampo(this.form.getValue('dataFiltro'));
    if (filtrarData) {
      this.fechar({ filtrarData });
    }
  }
}
