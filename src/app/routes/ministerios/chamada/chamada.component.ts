import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { features_ministerio as features } from '@app/shared/infra/features/ministerio';
import { DataTempStorageService } from '@app/shared/infra/navegacao/data-temp-storage.service';
import { SharedModule } from '../../../shared/shared.module';
import { CabecalhoMinisterioComponent } from '../cabecalho-ministerio.component';
import { ListaDoMinisterio } from '../lista-do-ministerio';
import { acoesDoEncontro } from './acoes-do-encontro';
import { ChamadaService, ENCONTRO, Encontro } from './chamada.service';
import { EncontroComponent } from './encontro.component';

/** The meetings of the ministry, for its leader to call the roll and write the report. */
@Component({
  selector: 'app-chamada',
  imports: [CabecalhoMinisterioComponent, EncontroComponent, SharedModule],
  template: `
    <ion-content>
      <app-cabecalho-ministerio tela="REGISTRAR PRESENÇA - ENCONTRO" [ministerio]="encontros.min" />
      <div class="tela">
        @for (encontro of encontros.itens; track encontro.codigo) {
          <app-encontro [encontro]="encontro" (tocar)="mostrarAcoes(encontro)" />
        }
        <app-situacao [de]="encontros">Não existem informações para exibição.</app-situacao>
      </div>
    </ion-content>
  `,
})
export default class ChamadaComponent implements ViewWillEnter {
  private readonly entrega = inject(DataTempStorageService);
  private readonly service = inject(ChamadaService);
  protected readonly encontros = new ListaDoMinisterio(({ codMinisterio }) =>
    this.service.obterListaDatasEncontros(codMinisterio),
  );
  private readonly acoes = acoesDoEncontro((encontro, presencaPor) => {
    void this.entrega.abrir(features.presencaManual.url, ENCONTRO, { ...encontro, presencaPor });
  });

  ionViewWillEnter(): void {
    this.encontros.ler();
  }

  protected mostrarAcoes(encontro: Encontro): void {
    this.acoes(this.encontros.min.codMinisterio, encontro);
  }
}
