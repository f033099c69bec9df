import { CurrencyPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { IonProgressBar } from '@ionic/angular/ion-progress-bar';
import {
  closeCircleOutline,
  heartCircleOutline,
  informationCircleOutline,
  logOutOutline,
  shareSocialOutline,
  timeOutline,
} from 'ionicons/icons';
import { BotaoAcoesComponent } from '@app/shared/components/botao-acoes/botao-acoes.component';
import { UploadService } from '@app/shared/infra/arquivos/upload.service';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { features_financeiro } from '@app/shared/infra/features/financeiro';
import { DataTempStorageService } from '@app/shared/infra/navegacao/data-temp-storage.service';
import { compartilharItem } from '@app/shared/infra/telefone/compartilhar';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../../shared/shared.module';
import { CAMPANHA } from '../dados-pagina-campanha';
import { Campanha, CampanhaService } from './campanha.service';
import { CampanhasEncerrarParticipacaoModalComponent } from './campanhas-encerrar-participacao-modal.component';

const { detalhes, pagamentos, pagamentoHistorico } = features_financeiro.campanha;

/** The campaigns that are running, and how the person stands in each. */
@Component({
  selector: 'campanhas-listagem',
  imports: [BotaoAcoesComponent, CurrencyPipe, IonProgressBar, SharedModule],
  templateUrl: './campanhas-listagem.component.html',
  styles: `
    /* The three dots take the taps of the whole card, not only of the row in which they stand. */
    .cartao-foto {
      position: relative;

      .linha {
        position: static;
      }
    }
  `,
})
export default class CampanhasListagemComponent implements ViewWillEnter {
  private readonly dialogo = inject(DialogoService);
  private readonly entrega = inject(DataTempStorageService);
  private readonly service = inject(CampanhaService);
  private readonly upload = inject(UploadService);
  protected readonly campanhas = new ListaDaTela(() => this.service.listarCampanhas());

  ionViewWillEnter(): void {
    this.campanhas.ler();
  }

  protected banner({ urlBanner }: Campanha): string | undefined {
    return this.upload.getUrlAssets(urlBanner);
  }

  protected mostrarAcoes(campanha: Campanha): void {
    const { codigo, titulo, linkPaginaWeb, participando, participou } = campanha;
    const abrir = ({ url }: { url: string }) => {
      return () => void this.entrega.abrir(url, CAMPANHA, { codigo, campanha });
    };
    const acoes = [
      { texto: 'Fechar', icone: closeCircleOutline, papel: 'destructive' as const },
      { texto: 'Detalhes', icone: informationCircleOutline, acao: abrir(detalhes) },
      { texto: 'Participar', icone: heartCircleOutline, visivel: !participando, acao: abrir(pagamentos) },
      {
        texto: 'Histórico Pagamentos',
        icone: timeOutline,
        visivel: !!(participando || participou),
        acao: abrir(pagamentoHistorico),
      },
      {
        texto: 'Compartilhar',
        icone: shareSocialOutline,
        noToque: true,
        acao: () => void compartilharItem(titulo ?? '', linkPaginaWeb ?? ''),
      },
      {
        texto: 'Encerrar Participação',
        icone: logOutOutline,
        visivel: !!participando,
        acao: () => void this.encerrarParticipacaoCampanha(campanha),
      },
    ];
    void this.dialogo.acoes('Ações', acoes, { de: titulo ?? '' });
  }

  /** Reads the list again however the modal closes: the participation may have ended although the answer was lost. */
  private async encerrarParticipacaoCampanha(campanha: Campanha): Promise<void> {
    await this.dialogo.modal(CampanhasEncerrarParticipacaoModalComponent, { campanha }, 'setenta');
    this.campanhas.reler();
  }
}
