import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { simClaro } from '@core/search/respostas';
import { RespostaComando } from '@app/shared/infra/dialogos/toast.service';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';
import { EnsinoAlunoNota } from '../notas/ensino-nota.service';

/** A lesson in the calendar of a class. */
export interface EnsinoCalendarioPresenca {
  inicio: string;
  assunto: string;
  dataInicioOriginal: string;
  dataFimOriginal: string;
  /** Only where a student asks: was there. */
  presenca?: boolean;
}

/** One person at one lesson; a row of the list carries more, which goes back with it. */
export interface DadosEnsinoPresenca {
  codPessoa?: number;
  presenca?: boolean;
  justificativa?: string | null;
  codEnsinoCursoGrade?: number;
  codEnsinoTurma?: number;
  data?: string;
}

@Injectable({ providedIn: 'root' })
export class EnsinoPresencaService {
  private readonly http = inject(HttpClient);

  obterCalendarioDisciplina(codDisciplina: number, codTurma: number) {
    const dados = { codigoCursoGrade: codDisciplina, codigoTurma: codTurma };
    return this.http.get<EnsinoCalendarioPresenca[]>(consulta('ObterEnsinoCalendarioPresenca', dados));
  }

  /** Of the signed-in student, in all subjects. */
  obterCalendarioPresencaPessoa(codTurma: number) {
    const endereco = consulta('ObterEnsinoCalendarioPresenca', { codigoTurma: codTurma });
    return this.http.get<EnsinoCalendarioPresenca[]>(endereco);
  }

  obterEnsinoAlunoNota(codGrade: number, codTurma: number) {
    const endereco = consulta('ObterEnsinoAlunoNota', { codigoGrade: codGrade, codigoTurma: codTurma });
    return this.http.get<EnsinoAlunoNota[]>(endereco);
  }

  registrarPresencaPorCodigo(dados: DadosEnsinoPresenca) {
    return this.http.post<RespostaComando | null>('SalvarEnsinoPresencaPorCodigo', dados).pipe(map(simClaro));
  }
}
