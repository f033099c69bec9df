import { inject, Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { getConfig } from '@core/config/configuracao';
import { soDigitos } from '@core/masks/documentos';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';

const ESQUEMAS = ['http:', 'https:', 'mailto:', 'tel:'];
const CODIGO_PAIS = '55';
/** "www.parceiro.example/loja", as people write a site; the portal's own "Home.Pagamentos" is none. */
const SEM_ESQUEMA = /^\s*(?=([^\s.:@/?#]+\.)+([a-z]{2,}|[A-Z]{2,})(:\d+)?([/?#]|\s*$))/;

/** "http:// www.parceiro.example": the browser would take the blank for a part of the name. */
const BRANCO_APOS_ESQUEMA = /^(\s*https?:\/\/)\s+/i;

/** The whole address behind a link, as `new URL` gives it. In a page with an address of its own "mapa.html" is a file. */
export function resolverLink(escrito: string, base = document.baseURI): URL | null {
  const link = escrito.replace(BRANCO_APOS_ESQUEMA, '$1');
  return URL.parse(base === document.baseURI ? link.replace(SEM_ESQUEMA, 'https://') : link, base);
}

/** Digits, and the "+" in front of a number that names its country. */
const numeroDiscado = (telefone: string) => (/^\s*\+/.test(telefone) ? '+' : '') + soDigitos(telefone);

/** Opens addresses outside the application; the application itself never moves. */
@Injectable({ providedIn: 'root' })
export class LinkNavigationService {
  private readonly contexto = inject(AppContextService);
  private readonly toast = inject(ToastService);
  private readonly config = getConfig();

  open(url: string, target = '_system'): void {
    const endereco = resolverLink(url);
    // Anything else could run inside the application, next to the session.
    if (!endereco || !(ESQUEMAS.includes(endereco.protocol) || endereco.origin === location.origin)) {
      return;
    }
    if (this.contexto.isApp && Capacitor.isNativePlatform() && endereco.protocol.startsWith('http')) {
      void this.abrirNoTelefone(endereco.href, target);
      return;
    }
    const janela = window.open(endereco.href, target, 'location=no');
    try {
      Object.assign(janela ?? {}, { opener: null });
    } catch {
      // The window of an earlier page took this one in: it has lost its opener long since, and may not be touched.
    }
  }

  openWhatsapp(celular: string, mensagem = 'Olá'): void {
    const discado = numeroDiscado(celular);
    const numero = discado.startsWith('+') ? discado.slice(1) : CODIGO_PAIS + discado;
    this.open(`${this.config.whatsappUrl}${numero}?text=${encodeURIComponent(mensagem)}`);
  }

  ligar(telefone: string): void {
    this.open(`tel:${numeroDiscado(telefone)}`);
  }

  /** For screens that leave calls to the phone. */
  ligarPeloApp(telefone: string): void {
    if (this.contexto.isApp) {
      this.ligar(telefone);
    } else {
      void this.toast.showNotificationMessage('Ligações permitidas apenas no App');
    }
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
