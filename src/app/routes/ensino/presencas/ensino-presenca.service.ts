import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { sucessoExplicito } from '@core/requests/respostas';
import { consulta, RespostaComando } from '@app/shared/infra/requisicoes/requisicoes';
import { EnsinoAlunoNota } from '../notas/ensino-nota.service';

/** A lesson in the calendar of a class. */
export interface EnsinoCalendarioPresenca {
  inicio: string;
  assunto?: string | null;
  dataInicioOriginal: string;
  dataFimOriginal: string;
  /** Whether the student was there; only in the student's own calendar. */
  presenca?: boolean;
}

/** The presence of one person at one lesson. A row of the list has more fields, which are sent back too. */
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

  /** The lessons of the signed-in student, in all subjects. */
  obterCalendarioPresencaPessoa(codTurma: number) {
    const endereco = consulta('ObterEnsinoCalendarioPresenca', { codigoTurma: codTurma });
    return this.http.get<EnsinoCalendarioPresenca[]>(endereco);
  }

  obterEnsinoAlunoNota(codGrade: number, codTurma: number) {
    const endereco = consulta('ObterEnsinoAlunoNota', { codigoGrade: codGrade, codigoTurma: codTurma });
    return this.http.get<EnsinoAlunoNota[]>(endereco);
  }

  registrarPresencaPorCodigo(dados: DadosEnsinoPresenca) {
    return this.http.post<RespostaComando | null>('SalvarEnsinoPresencaPorCodigo', dados).pipe(map(sucessoExplicito));
  }
}
