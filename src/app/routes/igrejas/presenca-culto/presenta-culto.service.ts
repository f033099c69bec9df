import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { listaComNumeros, registroOuFalha } from '@core/requests/respostas';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';
import { DadosPaginaCulto } from '../dados-pagina-culto';

/** A celebration that takes reservations. */
export interface CultoCalendario extends DadosPaginaCulto {
  nomeIgreja?: string | null;
}

export interface QtdeConfirmacoesCulto {
  quantidadeMaximaDePessoa: number;
  quantidadeAtual: number;
}

export interface ParenteMoraJunto {
  codParente: number;
  nomeParente: string;
  foto?: string | null;
  descParentesco: string;
}

export interface ConfirmacaoCulto {
  codPessoa: number;
  presenca: boolean;
  qtdeVisitantes: number;
}

export type ConfirmacaoExistente = Pick<ConfirmacaoCulto, 'codPessoa'> & { qtdeVisitantes?: number | null };

/** Reserves places at a celebration. `informacoesCulto` is the `codigo` of its `DadosPaginaCulto`. */
@Injectable({ providedIn: 'root' })
export class PresentaCultoService {
  private readonly http = inject(HttpClient);

  obterCultoCalendarioHojeAmanha(escala: boolean, reserva: boolean) {
    return this.http.get<CultoCalendario[] | null>(consulta('ComboCultoCalendarioHojeAmanha', { escala, reserva }));
  }

  obterQtdeConfirmacoesCulto(informacoesCulto: string) {
    return this.http
      .get<QtdeConfirmacoesCulto | null>(consulta('ObterQtdeConfirmacoesCulto', { informacoesCulto }))
      .pipe(map(registroOuFalha));
  }

  /** Code 0 stands for the signed-in person. */
  obterListaParentesMoramJunto() {
    return this.http
      .get<ParenteMoraJunto[] | null>(consulta('ListarParentes', { CodigoPessoa: 0, apenasMoraJunto: true }))
      .pipe(map(listaComNumeros('codParente')));
  }

  obterConfirmacoesCulto(informacoesCulto: string) {
    return this.http
      .get<ConfirmacaoExistente[] | null>(consulta('ObterConfirmacoesCulto', { informacoesCulto }))
      .pipe(map(listaComNumeros('codPessoa', 'qtdeVisitantes')));
  }

  salvarConfirmacaoCulto(informacoesCulto: string, listaConfirmacoes: ConfirmacaoCulto[]) {
    return this.http.post(consulta('SalvarConfirmacaoCulto', { informacoesCulto }), listaConfirmacoes, {
      responseType: 'text',
    });
  }
}
