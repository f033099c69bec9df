import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { listaComNumeros } from '@core/requests/respostas';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';
import { Lugar } from '../encontros';

export const ICONE_IGREJA = 10;
export const ICONE_PG = 11;
export const ICONE_PESSOA = 20;

/** Somebody who lives near the group, or another place on the map: the church, or the group itself. */
export interface PessoaProxima extends Lugar {
  id: number;
  /** The kind of place, which is one of the `ICONE_` constants. */
  icone: number;
  /** Latitude and longitude as a text, such as "[-25.4, -49.2]". */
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
    return this.http.get<PessoaProxima[] | null>(endereco).pipe(map(listaComNumeros('icone', 'idade')));
  }

  enivarConvite(codPG: number, codPessoa: number) {
    const endereco = consulta('/EnviarConvitePG', { CodigoPG: codPG, CodigoPessoa: codPessoa });
    return this.http.post(endereco, null, { responseType: 'text' });
  }
}
