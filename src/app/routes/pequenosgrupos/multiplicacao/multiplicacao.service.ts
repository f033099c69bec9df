import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { listaComNumeros } from '@core/requests/respostas';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';
import { PequenosGruposService } from '../pequenosgrupos.service';

export interface MultiplicacaoPG {
  isConcordo: boolean;
  /** A day as "yyyy-MM-dd". */
  DataMultiplicacao: string;
  /** The codes of the people who move with the new leader, each followed by a comma: "101,102,". */
  Participante: string;
  DescricaoNovoPG: string;
  CodigoNovoLider: number;
  CodigoFuncaoNovoLider: number;
  CodigoPGOrigem: number;
}

@Injectable({ providedIn: 'root' })
export class MultiplicacaoService {
  private readonly http = inject(HttpClient);
  private readonly grupos = inject(PequenosGruposService);

  /** The people of the group who are in training as leaders. */
  obterComboPGLider(codPG: number) {
    const endereco = consulta('ComboPGLider', { CodigoPG: codPG });
    return this.http.get<{ codigo: number; nome: string }[]>(endereco).pipe(map(listaComNumeros('codigo')));
  }

  obterComboFuncao() {
    return this.grupos.obterComboPGFuncao();
  }

  /** The reply is taken as text, because one that is not JSON would count as a failure. */
  salvarPGMultiplicacao(multiplicacao: MultiplicacaoPG) {
    return this.http.post('/SalvarPGMultiplicacao', multiplicacao, { responseType: 'text' });
  }
}
