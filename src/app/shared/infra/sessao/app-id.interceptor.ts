import { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { inject, Injectable, Injector } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { finalize, Observable } from 'rxjs';
import { getConfig } from '@core/config/configuracao';
import { ehEndpoint } from '@core/requests/endereco';
import { AppContextService } from './app-context.service';

const UM_MINUTO = 60_000;
const ESQUEMA = /^https?:\/\//;

/** Marks every request to the service with the church's build, and keeps the portal's configuration fresh. */
@Injectable()
export class AppIdInterceptor implements HttpInterceptor {
  private readonly injector = inject(Injector);
  private readonly platform = inject(Platform);
  private readonly config = getConfig();
  private tempoCarregamento = Date.now();
  private carregandoConfiguracao = false;

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    this.cacheConfiguracoes();
    return this.intercepAction(request, next);
  }

  intercepAction(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    if (!this.config.appId || this.ehDeFora(request.url)) {
      return next.handle(request);
    }
    const OrvPlatform = this.platform.is('ios') ? 'ios' : this.platform.is('android') ? 'android' : 'browser';
    const { appId: AppId, convencao = '' } = this.config;
    return next.handle(request.clone({ setHeaders: { AppId, OrvPlatform, convencao } }));
  }

  /** Called for each request: reloads the portal's configuration if the last reload began over a minute ago. */
  cacheConfiguracoes(): void {
    const agora = Date.now();
    if (this.carregandoConfiguracao || agora - this.tempoCarregamento < UM_MINUTO) {
      return;
    }
    this.tempoCarregamento = agora;
    this.carregandoConfiguracao = true;
    this.injector
      .get(AppContextService)
      .carregarConfiguracoes()
      .pipe(finalize(() => (this.carregandoConfiguracao = false)))
      .subscribe();
  }

  private ehDeFora(url: string): boolean {
    return !ehEndpoint(url) && !url.replace(ESQUEMA, '').startsWith(this.config.baseUrl.replace(ESQUEMA, ''));
  }
}
