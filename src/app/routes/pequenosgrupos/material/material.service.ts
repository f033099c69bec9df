import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';

export interface MaterialPG {
  descricao: string;
  resumo?: string | null;
  urlThumbnail?: string | null;
  /** The path of the file. */
  arquivo?: string | null;
}

@Injectable({ providedIn: 'root' })
export class MaterialService {
  private readonly http = inject(HttpClient);

  /** Some churches hold the material back until the group has reported its last meeting. */
  obterConfiguracaoPgLiberaMaterial(codigoPg: number) {
    return this.http.get<boolean>(consulta('ObterConfiguracaoPgLiberaMaterial', { CodigoPG: codigoPg }));
  }

  /** Leaders may get more than the others. */
  obterListaMaterialEstudoPG(codigoPg: number, lider: boolean) {
    return this.http.get<MaterialPG[]>(consulta('ListarMaterialEstudoPG', { CodigoPG: codigoPg, Lider: lider }));
  }
}
