import { Component, computed, DestroyRef, ElementRef, inject, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { DomSanitizer } from '@angular/platform-browser';
import { ActivatedRoute } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { close, eyeOutline, openOutline, qrCodeOutline } from 'ionicons/icons';
import { getConfig } from '@core/config/configuracao';
import { ExternalLinkIFrameDirective } from '@app/shared/directives/external-link-iframe.directive';
import { Acao, DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { LinkNavigationService } from '@app/shared/infra/arquivos/link-navigation.service';
import { armazenamentoLocal } from '@app/shared/infra/sessao/armazenamento';
import { LoginService } from '@app/shared/infra/sessao/login.service';
import { QrCodeService } from '@app/shared/infra/telefone/qrcode.service';
import { ehPdf, UploadService } from '@app/shared/infra/arquivos/upload.service';
import { getUrlFromUiRouter } from './portal-url-ui-router-mapping';

/** What the portal may ask for; one message may ask for several things. */
interface PedidoDoPortal {
  orv?: boolean;
  logout?: boolean;
  navigateTo?: string;
  viewFile?: string;
  openInAppBrowserUrl?: string;
  qrcode?: boolean;
}

/** The church's legacy web portal, for every place that has no screen of its own yet. */
@Component({
  selector: 'app-iframe',
  imports: [ExternalLinkIFrameDirective],
  // A new element for each address: a frame that only changes its address does not load the page anew, and leaves a
  // step in the browser's history.
  template: `
    @for (fonte of fontes(); track fonte) {
      <iframe #quadro title="Portal da igreja" [attr.src]="fonte" (load)="quadro.src && iframePageLoaded()"></iframe>
    }
  `,
  styles: `
    iframe {
      position: absolute;
      inset: 0;
      width: 100%;
      height: 100%;
      border: 0;
    }
  `,
})
export default class IFrameComponent {
  private readonly dialogo = inject(DialogoService);
  private readonly link = inject(LinkNavigationService);
  private readonly login = inject(LoginService);
  private readonly nav = inject(NavController);
  private readonly qrCode = inject(QrCodeService);
  private readonly toast = inject(ToastService);
  private readonly upload = inject(UploadService);
  private readonly sanitizer = inject(DomSanitizer);
  private readonly segmentos$ = inject(ActivatedRoute).url.pipe(takeUntilDestroyed());
  private readonly config = getConfig();
  private readonly origem = URL.parse(this.config.legacyAppUrl)?.origin;

  private readonly iframeElement = viewChild<ElementRef<HTMLIFrameElement>>('quadro');
  private readonly url = signal<string | undefined>(undefined);
  private state?: string;

  protected readonly fontes = computed(() => {
    const url = this.url();
    return url ? [this.sanitizer.bypassSecurityTrustResourceUrl(url)] : [];
  });

  constructor() {
    if (this.origem) {
      this.setUrl(this.config.legacyAppUrl);
      this.listenForFallbackRoutingEvents();
    }
  }

  private setUrl(baseUrl: string): void {
    this.segmentos$.subscribe((segmentos) => {
      if (!segmentos[0]?.path.startsWith('Home')) {
        return;
      }
      this.state = segmentos[segmentos.length - 1].path;
      this.notifyNewState();
      // The number makes the portal load even when the state is the same.
      this.url.set(`${baseUrl}/#/${getUrlFromUiRouter(this.state)}?${Math.random().toFixed(16)}`);
    });
  }

  private notifyNewState(state = this.state): void {
    this.enviar({ orv: true, type: 'route', to: state });
  }

  /** Tells the portal who is signed in each time it loads, also when it reloads by itself. */
  protected iframePageLoaded(): void {
    const [token, usuario, banco, codigo] = ['KeyToken', 'KeyUsuario', 'KeyBanco', 'KeyCodigo'].map(
      (chave) => armazenamentoLocal.ler(chave) ?? null,
    );
    const { appId, baseUrl } = this.config;
    this.enviar({ orv: true, type: 'setToken', token, usuario, banco, codigo });
    this.enviar({ orv: true, type: 'bootstrap', appId, apiUrl: baseUrl });
    this.notifyNewState();
  }

  private listenForFallbackRoutingEvents(): void {
    const ouvir = (event: MessageEvent) => this.listenForFallbackRoutingHandler(event);
    window.addEventListener('message', ouvir);
    inject(DestroyRef).onDestroy(() => window.removeEventListener('message', ouvir));
  }

  /** Several of these screens can be alive, so each listens to its own frame only. */
  listenForFallbackRoutingHandler({ data, origin, source }: MessageEvent<PedidoDoPortal | null>): void {
    const deOutraJanela = !!source && source !== this.iframeElement()?.nativeElement.contentWindow;
    if (origin !== this.origem || deOutraJanela || !data?.orv) {
      return;
    }
    if (data.logout) {
      this.login.logout();
    } else if (data.navigateTo) {
      void this.nav.navigateRoot(data.navigateTo);
    }
    if (data.viewFile) {
      this.oferecerOpcoesPdf(data.viewFile);
    } else if (data.openInAppBrowserUrl) {
      this.link.open(data.openInAppBrowserUrl);
    }
    if (data.qrcode) {
      this.lerQrCode();
    }
  }

  private lerQrCode(): void {
    this.qrCode.ler().subscribe((codLido) => {
      if (codLido && codLido !== '0') {
        this.responderLeitura(codLido);
        return;
      }
      void this.toast.showNotificationMessage('Leitura cancelada...');
      const acoes: Acao[] = [
        { texto: 'Ler outro código', icone: qrCodeOutline, acao: () => this.lerQrCode() },
        { texto: 'Finalizar Leitura', icone: close, papel: 'cancel', acao: () => this.finalizarLeitura() },
      ];
      void this.dialogo.acoes('O que deseja fazer?', acoes, { aoMostrar: () => this.responderLeitura(codLido) });
    });
  }

  private finalizarLeitura(): void {
    void this.toast.showSuccessMessage('Leitura finalizada! Carregando resultados...');
    this.responderLeitura(0, true);
  }

  private responderLeitura(codLido: string | number, leituraFinalizada = false): void {
    this.enviar({ orv: false, qrcode: true, codLido, leituraFinalizada });
  }

  private oferecerOpcoesPdf(pdf: string): void {
    void this.dialogo.acoes('O que deseja fazer?', [
      { texto: 'Ver arquivo', icone: eyeOutline, noToque: !ehPdf(pdf), acao: () => void this.upload.openPdf(pdf) },
      { texto: 'Abrir no navegador', icone: openOutline, noToque: true, acao: () => this.link.open(pdf) },
    ]);
  }

  private enviar(mensagem: object): void {
    if (this.origem) {
      this.iframeElement()?.nativeElement.contentWindow?.postMessage(mensagem, this.origem);
    }
  }
}
