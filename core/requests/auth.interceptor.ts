import { HttpContextToken, HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { inject, Injectable, Injector } from '@angular/core';
import { Observable } from 'rxjs';
import { ORV_APP_CONTEXT } from '@core/sessao/contexto';
import { ehEndpoint, enderecoDoServico } from './endereco';

/** For a request that asks for a token: it must not bring that of a former session. */
export const SEM_TOKEN = new HttpContextToken(() => false);

/** Sends endpoints to the service, with the token of the session as it stands at each request. */
@Injectable()
export class AuthInterceptor implements HttpInterceptor {
  // The context itself makes requests: it can only be asked for once one is under way.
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
