import { HttpClient } from '@angular/common/http';
import { inject, Injectable, signal } from '@angular/core';
import { map } from 'rxjs';
import { listaComNumeros } from '@core/requests/respostas';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';
import { daPessoa } from '@app/shared/infra/sessao/da-pessoa';

export interface PublicacaoMural {
  publicacaoCodigo: number;
  publicacaoNome: string;
  urlFoto?: string | null;
  /** "TODOS", or one of the recipients. */
  publicacaoAmigo: string;
  publicacaoNrPessoas: number;
  publicacaoAssunto: string;
  /** HTML */
  publicacaoMensagem: string;
  dataPublicacao: string;
  publicacaoCurti: boolean;
  publicacaoQtCurtida: number;
  publicacaoQtComentario: number;
  /** Whether the signed-in person may delete it. */
  publicacaoExcluir: boolean;
}

export interface ComentarioPublicacao {
  comentarioCodigo: number;
  comentarioNome: string;
  urlFoto?: string | null;
  /** HTML */
  comentarioMensagem: string;
  dataComentario: string;
  comentarioCurti: boolean;
  comentarioQtCurtida: number;
  comentarioExcluir: boolean;
}

/** A message to everyone, as its author writes it. */
export interface Publicacao {
  assunto: string;
  mensagem: string;
}

@Injectable({ providedIn: 'root' })
export class MuralRecadosService {
  /**
   * A text that is not published yet. It is kept here because its author may leave the board meanwhile, or their session
   * may end.
   */
  readonly rascunho = daPessoa(() => signal<Publicacao>({ assunto: '', mensagem: '' }));

  private readonly http = inject(HttpClient);

  /** Whether the person may write for everyone. */
  verPermissaoPublicar() {
    return this.http.get<boolean | null>('/LiberarPublicacao');
  }

  publicarParaTodos(Assunto: string, Mensagem: string) {
    return this.gravar('/SalvarPublicacao', { CodigoDestinatario: 0, Mensagem, Assunto, Tipo: 'P' });
  }

  curtirPublicacao(CodigoPublicacao: number, curtir: boolean) {
    const endpoint = curtir ? '/SalvarCurtirPublicacao' : '/SalvarDesCurtirPublicacao';
    return this.gravar(consulta(endpoint, { CodigoPublicacao }));
  }

  excluirPublicacao(CodigoPublicacao: number) {
    return this.gravar(consulta('/ExcluirPublicacao', { CodigoPublicacao }));
  }

  obterListaComentarios(CodigoPublicacao: number) {
    return this.http
      .get<ComentarioPublicacao[] | null>(consulta('/ListarComentario', { CodigoPublicacao }))
      .pipe(map(listaComNumeros('comentarioQtCurtida')));
  }

  salvarComentario(Codigo: number, Mensagem: string) {
    return this.gravar('/SalvarComentario', { Codigo, Mensagem });
  }

  curtirComentario(CodigoComentario: number, curtir: boolean) {
    const endpoint = curtir ? '/SalvarCurtirComentario' : '/SalvarDesCurtirComentario';
    return this.gravar(consulta(endpoint, { CodigoComentario }));
  }

  excluirComentario(CodigoComentario: number) {
    return this.gravar(consulta('/ExcluirComentario', { CodigoComentario }));
  }

  /** Nobody reads the replies, so they are taken as text: one that is no JSON must not count as a failure. */
  private gravar(endereco: string, corpo: object | null = null) {
    return this.http.post(endereco, corpo, { responseType: 'text' });
  }
}
