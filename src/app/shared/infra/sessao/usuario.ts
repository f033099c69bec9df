import { signal } from '@angular/core';
import { Usuario as UsuarioBase } from '@core/sessao/usuario';
import { armazenamentoLocal } from './armazenamento';

const CHAVES = ['KeyToken', 'KeyUsuario', 'KeyBanco', 'KeyCodigo', 'KeyCodIgreja'];

interface Apresentacao {
  nome?: string;
  nomeIgreja?: string;
  urlFoto?: string;
}

/** The session of the signed-in person, kept in the local storage. */
export class Usuario extends UsuarioBase {
  email?: string;
  banco?: string;
  codIgreja = 0;

  private readonly codigoAtual = signal(0);
  // A signal, so that the header and the menus show a change at once.
  private readonly apresentacao = signal<Apresentacao>({});

  get codigo(): number {
    return this.codigoAtual();
  }

  set codigo(codigo: number) {
    this.codigoAtual.set(codigo);
  }

  get nome(): string | undefined {
    return this.apresentacao().nome;
  }

  set nome(nome: string | undefined) {
    this.apresentacao.update((atual) => ({ ...atual, nome }));
  }

  get nomeIgreja(): string | undefined {
    return this.apresentacao().nomeIgreja;
  }

  set nomeIgreja(nomeIgreja: string | undefined) {
    this.apresentacao.update((atual) => ({ ...atual, nomeIgreja }));
  }

  get urlFoto(): string | undefined {
    return this.apresentacao().urlFoto;
  }

  set urlFoto(urlFoto: string | undefined) {
    this.apresentacao.update((atual) => ({ ...atual, urlFoto }));
  }

  /** The same for one person in one church, however often they sign in; undefined while nobody is signed in. */
  get identidade(): string | undefined {
    const pessoa = this.codigo || this.email; // several people of the office may have the code 0
    return pessoa ? `${this.banco} ${pessoa}` : undefined;
  }

  /** Whether the stored session is still this one: another tab may have begun a new one, or ended it. */
  get guardado(): boolean {
    return this.token === armazenamentoLocal.ler('KeyToken');
  }

  carregarDadosStorage(): void {
    this.token = armazenamentoLocal.ler('KeyToken');
    this.email = armazenamentoLocal.ler('KeyUsuario');
    this.banco = armazenamentoLocal.ler('KeyBanco');
    this.codigo = Number(armazenamentoLocal.ler('KeyCodigo') ?? 0);
    this.codIgreja = Number(armazenamentoLocal.ler('KeyCodIgreja') ?? 0);
  }

  apagarDadosStorage(): void {
    CHAVES.forEach((chave) => armazenamentoLocal.apagar(chave));
  }

  /** Looks at the stored session, not at the fields of this object. A token without a person's code does not count. */
  logado(): boolean {
    void [this.token, this.codigo]; // reading these signals lets screens follow a sign-in or sign-out
    return !!armazenamentoLocal.ler('KeyToken') && /^\d+$/.test(armazenamentoLocal.ler('KeyCodigo') ?? '');
  }
}
