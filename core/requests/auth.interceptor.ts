import { HttpContextToken, HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { inject, Injectable, Injector } from '@angular/core';
import { Observable } from 'rxjs';
import { ORV_APP_CONTEXT } from '@core/sessao/contexto';
import { ehEndpoint, enderecoDoServico } from './endereco';

/** Set on the request that signs a person in: it must not carry the token of a former session. */
export const SEM_TOKEN = new HttpContextToken(() => false);

/** Sends endpoints to the service, with the token of the session as it stands at each request. */
@Injectable()
export class AuthInterceptor implements HttpInterceptor {
  // The context makes requests itself: injecting it here could be circular, so each request looks it up.
  private readonly injector = inject(Injector);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    if (!ehEndpoint(request.url)) {
      return next.handle(request);
    }
    const token = !request.context.get(SEM_TOKEN) && this.injector.get(ORV_APP_CONTEXT).usuarioDados.token;
    return next.handle(
      request.clone({
        url: enderecoDoServico(request.url),
        setHeaders: token ? { Authorization: `Bearer ${token}` } : {},
      }),
    );
  }
}
