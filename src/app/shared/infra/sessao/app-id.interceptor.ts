import { HttpEvent, HttpHandlerFn, HttpInterceptorFn, HttpRequest } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { finalize, Observable } from 'rxjs';
import { getConfig } from '@core/config/configuracao';
import { ehEndpoint } from '@core/requests/endereco';
import { AppContextService } from './app-context.service';

const UM_MINUTO = 60_000;
const ESQUEMA = /^https?:\/\//;

/** Marks every request to the service with the church's build, and keeps the portal's configuration fresh. */
@Injectable({ providedIn: 'root' })
export class AppIdInterceptor {
  private readonly contexto = inject(AppContextService);
  private readonly platform = inject(Platform);
  private readonly config = getConfig();
  private tempoCarregamento = Date.now();
  private carregandoConfiguracao = false;

  intercept(request: HttpRequest<unknown>, next: HttpHandlerFn): Observable<HttpEvent<unknown>> {
    this.cacheConfiguracoes();
    return this.intercepAction(request, next);
  }

  intercepAction(request: HttpRequest<unknown>, next: HttpHandlerFn): Observable<HttpEvent<unknown>> {
    if (!this.config.appId || this.ehDeFora(request.url)) {
      return next(request);
    }
    const OrvPlatform = this.platform.is('ios') ? 'ios' : this.platform.is('android') ? 'android' : 'browser';
    const { appId: AppId, convencao = '' } = this.config;
    return next(request.clone({ setHeaders: { AppId, OrvPlatform, convencao } }));
  }

  /** Called for each request: reloads the portal's configuration if the last reload began over a minute ago. */
  cacheConfiguracoes(): void {
    const agora = Date.now();
    if (this.carregandoConfiguracao || agora - this.tempoCarregamento < UM_MINUTO) {
      return;
    }
    this.tempoCarregamento = agora;
    this.carregandoConfiguracao = true;
    this.contexto
      .carregarConfiguracoes()
      .pipe(finalize(() => (this.carregandoConfiguracao = false)))
      .subscribe();
  }

  private ehDeFora(url: string): boolean {
    return !ehEndpoint(url) && !url.replace(ESQUEMA, '').startsWith(this.config.baseUrl.replace(ESQUEMA, ''));
  }
}

export const comAppId: HttpInterceptorFn = (request, next) => inject(AppIdInterceptor).intercept(request, next);
