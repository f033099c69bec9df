import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';

export interface EstadoCivil {
  codigo: number;
  descricao: string;
  /** The status implies a spouse or partner. */
  companheiro?: boolean;
}

@Injectable({ providedIn: 'root' })
export class CadastroVisitanteService {
  private readonly http = inject(HttpClient);

  obterComboEstadoCivil() {
    return this.http.get<EstadoCivil[]>('ComboEstadoCivil');
  }
}
