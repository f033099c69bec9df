import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';

export interface FornecedorParceiro {
  nome: string;
  urlFoto?: string | null;
  celular?: string | null;
  celularComMascara?: string | null;
  telefone?: string | null;
  telefoneComMascara?: string | null;
  endereco?: string | null;
  numero?: string | number | null;
  bairro?: string | null;
  cidade?: string | null;
  uf?: string | null;
  http?: string | null;
  /** HTML. */
  observacao?: string | null;
}

@Injectable({ providedIn: 'root' })
export class FornecedoresService {
  private readonly http = inject(HttpClient);

  obterFornecedoresParceiros() {
    return this.http.get<FornecedorParceiro[] | null>('/ObterFornecedoreParceiros');
  }
}
