import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { registroComNumeros } from '@core/requests/respostas';
import { consulta, RespostaComando } from '@app/shared/infra/requisicoes/requisicoes';

/** A lesson in the list of its class. */
export interface ConteudoEad {
  codigo: number;
  ordem: number;
  descEnsinoCursoGrade?: string | null;
  descricao?: string | null;
  urlThumbnail?: string | null;
  /** Whether the student may open the lesson. */
  liberado: boolean;
  concluido: boolean;
}

/** A question with up to five alternatives; the student marks as many as they like. */
export interface QuestaoEad {
  descricao: string;
  resposta01: string;
  resposta02: string;
  resposta03: string;
  resposta04: string;
  resposta05: string;
  alternativaCerta01: boolean;
  alternativaCerta02: boolean;
  alternativaCerta03: boolean;
  alternativaCerta04: boolean;
  alternativaCerta05: boolean;
  codigo: number;
  codEnsinoCursoGradeEad: number;
}

export interface AulaEad {
  descricao: string;
  youtubeIframe?: string | null;
  url?: string | null;
  urlThumbnail?: string | null;
  arquivoUrl?: string | null;
  conteudo?: string | null;
  avaliacao?: QuestaoEad[] | null;
  dataConclusao?: string | null;
  nota?: number | null;
  codProximoConteudo?: number | null;
  assistirNaOrdem?: boolean;
}

export interface SalvarRespostaEad {
  avaliacao: QuestaoEad[];
  codEnsinoCursoGradeEad: number;
  codEnsinoTurma: number;
  /** Concludes the lesson, which cannot be undone. */
  concluir: boolean;
}

/** Classes taught at a distance. */
@Injectable({ providedIn: 'root' })
export class EadService {
  private readonly http = inject(HttpClient);

  obterConteudoEad(codEnsinoTurma: number) {
    return this.http.get<ConteudoEad[]>(consulta('/ObterConteudoEad', { codEnsinoTurma }));
  }

  obterAulaEad(codEnsinoCursoGradeEad: number, codEnsinoTurma: number) {
    const endereco = consulta('/ObterAulaEad', { codEnsinoCursoGradeEad, codEnsinoTurma });
    return this.http.get<AulaEad | null>(endereco).pipe(map(registroComNumeros('nota', 'codProximoConteudo')));
  }

  salvar(dados: SalvarRespostaEad) {
    return this.http.post<RespostaComando>('/SalvarEadResposta', dados);
  }
}
