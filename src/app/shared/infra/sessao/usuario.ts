import { signal } from '@angular/core';
import { Usuario as UsuarioBase } from '@core/sessao/usuario';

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
  codigo = 0;
  codIgreja = 0;

  // What the header and the menus show: they follow a change at once.
  private readonly apresentacao = signal<Apresentacao>({});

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

  carregarDadosStorage(): void {
    const ler = (chave: string) => localStorage.getItem(chave) ?? undefined;
    this.token = ler('KeyToken');
    this.email = ler('KeyUsuario');
    this.banco = ler('KeyBanco');
    this.codigo = Number(ler('KeyCodigo') ?? 0);
    this.codIgreja = Number(ler('KeyCodIgreja') ?? 0);
  }

  apagarDadosStorage(): void {
    CHAVES.forEach((chave) => localStorage.removeItem(chave));
  }

  /** The stored token decides, whatever the fields of this record hold. */
  logado(): boolean {
    return !!localStorage.getItem('KeyToken');
  }
}
