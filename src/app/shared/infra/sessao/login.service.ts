import { HttpClient, HttpContext } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { concatMap, EMPTY, map, Observable, tap } from 'rxjs';
import { SEM_TOKEN } from '@core/requests/auth.interceptor';
import { registroOuFalha } from '@core/requests/respostas';
import { AppContextService } from './app-context.service';
import { armazenamentoLocal } from './armazenamento';
import { VoltaAoLogin } from '@app/shared/infra/navegacao/volta-ao-login';
import { consulta, textoDaResposta } from '@app/shared/infra/requisicoes/requisicoes';

/** How many characters of a password count. */
export const TAMANHO_SENHA = 10;

/** The part of a password that counts. Fields take no more than that, but a password manager fills in the whole one. */
export const senhaQueConta = (senha: string) => senha.slice(0, TAMANHO_SENHA);

export interface DadosLogin {
  usuario: string;
  senha: string;
  /** The church's database, for a person who is registered in several. */
  bancoSelecionado?: string;
}

interface RespostaToken {
  access_token: string;
}

interface Acesso {
  banco: string;
  codigo: number;
}

@Injectable({ providedIn: 'root' })
export class LoginService {
  private readonly http = inject(HttpClient);
  private readonly contexto = inject(AppContextService);
  private readonly voltaAoLogin = inject(VoltaAoLogin);

  login(model: DadosLogin): Observable<boolean> {
    return this.token(model).pipe(
      concatMap(({ access_token }) => {
        this.contexto.comecarSessao(access_token);
        return this.liberarAcesso().pipe(
          // Stored together, so that a sign-in that breaks off leaves no token without its person behind.
          tap(({ banco, codigo }) => {
            armazenamentoLocal.guardar('KeyToken', access_token);
            armazenamentoLocal.guardar('KeyUsuario', model.usuario);
            armazenamentoLocal.guardar('KeyBanco', banco);
            armazenamentoLocal.guardar('KeyCodigo', String(codigo));
          }),
        );
      }),
      concatMap(() => this.contexto.startUpLogin()),
    );
  }

  token(model?: DadosLogin): Observable<RespostaToken> {
    if (!model) {
      return EMPTY;
    }
    model.bancoSelecionado ||= '';
    const corpo = `grant_type=password&username=${encodeURIComponent(model.usuario)}&password=${encodeURIComponent(model.senha)}`;
    return this.http.post<RespostaToken>('/token', corpo, {
      context: new HttpContext().set(SEM_TOKEN, true),
      headers: {
        'Content-Type': 'application/x-www-form-urlencoded',
        AppId: 'portal',
        'banco-selecionado': model.bancoSelecionado,
      },
    });
  }

  /** Fails without the person's code, which may be 0: nobody would be signed in. */
  liberarAcesso(): Observable<Acesso> {
    return this.http.get<Acesso | null>('/BuscarLiberarAcesso').pipe(
      map(registroOuFalha),
      map((acesso) => {
        if (!/^\d+$/.test(String(acesso?.codigo))) {
          throw new Error('The service named no person');
        }
        return acesso as Acesso;
      }),
    );
  }

  esqueceuSenha(usuario: string) {
    return this.http
      .get(consulta('/EsqueceuSenha', { LoginUsuario: usuario }), { responseType: 'text' })
      .pipe(map(textoDaResposta));
  }

  logout(): void {
    this.contexto.reset();
    void this.voltaAoLogin.abrir();
  }
}
