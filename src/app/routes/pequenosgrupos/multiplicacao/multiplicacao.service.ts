import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { listaComNumeros } from '@core/search/respostas';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';
import { PequenosGruposService } from '../pequenosgrupos.service';

export interface MultiplicacaoPG {
  isConcordo: boolean;
  /** "yyyy-MM-dd" */
  DataMultiplicacao: string;
  /** Who moves beside the new leader: each code with a comma after it, the last one too. */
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

  /** Who is learning to lead in the group. */
  obterComboPGLider(codPG: number) {
    const endereco = consulta('ComboPGLider', { CodigoPG: codPG });
    return this.http.get<{ codigo: number; nome: string }[]>(endereco).pipe(map(listaComNumeros('codigo')));
  }

  obterComboFuncao() {
    return this.grupos.obterComboPGFuncao();
  }

  /** As text: nobody reads the reply. */
  salvarPGMultiplicacao(multiplicacao: MultiplicacaoPG) {
    return this.http.post('/SalvarPGMultiplicacao', multiplicacao, { responseType: 'text' });
  }
}
