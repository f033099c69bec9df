import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { registroOuFalha } from '@core/requests/respostas';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';

@Injectable({ providedIn: 'root' })
export class AlterarFotoService {
  private readonly http = inject(HttpClient);

  obterFoto(codigo: number) {
    return this.http
      .get<{ urlFoto?: string } | null>(consulta('/BuscarFoto', { codigoPessoa: codigo }))
      .pipe(map(registroOuFalha));
  }

  /** `foto` is the picture in base64. */
  salvarFoto(pessoa: { codigo: number; foto: string }) {
    return this.http.post('/SalvarFoto', pessoa, { responseType: 'text' });
  }
}
