import { CurrencyPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { Observable, of } from 'rxjs';
import { UploadService } from '@app/shared/infra/arquivos/upload.service';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { features_financeiro } from '@app/shared/infra/features/financeiro';
import { DataTempStorageService } from '@app/shared/infra/navegacao/data-temp-storage.service';
import { fecharTela } from '@app/shared/infra/navegacao/fechar-tela';
import { registroRecebido } from '@app/shared/infra/navegacao/registro-recebido';
import { LeituraDaTela } from '@app/shared/leitura/leitura-da-tela';
import { SharedModule } from '../../../shared/shared.module';
import { CAMPANHA } from '../dados-pagina-campanha';
import { Campanha, CampanhaService } from './campanha.service';
import { CampanhasEncerrarParticipacaoModalComponent } from './campanhas-encerrar-participacao-modal.component';

const { campanha: lista } = features_financeiro;

/** One campaign in full, with what the person has given. */
@Component({
  selector: 'campanhas-detalhes',
  imports: [CurrencyPipe, IonHeader, IonTitle, IonToolbar, SharedModule],
  templateUrl: './campanhas-detalhes.component.html',
  styles: `
    .meta {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-around;
      gap: 0 var(--espaco);
    }
    app-circular-progressive-bar {
      flex: 0 0 140px;
    }
  `,
})
export default class CampanhasDetalhesComponent implements ViewWillEnter {
  protected readonly origem = registroRecebido(CAMPANHA, lista.url);

  private readonly dialogo = inject(DialogoService);
  private readonly entrega = inject(DataTempStorageService);
  private readonly fecharTela = fecharTela();
  private readonly service = inject(CampanhaService);
  private readonly upload = inject(UploadService);
  private perguntando = false;
  /** Shows the campaign that was handed over, but only once: whoever comes back may take part by now. */
  protected readonly detalhes = new LeituraDaTela((): Observable<Campanha | null> => {
    const { campanha, codigo } = this.origem;
    this.origem.campanha = undefined; // also for a page that the browser's "forward" builds anew
    return campanha ? of(campanha) : this.service.consultarDetalhesCampanha(codigo);
  });

  ionViewWillEnter(): void {
    this.detalhes.ler();
  }

  protected imagemCampanha({ urlBanner }: Campanha): string {
    return this.upload.getUrlAssets(urlBanner) || '/assets/orvalia-banner-default.png';
  }

  protected participarCampanha(campanha: Campanha): void {
    const { codigo } = campanha;
    void this.entrega.abrir(lista.pagamentos.url, CAMPANHA, { codigo, campanha, dosDetalhes: true });
  }

  protected historicoPagamentos(campanha: Campanha): void {
    void this.entrega.abrir(lista.pagamentoHistorico.url, CAMPANHA, { codigo: campanha.codigo, campanha });
  }

  /** Leads to the list whatever was decided, because the list shows whether the person still takes part. */
  protected async encerrarParticipacaoCampanha(campanha: Campanha): Promise<void> {
    if (this.perguntando) {
      return; // the second tap of two would close the page under the question
    }
    this.perguntando = true;
    await this.dialogo
      .modal(CampanhasEncerrarParticipacaoModalComponent, { campanha }, 'setenta')
      .finally(() => (this.perguntando = false));
    void this.fecharTela(lista.url);
  }
}
