import { HttpContextToken, HttpInterceptorFn } from '@angular/common/http';
import { inject } from '@angular/core';
import { ORV_APP_CONTEXT } from '@core/sessao/contexto';
import { ehEndpoint, enderecoDoServico } from './endereco';

/** Set on the request that signs a person in: it must not carry the token of a former session. */
export const SEM_TOKEN = new HttpContextToken(() => false);

/** Sends endpoints to the service, with the token of the session as it stands at each request. */
export const AuthInterceptor: HttpInterceptorFn = (request, next) => {
  if (!ehEndpoint(request.url)) {
    return next(request);
  }
  const token = !request.context.get(SEM_TOKEN) && inject(ORV_APP_CONTEXT).usuarioDados.token;
  return next(
    request.clone({
      url: enderecoDoServico(request.url),
      setHeaders: token ? { Authorization: `Bearer ${token}` } : {},
    }),
  );
};
