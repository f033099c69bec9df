import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { concat, defer, EMPTY, finalize, map, Observable, Subject } from 'rxjs';
import { registroOuFalha } from '@core/requests/respostas';
import { tipoDeRegistro } from '@app/shared/infra/navegacao/data-temp-storage.service';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';

/** Somebody who goes along on a visit. */
export interface ParceiroVisita {
  codPessoa: number;
  nomeParceiro: string;
}

export interface PerguntaVisita {
  /** The options, separated by ";". */
  selecao?: string | null;
  resposta?: string | number | null;
  pergunta: string;
  codigo: number;
  codPergunta: number;
  codVisita: number;
  /** "T" text, "N" number, "S" one of the options; other kinds are not shown. */
  tipoResposta: string;
}

/** A person whom the signed-in one was asked to visit; what the screens don't know goes back as it came. */
export interface Visita {
  codVisita: number;
  codAnfitriao: number;
  nomeAnfitriao: string;
  nome?: string | null;
  realizado?: boolean | null;
  dataRegistro?: string | null;
  dataVisita?: string | null;
  diasVisita: number;
  naoQuerVisita?: boolean | null;
  /** The church's own HTML. */
  instrucao?: string | null;
  parceiros?: ParceiroVisita[] | null;
  /** The people who can still be added to `parceiros`. */
  participanteMinisterio?: ParceiroVisita[] | null;
  questionario?: PerguntaVisita[] | null;
}

export const VISITA = tipoDeRegistro<{ codVisita: number }>();

@Injectable({ providedIn: 'root' })
export class VisitaService {
  private readonly http = inject(HttpClient);
  /** Those that are being saved, by their codes, which may come as texts: each completes when its save has ended. */
  private readonly emGravacao = new Map<string, Observable<never>>();

  obterListaVisita() {
    return this.http.get<Visita[]>('ListarVisita');
  }

  /** Waits for a save of the same visit, however long it takes: the next one would put back what was read before. */
  buscarVisita(CodVisita: number) {
    const visita$ = this.http.get<Visita | null>(consulta('BuscarVisita', { CodVisita }));
    return concat(this.emGravacao.get(String(CodVisita)) ?? EMPTY, visita$).pipe(map(registroOuFalha));
  }

  salvarVisita(visita: Visita) {
    return defer(() => {
      const codigo = String(visita.codVisita);
      const fim = new Subject<never>();
      this.emGravacao.set(codigo, fim);
      return this.http.post('/SalvarVisita', visita, { responseType: 'text' }).pipe(
        finalize(() => {
          this.emGravacao.delete(codigo);
          fim.complete();
        }),
      );
    });
  }
}
