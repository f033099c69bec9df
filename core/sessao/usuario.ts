import { signal } from '@angular/core';

/** What every session record has; the application's own record extends it. */
export class Usuario {
  private readonly tokenAtual = signal<string | undefined>(undefined);

  constructor(
    token?: string,
    readonly devMode?: boolean,
  ) {
    this.token = token;
  }

  get token(): string | undefined {
    return this.tokenAtual();
  }

  set token(token: string | undefined) {
    this.tokenAtual.set(token);
  }
}
