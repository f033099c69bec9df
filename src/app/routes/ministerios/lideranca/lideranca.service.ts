import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { Lider } from '@app/shared/components/lideres/lideres.component';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';

@Injectable({ providedIn: 'root' })
export class LiderancaService {
  private readonly http = inject(HttpClient);

  obterLideresMin(codigoMin: number) {
    return this.http.get<Lider[]>(consulta('ListarLideresMinisterio', { CodigoMinisterio: codigoMin }));
  }
}
