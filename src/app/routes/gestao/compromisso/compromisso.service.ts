import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { listaComNumeros } from '@core/requests/respostas';
import { Opcao } from '@app/shared/entidades/opcao';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';

interface ItemCompromisso {
  ehDiaInteiro: boolean;
  horaInicio?: string | null;
  horaFim?: string | null;
  descricaoCategoria?: string | null;
  assunto: string;
  descricao?: string | null;
}

/** The appointments of one day. The service sends the headings ready to be shown. */
export interface DiaCompromissos {
  apresentacaoMes: string;
  data: string;
  compromissos: ItemCompromisso[];
}

export interface NovoCompromisso {
  ehDiaInteiro: boolean;
  /** "yyyy-MM-dd" */
  dataCompromisso: string;
  assunto: string;
  /** "HH:mm" */
  horaInicio: string | null;
  horaFim: string | null;
  codCategoria: number | string | null;
}

@Injectable({ providedIn: 'root' })
export class CompromissoService {
  private readonly http = inject(HttpClient);

  /** The appointments of the whole month in which `competencia` lies; category 0 stands for all. */
  obterCompromissosDaAgenda(competencia: string, codCategoria: number) {
    return this.http.get<DiaCompromissos[]>(consulta('ObterCompromissosDaAgenda', { competencia, codCategoria }));
  }

  obterAgendaCategoria() {
    return this.http.get<Opcao[] | null>('ObterAgendaCategoria').pipe(map(listaComNumeros('codigo')));
  }

  salvarCompromisso(compromisso: NovoCompromisso) {
    return this.http.post('/SalvarCompromissoAgenda', compromisso, { responseType: 'text' });
  }
}
