import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import type { ViewWillEnter } from '@ionic/angular';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { features_membresia } from '@app/shared/infra/features/membresia';
import { darLugar } from '@app/shared/infra/navegacao/dar-lugar';
import { LeituraDaTela } from '@app/shared/leitura/leitura-da-tela';
import { SharedModule } from '../../../shared/shared.module';
import { DevocionalDia, DevocionalService } from './devocional.service';
import { DevocionalLeituraComponent } from './devocional-leitura.component';

const BANNER = '/assets/orvalia-banner-default.png';

/** One reading plan, with its days. */
@Component({
  selector: 'app-devocionais-detalhe',
  imports: [IonHeader, IonTitle, IonToolbar, SharedModule],
  templateUrl: './devocionais-detalhe.component.html',
})
export default class DevocionaisDetalheComponent implements ViewWillEnter {
  private readonly darLugar = darLugar();
  private readonly dialogo = inject(DialogoService);
  private readonly rota = inject(ActivatedRoute);
  private readonly service = inject(DevocionalService);
  private readonly gravacao = new Gravacao({ trava: 'devocionais' });

  protected readonly detalhes = new LeituraDaTela((codDevocional: number) =>
    this.service.obterDiariosDevocionais(codDevocional),
  );
  protected readonly BANNER = BANNER;

  ionViewWillEnter(): void {
    const codDevocional = Number(this.rota.snapshot.paramMap.get('codDevocional'));
    if (codDevocional) {
      this.detalhes.ler(codDevocional);
    } else {
      void this.darLugar(features_membresia.devocionais.url);
    }
  }

  protected abrirDevocionalLeitura(devocional: DevocionalDia): void {
    void this.dialogo.modal(DevocionalLeituraComponent, { devocional, gravacao: this.gravacao });
  }
}
