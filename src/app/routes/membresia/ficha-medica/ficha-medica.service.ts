import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { listaOuFalha } from '@core/requests/respostas';
import { Opcao } from '@app/shared/entidades/opcao';
import { ItemSelecao } from '@app/shared/components/itens-selecao/itens-selecao.component';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';
import { registroOuNovo } from '../registro-ou-novo';

/** The medical record of one person; keys that the screen does not know go back as they came. */
export interface FichaMedica {
  codPlanoDeSaude?: number | null;
  /** Regular medication and restrictions. */
  remedio?: string | null;
  /** Codes of the special needs, "3,7"; likewise of the chronic problems and allergies. */
  itensDeficiencia?: string;
  itensProblemaSaude?: string;
  [chave: string]: unknown;
}

@Injectable({ providedIn: 'root' })
export class FichaMedicaService {
  private readonly http = inject(HttpClient);

  obterFichaMedica(codPessoa: number) {
    return this.http
      .get<FichaMedica | null>(consulta('BuscarFichaMedica', { CodigoPessoa: codPessoa }))
      .pipe(registroOuNovo<FichaMedica>({ CodPessoa: codPessoa }));
  }

  obterComboPlanoDeSaude() {
    return this.http.get<Opcao[] | null>('ComboPlanoDeSaude').pipe(map(listaOuFalha));
  }

  obterListaDeficiencia(codPessoa: number) {
    return this.itens('ListarDeficiencia', codPessoa);
  }

  obterListaProblemaDeSaude(codPessoa: number) {
    return this.itens('ListarProblemaDeSaude', codPessoa);
  }

  salvarFichaMedica(fichaMedica: FichaMedica) {
    return this.http.post('SalvarFichaMedica', fichaMedica, { responseType: 'text' });
  }

  private itens(endpoint: string, codPessoa: number) {
    return this.http.get<ItemSelecao[] | null>(consulta(endpoint, { CodigoPessoa: codPessoa })).pipe(map(listaOuFalha));
  }
}
