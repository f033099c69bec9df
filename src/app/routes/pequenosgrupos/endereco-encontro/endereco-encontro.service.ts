import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map, Observable, of } from 'rxjs';
import { getConfig } from '@core/config/configuracao';
import { registroOuFalha } from '@core/requests/respostas';
import { Opcao } from '@app/shared/entidades/opcao';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';
import { Posicao } from '../mapa/marcador';
import { Lugar } from '../encontros';

/** Where and when a group meets. Keys that the screen does not know are sent back unchanged. */
export interface EnderecoPG extends Lugar {
  /** The name by which the leader searches for a participant's address. */
  buscaEndereco?: string | null;
  complemento?: string | null;
  detalhes?: string | null;
  codPGPerfil?: number | null;
  /** The weekday, with 0 for Sunday. Above 6 the group does not meet every week. */
  diaEncontro?: number | null;
  horaEncontro?: string | null;
  /** The address at which the way to the meeting begins. */
  origem?: string | null;
  /** The address of the meeting, as one text. */
  destino?: string | null;
  [chave: string]: unknown;
}

export interface EnderecoParticipante extends Lugar {
  complemento?: string | null;
  nome: string;
}

@Injectable({ providedIn: 'root' })
export class EnderecoEncontroService {
  private readonly http = inject(HttpClient);
  private readonly config = getConfig();

  obterListaPerfilPG() {
    return this.http.get<Opcao[]>('ListarPerfilPG');
  }

  obterPgEndereco(codPG: number) {
    return this.http.get<EnderecoPG | null>(consulta('BuscarEnderecoPG', { CodigoPG: codPG }));
  }

  salvarPgEndereco(dados: EnderecoPG) {
    return this.http.post<EnderecoPG | null>('SalvarEnderecoPG', dados).pipe(map(registroOuFalha));
  }

  obterEnderecoParticipante(codPG: number, pesquisa: string) {
    const endereco = consulta('BuscarEnderecoParticipantePG', { CodigoPG: codPG, Pesquisa: pesquisa });
    return this.http.get<EnderecoParticipante[]>(endereco);
  }

  /** Asks the maps service for the position of an address. It is null when the service does not know the address. */
  obterLatLng(endereco: string): Observable<Posicao | null> {
    const { mapaApiUrl, mapaApiKey } = this.config;
    if (!mapaApiKey) {
      return of(null);
    }
    const url = consulta(`${mapaApiUrl}/maps/api/geocode/json`, { address: endereco, key: mapaApiKey });
    return this.http
      .get<{ results?: { geometry: { location: Posicao } }[] }>(url)
      .pipe(map(({ results }) => results?.[0]?.geometry.location ?? null));
  }
}
