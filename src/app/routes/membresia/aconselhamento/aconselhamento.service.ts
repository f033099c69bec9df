import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { listaComNumeros } from '@core/requests/respostas';
import { ItemSelecao } from '@app/shared/components/itens-selecao/itens-selecao.component';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';

/** One counselling of a person, as the service keeps it. */
export interface Atendimento {
  codigo: number;
  data?: string | null;
  ultimaAlteracao?: string | null;
  codAtendente: number;
  nomeAtendente?: string | null;
  /** The names of the areas of care, in one text. */
  areaAtendimento?: string | null;
  /** May hold HTML. */
  descricao?: string | null;
}

export interface NovoAtendimento {
  CodPessoa: number;
  CodAtendente: number;
  Descricao: string;
  /** Every code is followed by a comma: "5,9,". */
  AreaAtendimento: string;
}

@Injectable({ providedIn: 'root' })
export class AconselhamentoService {
  private readonly http = inject(HttpClient);

  obterListaAreaAtendimento() {
    return this.http.get<ItemSelecao[] | null>('ListarAreaAtendimento');
  }

  obterListaAtendimento(codigo: number) {
    return this.http
      .get<Atendimento[] | null>(consulta('ListarAtendimento', { CodigoParticipante: codigo }))
      .pipe(map(listaComNumeros('codAtendente')));
  }

  salvarAconselhamento(atendimento: NovoAtendimento) {
    return this.http.post('SalvarAconselhamento', atendimento, { responseType: 'text' });
  }

  excluirAconselhamento(codAtendimento: number) {
    return this.http.post(consulta('ExcluirAtendimento', { CodAtendimento: codAtendimento }), null, {
      responseType: 'text',
    });
  }
}
