import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { listaOuFalha } from '@core/requests/respostas';
import { Opcao } from '@app/shared/entidades/opcao';
import { ItemSelecao } from '@app/shared/components/itens-selecao/itens-selecao.component';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';
import { registroOuNovo } from '../registro-ou-novo';

/** The professional data of one person; keys that the screen does not know go back as they came. */
export interface Profissional {
  descProfissao?: string | null;
  empCodProfissao?: number | null;
  empCep?: string | null;
  empEndereco?: string | null;
  empBairro?: string | null;
  empCidade?: string | null;
  empUf?: string | null;
  /** Codes of the skills, "3,7". */
  itensHabilidade?: string;
  [chave: string]: unknown;
}

@Injectable({ providedIn: 'root' })
export class ProfissionalService {
  private readonly http = inject(HttpClient);

  buscarProfissao(pesquisa: string) {
    return this.http.get<Opcao[] | null>(consulta('BuscarProfissao', { Pesquisa: pesquisa }));
  }

  obterHabilidades(codPessoa: number) {
    return this.http
      .get<ItemSelecao[] | null>(consulta('ListarHabilidade', { CodigoPessoa: codPessoa }))
      .pipe(map(listaOuFalha));
  }

  obterProfissional(codPessoa: number) {
    return this.http
      .get<Profissional | null>(consulta('BuscarProfissional', { CodigoPessoa: codPessoa }))
      .pipe(registroOuNovo<Profissional>({ CodPessoa: codPessoa }));
  }

  salvarProfissional(profissional: Profissional) {
    return this.http.post('SalvarProfissional', profissional, { responseType: 'text' });
  }
}
