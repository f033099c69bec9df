import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { registroOuFalha } from '@core/requests/respostas';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';

/** The figures of a church; each chart is a table written as JSON, under the name that `GRAFICOS` gives. */
export interface DadosEstatisticos {
  /** When the figures were counted. */
  data: string;
  qtMembros: number;
  qtNaoMembros: number;
  qtPequenosGrupos: number;
  qtMinisterios: number;
  [grafico: string]: string | number | null;
}

@Injectable({ providedIn: 'root' })
export class EstatisticaService {
  private readonly http = inject(HttpClient);

  obterIgrejas() {
    return this.http.get<{ codigo: number; nome: string }[]>('ListarIgreja');
  }

  obterEstatistica(codigoIgreja: number | string) {
    return this.http
      .get<DadosEstatisticos | null>(consulta('BuscarEstatistica', { codigoIgreja }))
      .pipe(map(registroOuFalha));
  }
}
