import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';

export interface MaterialMinisterio {
  descricao: string;
  resumo?: string | null;
  urlThumbnail?: string | null;
  /** The path of the file. */
  arquivo?: string | null;
}

@Injectable({ providedIn: 'root' })
export class MaterialService {
  private readonly http = inject(HttpClient);

  /** Leaders may get more than the others. */
  obterMaterialMinisterio(codigoMin: number, lider: boolean) {
    const endereco = consulta('ListarMaterialMinisterio', { codigoMinisterio: codigoMin, lider });
    return this.http.get<MaterialMinisterio[]>(endereco);
  }
}
