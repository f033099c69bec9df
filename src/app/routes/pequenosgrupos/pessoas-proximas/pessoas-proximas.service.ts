import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { listaComNumeros } from '@core/search/respostas';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';
import { Lugar } from '../encontros';

export const ICONE_IGREJA = 10;
export const ICONE_PG = 11;
export const ICONE_PESSOA = 20;

/** Somebody who lives near the group, or one of the other places on its map. */
export interface PessoaProxima extends Lugar {
  id: number;
  /** The kind of place. */
  icone: number;
  /** A text that holds latitude and longitude as a JSON list. */
  posicao: string;
  codigo: number;
  nome: string;
  idade?: number | null;
  sexo?: string | null;
  email?: string | null;
  telefone?: string | null;
  celular?: string | null;
}

@Injectable({ providedIn: 'root' })
export class PessoasProximasService {
  private readonly http = inject(HttpClient);

  obterListaPGPessoasProximas(codPG: number) {
    const endereco = consulta('ListarPGPessoasProximas', { CodigoPG: codPG });
    return this.http.get<PessoaProxima[] | null>(endereco).pipe(map(listaComNumeros('icone')));
  }

  enivarConvite(codPG: number, codPessoa: number) {
    const endereco = consulta('/EnviarConvitePG', { CodigoPG: codPG, CodigoPessoa: codPessoa });
    return this.http.post(endereco, null, { responseType: 'text' });
  }
}
