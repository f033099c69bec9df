import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { MaterialPublicado } from '@app/shared/components/cartao-material/cartao-material.component';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';

@Injectable({ providedIn: 'root' })
export class MaterialService {
  private readonly http = inject(HttpClient);

  /** Some churches hold the material back until the group has reported its last meeting. */
  obterConfiguracaoPgLiberaMaterial(codigoPg: number) {
    const endereco = consulta('ObterConfiguracaoPgLiberaMaterial', { CodigoPG: codigoPg });
    return this.http.get<boolean | null>(endereco).pipe(
      map((liberado) => {
        if (liberado && liberado !== true) {
          throw liberado; // a text in place of true or false says what went wrong
        }
        return !!liberado;
      }),
    );
  }

  /** The service may give leaders more than the others. */
  obterListaMaterialEstudoPG(codigoPg: number, lider: boolean) {
    return this.http.get<MaterialPublicado[]>(consulta('ListarMaterialEstudoPG', { CodigoPG: codigoPg, Lider: lider }));
  }
}
