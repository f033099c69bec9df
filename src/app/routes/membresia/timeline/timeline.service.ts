import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';

/** One event in a person's history; the service sends all its texts ready to show. */
export interface Acontecimento {
  titulo?: string | null;
  descData?: string | null;
  descricao?: string | null;
  texto?: string | null;
  /** Classes of another icon set: "fa-church". */
  icon?: string | null;
  cor?: string | null;
}

@Injectable({ providedIn: 'root' })
export class TimelineService {
  private readonly http = inject(HttpClient);

  obterListaCurriculo(codigo: number) {
    return this.http.get<Acontecimento[] | null>(consulta('/ListarCurriculo', { codigoPessoa: codigo }));
  }
}
