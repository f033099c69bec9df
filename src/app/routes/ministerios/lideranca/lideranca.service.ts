import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';

export interface LiderMinisterio {
  codigo: number;
  descNivel: string;
  nome: string;
  descFuncao: string;
  celular?: string | null;
  email?: string | null;
}

@Injectable({ providedIn: 'root' })
export class LiderancaService {
  private readonly http = inject(HttpClient);

  obterLideresMin(codigoMin: number) {
    return this.http.get<LiderMinisterio[]>(consulta('ListarLideresMinisterio', { CodigoMinisterio: codigoMin }));
  }
}
