import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';

@Injectable({ providedIn: 'root' })
export class AlterarSenhaService {
  private readonly http = inject(HttpClient);

  salvarSenha(senha: string) {
    return this.http.post('/AlterarSenha', { Senha: senha }, { responseType: 'text' });
  }
}
