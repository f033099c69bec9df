import { inject, Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { getConfig } from '@core/config/configuracao';
import { soDigitos } from '@core/masks/documentos';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';

const ESQUEMAS = ['http:', 'https:', 'mailto:', 'tel:'];
const CODIGO_PAIS = '55';

/** Opens addresses outside the application; the application itself never moves. */
@Injectable({ providedIn: 'root' })
export class LinkNavigationService {
  private readonly contexto = inject(AppContextService);
  private readonly config = getConfig();

  open(url: string, target = '_system'): void {
    const endereco = URL.parse(url, document.baseURI);
    // Anything else could run inside the application, next to the session.
    if (!endereco || !(ESQUEMAS.includes(endereco.protocol) || endereco.origin === location.origin)) {
      return;
    }
    if (this.contexto.isApp && Capacitor.isNativePlatform() && endereco.protocol.startsWith('http')) {
      void this.abrirNoTelefone(endereco.href, target);
      return;
    }
    const janela = window.open(endereco.href, target, 'location=no');
    if (janela) {
      janela.opener = null;
    }
  }

  openWhatsapp(celular: string, mensagem = 'Olá'): void {
    const numero = CODIGO_PAIS + soDigitos(celular);
    this.open(`${this.config.whatsappUrl}${numero}?text=${encodeURIComponent(mensagem)}`);
  }

  ligar(telefone: string): void {
    this.open(`tel:${soDigitos(telefone)}`);
  }

  private async abrirNoTelefone(url: string, target: string): Promise<void> {
    const { DefaultWebViewOptions, InAppBrowser } = await import('@capacitor/inappbrowser');
    if (target === '_system') {
      await InAppBrowser.openInExternalBrowser({ url });
    } else {
      await InAppBrowser.openInWebView({
        url,
        options: {
          ...DefaultWebViewOptions,
          showURL: false,
          showToolbar: false,
          showNavigationButtons: false,
          clearCache: true,
        },
      });
    }
  }
}
