import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { MaterialPublicado } from '@app/shared/components/cartao-material/cartao-material.component';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';

@Injectable({ providedIn: 'root' })
export class MaterialService {
  private readonly http = inject(HttpClient);

  /** The service may give leaders more than the others. */
  obterMaterialMinisterio(codigoMin: number, lider: boolean) {
    const endereco = consulta('ListarMaterialMinisterio', { codigoMinisterio: codigoMin, lider });
    return this.http.get<MaterialPublicado[]>(endereco);
  }
}
