import { inject, Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { getConfig } from '@core/config/configuracao';
import { MAIS_POR_ENGANO, soDigitos } from '@core/masks/documentos';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';

const ESQUEMAS = ['http:', 'https:', 'mailto:', 'tel:', 'sms:', 'whatsapp:', 'geo:'];
const CODIGO_PAIS = '55';
/** Finds a site written without "https://", like "www.parceiro.example", but not the portal's "Home.Pagamentos". */
const SEM_ESQUEMA = /^\s*(?=([^\s.:@/?#]+\.)+([a-z]{2,}|[A-Z]{2,})(:\d+)?([/?#]|\s*$))/;

/** Finds the blank in "http:// www.parceiro.example", which the browser would take for a part of the name. */
const BRANCO_APOS_ESQUEMA = /^(\s*https?:\/\/)\s+/i;

/** The full address of a link. "parceiro.example" is taken for a site, but in a foreign page for a file there. */
export function resolverLink(escrito: string, base = document.baseURI): URL | null {
  const link = escrito.replace(BRANCO_APOS_ESQUEMA, '$1');
  return URL.parse(base === document.baseURI ? link.replace(SEM_ESQUEMA, 'https://') : link, base);
}

/** The shortest telephone number has no area code. */
const MINIMO_DE_DIGITOS = 8;
/** What parts the first number of a field from another one, or from words like "ramal 12". */
const FIM_DO_NUMERO = /[/;,\p{L}]/u;

/** What stands in front of an area code and its number, and is not dialled: a 0, or this country's code without its "+". */
const PREFIXO = /^0(?=[1-9]{2}\d{8,9}$)|^55(?=\d{10,11}$)/;

/** The digits of the first number, and the "+" in front of one that names its country. */
function numeroDiscado(telefone: string): string {
  const [primeiro] = telefone.split(FIM_DO_NUMERO);
  const numero = soDigitos(primeiro).length < MINIMO_DE_DIGITOS ? telefone : primeiro;
  const digitos = soDigitos(numero);
  const nomeiaPais = /^[\s\p{Cf}(]*\+/u.test(numero) && !MAIS_POR_ENGANO.test(numero);
  return nomeiaPais ? `+${digitos}` : digitos.replace(PREFIXO, '');
}

/** The service may write a number for WhatsApp without its "+", which then stands only in the number that is shown. */
export const comMais = (whatsapp: string, celular?: string | null): string =>
  celular && soDigitos(celular) === soDigitos(whatsapp) ? celular : whatsapp;

/** Opens addresses outside the application, which itself stays where it is. */
@Injectable({ providedIn: 'root' })
export class LinkNavigationService {
  private readonly contexto = inject(AppContextService);
  private readonly toast = inject(ToastService);
  private readonly config = getConfig();

  /** False when nothing has opened: some browsers refuse a window outside a tap, as after a request. */
  open(url: string, target = '_system'): boolean {
    const endereco = resolverLink(url);
    // Other schemes, such as "javascript:", could run inside the application and reach the session.
    if (!endereco || !(ESQUEMAS.includes(endereco.protocol) || endereco.origin === location.origin)) {
      return false;
    }
    if (this.contexto.isApp && Capacitor.isNativePlatform() && endereco.protocol.startsWith('http')) {
      void this.abrirNoTelefone(endereco.href, target);
      return true;
    }
    const janela = window.open(endereco.href, target, 'location=no');
    try {
      Object.assign(janela ?? {}, { opener: null });
    } catch {
      // A window of this name was already open, with a foreign page: it may not be touched, and has no opener any more.
    }
    return !!janela || Capacitor.isNativePlatform(); // the phone gives no window for what it opens elsewhere
  }

  openWhatsapp(celular: string, mensagem = 'Olá'): void {
    const discado = numeroDiscado(celular);
    const numero = discado.startsWith('+') ? discado.slice(1) : CODIGO_PAIS + discado;
    this.open(`${this.config.whatsappUrl}${numero}?text=${encodeURIComponent(mensagem)}`);
  }

  ligar(telefone: string): void {
    this.open(`tel:${numeroDiscado(telefone)}`);
  }

  /** Like `ligar`, but in a browser it only says that calls need the phone's application. */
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
