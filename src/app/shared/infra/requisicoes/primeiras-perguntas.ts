import {
  HttpContextToken,
  HttpEvent,
  HttpHandler,
  HttpHeaders,
  HttpInterceptor,
  HttpRequest,
  HttpResponse,
} from '@angular/common/http';
import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { catchError, from, Observable, switchMap } from 'rxjs';
import { getConfig } from '@core/config/configuracao';
import { armazenamentoLocal } from '@app/shared/infra/sessao/armazenamento';

/** For a POST that changes nothing: the service wants some questions asked so. */
export const SO_PERGUNTA = new HttpContextToken(() => false);

const NOTA = 'ORV_PRIMEIRAS_PERGUNTAS';

/**
 * What a start asks the service until its first screen stands, the next start asks again: `preloader.js` sends the same
 * questions before the application runs, and this interceptor takes the answers, each of them once. Whatever is asked
 * otherwise than last time, or was not answered well, is asked as ever.
 */
@Injectable({ providedIn: 'root' })
export class PrimeirasPerguntas implements HttpInterceptor {
  private readonly inicio = Capacitor.isNativePlatform() ? undefined : window.inicio;
  /** The questions of this start, until its first screen stands. */
  private feitas: (PerguntaDoInicio & { autorizacao: string | null })[] | undefined = this.inicio && [];

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const { context, headers, method: metodo, urlWithParams: endereco } = request;
    const soPergunta = metodo === 'GET' || context.get(SO_PERGUNTA);
    if (!this.feitas || !soPergunta || !endereco.startsWith(getConfig().baseUrl)) {
      return next.handle(request);
    }
    const autorizacao = headers.get('Authorization');
    const cabecalhos = Object.fromEntries(
      headers
        .delete('Authorization')
        .keys()
        .map((nome) => [nome, headers.get(nome) ?? '']),
    );
    const pergunta = { metodo, endereco, cabecalhos };
    this.feitas.push({ ...pergunta, autorizacao });
    const resposta = this.inicio?.respostaDe(pergunta, autorizacao);
    return resposta
      ? from(resposta).pipe(
          switchMap((adiantada) => lida(request, adiantada)),
          catchError(() => next.handle(request)),
        )
      : next.handle(request);
  }

  /** The first screen stands: writes down what it took, for the next start. */
  guardar(): void {
    const token = armazenamentoLocal.ler('KeyToken');
    const desta = this.feitas?.filter(({ autorizacao }) => autorizacao === (token ? `Bearer ${token}` : null));
    this.feitas = undefined;
    if (desta?.length) {
      // Without the token: the next start takes that of the session as it stands.
      const perguntas = desta.map(({ metodo, endereco, cabecalhos }) => ({ metodo, endereco, cabecalhos }));
      const nota = { programa: this.inicio?.programa, comToken: !!token, perguntas };
      armazenamentoLocal.guardar(NOTA, JSON.stringify(nota));
    }
  }

  /** The session ends: its questions are nobody else's. */
  esquecer(): void {
    this.feitas = undefined;
    armazenamentoLocal.apagar(NOTA);
  }
}

/** The early answer as the application's own request would have brought it. */
async function lida({ responseType }: HttpRequest<unknown>, resposta: Response): Promise<HttpEvent<unknown>> {
  const texto = await resposta.text();
  return new HttpResponse({
    body: responseType === 'json' ? JSON.parse(texto || 'null') : texto,
    headers: new HttpHeaders(resposta.headers),
    status: resposta.status,
    url: resposta.url,
  });
}
