import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { registroOuFalha } from '@core/requests/respostas';
import { Opcao } from '@app/shared/entidades/opcao';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';

export interface TotalizacaoVisitantesMes {
  codigoMes: number | string;
  descricaoMes: string;
  totalCadastrosCulto: number;
  totalCadastrosPg: number;
}

export interface VisitanteResumo {
  codigo: number;
  nome: string;
  urlFoto?: string | null;
  descArrolamento?: string | null;
}

/** The visitors of one date. */
export interface GrupoVisitantesData {
  data: string;
  visitantes?: VisitanteResumo[] | null;
}

export interface DetalhesVisitantesMes {
  visitantesCulto?: GrupoVisitantesData[] | null;
  visitantesPg?: GrupoVisitantesData[] | null;
}

@Injectable({ providedIn: 'root' })
export class VisitanteService {
  private readonly http = inject(HttpClient);

  obterTotalizacaoVisitante(anoReferencia: number) {
    return this.http.get<TotalizacaoVisitantesMes[] | null>(
      consulta('ListarTotalizadorCadastroVisitante', { anoReferencia }),
    );
  }

  obterDetalhesMensal(anoReferencia: number, mesReferencia: number | string) {
    return this.http
      .get<DetalhesVisitantesMes | null>(consulta('ListarDetalhesVisitantesMensal', { anoReferencia, mesReferencia }))
      .pipe(map(registroOuFalha));
  }

  listarCalendarioCulto60Dias() {
    return this.http.get<Opcao[] | null>('ListarCalendarioCulto60Dias');
  }
}
