import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { getConfig } from '@core/config/configuracao';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { LinkNavigationService } from './link-navigation.service';

const COMPLETO = /^(https?|data|blob):/i;
const PDF = /\.pdf(\?|$)/;
/** Signs in the name of a file that would end its address or spoil it. A code such as "%20" stays. */
const SOLTOS = /#|%(?![\da-f]{2})/gi;
const ABRE_DIRETO = /[^/](jpg|jpeg|png|gif|pagseguro|gerencianet)/;

export const ehPdf = (url: string) => PDF.test(url);

/** Addresses of the files that the service keeps, and the ways to open them. */
@Injectable({ providedIn: 'root' })
export class UploadService {
  private readonly contexto = inject(AppContextService);
  private readonly link = inject(LinkNavigationService);
  private readonly nav = inject(NavController);
  private readonly router = inject(Router);

  getUrlAssets(urlParcial: string | null | undefined): string | undefined {
    const base = this.contexto.configuracoesPortal?.urlBaseAssets ?? '';
    if (!urlParcial) {
      return undefined;
    }
    return urlParcial.includes(base) || COMPLETO.test(urlParcial) ? urlParcial : juntar(base + urlParcial);
  }

  getUrlUploads(urlParcial: string | null | undefined, urlParcialPossuiBanco = false): string | undefined {
    const { banco = '' } = this.contexto.usuarioDados;
    if (!urlParcial) {
      return undefined;
    }
    const caminho = urlParcialPossuiBanco || urlParcial.includes(banco) ? urlParcial : `${banco}/${urlParcial}`;
    const base = this.contexto.configuracoesPortal?.urlBaseUpload ?? '';
    return COMPLETO.test(urlParcial) ? urlParcial : juntar(`${base}/${caminho}`);
  }

  /** A PDF opens in the application's own viewer, anything else outside. False when the browser refused a window. */
  async openPdf(url: string): Promise<boolean> {
    if (!ehPdf(url)) {
      return this.openUrlInGoogleDocs(url);
    }
    await this.nav.navigateForward('/viewPdf', { queryParams: { file: url, back: this.router.url } });
    return true;
  }

  openUrlInGoogleDocs(url: string, target?: string): boolean {
    return this.openNewWindow(
      ABRE_DIRETO.test(url) ? url : getConfig().visualizadorUrl + encodeURIComponent(url),
      target,
    );
  }

  openNewWindow(url: string, target?: string): boolean {
    return this.link.open(url, target);
  }

  toBase64Uri(data: string): string {
    return `data:image/png;base64,${data}`;
  }
}

/** One slash between the parts; the two after the scheme stay. */
function juntar(url: string): string {
  return url
    .replace(/(^|:)?\/{2,}/g, (_barras, antes?: string) => (antes === undefined ? '/' : `${antes}//`))
    .replace(SOLTOS, encodeURIComponent);
}
