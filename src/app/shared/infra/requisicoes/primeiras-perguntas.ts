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
import { catchError, from, map, Observable, switchMap } from 'rxjs';
import { getConfig } from '@core/config/configuracao';
import { recusarPagina } from '@core/requests/resposta.interceptor';
import { armazenamentoLocal } from '@app/shared/infra/sessao/armazenamento';

/** Marks a POST that changes nothing: the service answers some questions only when they come as a POST. */
export const SO_PERGUNTA = new HttpContextToken(() => false);

const NOTA = 'ORV_PRIMEIRAS_PERGUNTAS';

/** The service, and the settings of the church's build, which are read before its address is known. */
const ehNosso = (endereco: string) => endereco.startsWith('./') || endereco.startsWith(getConfig().baseUrl);

/**
 * What a start asks the service until its first screen stands, the next start asks again: `preloader.js` sends the same
 * questions before the application runs, and this interceptor takes the answers, each of them once. Whatever is asked
 * otherwise than last time, or was not answered well, is asked as ever.
 *
 * The first tap or key ends this: what people do is never repeated, since the service also writes on some GETs.
 */
@Injectable({ providedIn: 'root' })
export class PrimeirasPerguntas implements HttpInterceptor {
  private readonly inicio = Capacitor.isNativePlatform() ? undefined : window.inicio;
  private comecando = !!this.inicio;
  /** The questions of this start. */
  private feitas: { pergunta: PerguntaDoInicio; token?: string }[] = [];

  constructor() {
    for (const evento of ['pointerdown', 'keydown', 'click']) {
      window.addEventListener(evento, () => (this.comecando = false), { capture: true, once: true });
    }
  }

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const { context, headers, method: metodo, urlWithParams: endereco } = request;
    const soPergunta = metodo === 'GET' || context.get(SO_PERGUNTA);
    if (!this.comecando || !soPergunta || !ehNosso(endereco)) {
      return next.handle(request);
    }
    const token = headers.get('Authorization')?.replace('Bearer ', '');
    const nomes = headers.keys().filter((nome) => nome !== 'Authorization');
    const cabecalhos = Object.fromEntries(nomes.map((nome) => [nome, headers.get(nome) ?? '']));
    const pergunta = { metodo, endereco, cabecalhos, comToken: !!token };
    this.feitas.push({ pergunta, token });
    const resposta = this.inicio?.respostaDe(pergunta, token);
    return resposta
      ? from(resposta).pipe(
          switchMap((adiantada) => lida(request, adiantada)),
          map(recusarPagina),
          catchError(() => next.handle(request)),
        )
      : next.handle(request);
  }

  /** Writes the questions of this start down for the next one. Call it once the first screen has its data. */
  guardar(): void {
    const atual = armazenamentoLocal.ler('KeyToken');
    const perguntas = this.feitas.filter(({ token }) => !token || token === atual).map(({ pergunta }) => pergunta);
    this.comecando = false;
    if (perguntas.length) {
      armazenamentoLocal.guardar(NOTA, JSON.stringify({ programa: this.inicio?.programa, perguntas }));
    }
  }

  /** Drops the note when a session ends, because its questions belong to that person. */
  esquecer(): void {
    this.comecando = false;
    this.feitas = [];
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
