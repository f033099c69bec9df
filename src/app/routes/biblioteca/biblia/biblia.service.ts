import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { Observable, of, tap, throwError } from 'rxjs';
import { getConfig } from '@core/config/configuracao';

export interface LivroBiblia {
  name: string;
  abbrev: { pt: string };
  /** The number of chapters. */
  chapters: number;
}

export interface VersaoBiblia {
  version: string;
}

export interface CapituloBiblia {
  chapter: { number: number; verses: number };
  verses: { number: number; text: string }[];
}

/**
 * The bible's text comes from an outside service, with a key of its own; nothing of the member's session goes there.
 * The text never changes, so every answer is kept here.
 */
@Injectable({ providedIn: 'root' })
export class BibliaService {
  private readonly http = inject(HttpClient);
  private readonly lidos = new Map<string, unknown>();

  obterLivros(): Observable<LivroBiblia[]> {
    return this.obter('books');
  }

  obterVersoes(): Observable<VersaoBiblia[]> {
    return this.obter('versions');
  }

  obterCapitulos(versao: string, livro: string, capitulo: number): Observable<CapituloBiblia> {
    return this.obter('verses', versao.toLowerCase(), livro, capitulo);
  }

  private obter<T>(...partes: (string | number)[]): Observable<T> {
    const { bibliaApiUrl, bibliaApiToken } = getConfig();
    if (!bibliaApiUrl) {
      return throwError(() => ({ mensagem: 'A Bíblia não está disponível neste aplicativo.' }));
    }
    const endereco = [bibliaApiUrl, ...partes.map(encodeURIComponent)].join('/');
    const lido = this.lidos.get(endereco) as T | undefined;
    const headers: Record<string, string> = bibliaApiToken ? { Authorization: `Bearer ${bibliaApiToken}` } : {};
    return lido
      ? of(lido)
      : this.http.get<T>(endereco, { headers }).pipe(
          tap((resposta) => {
            if (!temTexto(resposta)) {
              throw new Error('The bible service answered with something else');
            }
            this.lidos.set(endereco, resposta);
          }),
        );
  }
}

/** The service may answer a refusal with status 200: that must not be kept as if it were a chapter. */
function temTexto(resposta: unknown): boolean {
  return Array.isArray(resposta) || Array.isArray((resposta as Partial<CapituloBiblia> | null)?.verses);
}
