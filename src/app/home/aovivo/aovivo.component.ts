import { Component, computed, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addCircleOutline, shareSocialOutline } from 'ionicons/icons';
import { getConfig } from '@core/config/configuracao';
import { VideoComponent } from '@app/shared/components/video/video.component';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { compartilhar } from '@app/shared/infra/telefone/compartilhar';
import { LeituraDaTela } from '@app/shared/leitura/leitura-da-tela';
import { SharedModule } from '../../shared/shared.module';
import { HomeService } from '../home.service';
import { AcaoAoVivo, ModalAoVivoComponent } from './modal-ao-vivo.component';

/** The church's broadcast; while it is on, a member can give, ask for prayer and tell others. */
@Component({
  selector: 'app-aovivo',
  imports: [IonIcon, SharedModule, VideoComponent],
  templateUrl: './aovivo.component.html',
  styleUrl: './aovivo.component.scss',
})
export default class AovivoComponent implements ViewWillEnter {
  protected readonly addCircleOutline = addCircleOutline;
  protected readonly shareSocialOutline = shareSocialOutline;

  private readonly contexto = inject(AppContextService);
  private readonly dialogo = inject(DialogoService);
  private readonly service = inject(HomeService);
  private readonly contribuicoes = new Gravacao({ trava: 'contribuição' });
  protected readonly transmissao = new LeituraDaTela(() => this.service.obterAgendamentosDeTransmissaoAoVivo());
  protected readonly player = computed(() => {
    const canal = this.transmissao.valor?.idYoutubeCanal;
    return canal && `${getConfig().videoPlayerUrl}/embed/live_stream?channel=${encodeURIComponent(canal)}`;
  });

  protected get mostrarAcoesAoVivo(): boolean {
    return this.contexto.estaLogado && (!!this.transmissao.valor?.mostrarAoVivo || !!getConfig().devMode);
  }

  ionViewWillEnter(): void {
    this.transmissao.ler();
  }

  protected pode(flag: 'podeContribuicaoOnLine' | 'podePedidosPastorais'): boolean {
    return this.contexto.configuracoesPortal?.[flag] === true;
  }

  protected presentModal(acao: AcaoAoVivo): void {
    void this.dialogo.modal(ModalAoVivoComponent, { acao, contribuicoes: this.contribuicoes });
  }

  protected share(): void {
    const { titulo, youtubeLiveUrl } = this.transmissao.valor ?? {};
    const { googlePlay, appleStore } = this.contexto.configuracoesPortal?.linkStores ?? {};
    const url = youtubeLiveUrl ?? '';
    const vao = ' '.repeat(16);
    const text = [
      `Olá, estamos ao vivo em nosso canal: ${url}.${' '.repeat(5)}`,
      `${vao}Não se esqueça de baixar nosso aplicativo:`,
      `${vao}Google Play: ${googlePlay ?? ''}`,
      `${vao}Apple Store: ${appleStore ?? ''}`,
    ].join('\n');
    void compartilhar({ title: titulo ?? '', text, url });
  }
}
