import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { Opcao } from '@app/shared/entidades/opcao';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';
import { registroOuNovo } from '../registro-ou-novo';

/** The family data of one person; keys that the screen does not know go back as they came. */
export interface Familia {
  codEstadoCivil?: number | null;
  juntosDesde?: string | null;
  nomeConjuge?: string | null;
  codCompanheiro?: number | null;
  pai?: string | null;
  mae?: string | null;
  /** The service's own code, which is only sent back to it. */
  sexo?: string;
  [chave: string]: unknown;
}

export interface Parente {
  codParente: number;
  nomeParente: string;
  descParentesco: string;
  /** "SIM" or "NAO". */
  moraJunto?: string;
  foto?: string;
  codigo?: number;
  dataInicio?: string;
}

export interface PessoaEncontrada {
  codigo: number;
  nome: string;
  /** How the person stands on the church's roll. */
  descArrolamento?: string;
  sexo?: string;
}

export interface ParentescoKids {
  codigo: number;
  masculino: string;
  feminino: string;
}

@Injectable({ providedIn: 'root' })
export class FamiliaService {
  private readonly http = inject(HttpClient);

  obterFamilia(codPessoa: number) {
    return this.http
      .get<Familia | null>(consulta('BuscarFamilia', { CodigoPessoa: codPessoa }))
      .pipe(registroOuNovo<Familia>({ CodPessoa: codPessoa }));
  }

  obterParentes(codPessoa: number) {
    return this.http.get<Parente[] | null>(consulta('ListarParentes', { CodigoPessoa: codPessoa }));
  }

  excluirParente(codPessoa: number, codParente: number) {
    return this.enviar(consulta('ExcluirParente', { CodigoPessoa: codPessoa, CodigoParente: codParente }));
  }

  buscarParentes(codPessoa: number, pesquisa: string) {
    return this.http.get<PessoaEncontrada[] | null>(
      consulta('BuscarParentes', { CodigoPessoa: codPessoa, Pesquisa: pesquisa }),
    );
  }

  obterComboParentesco(codPessoa: number, sexo?: string) {
    return this.http.get<Opcao[] | null>(consulta('ComboParentesco', { CodigoPessoa: codPessoa, Sexo: sexo }));
  }

  obterComboParentescoKids() {
    return this.http.get<ParentescoKids[]>('ObterParentescoKids');
  }

  salvarParente(codPessoa: number, codParente: number, codParentesco: number, moraJunto: boolean) {
    return this.enviar(
      consulta('SalvarParentes', {
        CodigoPessoa: codPessoa,
        CodigoParente: codParente,
        CodigoParentesco: codParentesco,
        MoraJunto: moraJunto,
      }),
    );
  }

  salvarFamilia(familia: Familia) {
    return this.enviar('SalvarFamilia', familia);
  }

  buscarConjugue(sexo: string | undefined, pesquisa: string) {
    return this.http.get<PessoaEncontrada[] | null>(consulta('BuscarConjuge', { Sexo: sexo, Pesquisa: pesquisa }));
  }

  /** Only success or failure counts: whatever text comes back is no reason to fail. */
  private enviar(endpoint: string, corpo: object | null = null) {
    return this.http.post(endpoint, corpo, { responseType: 'text' });
  }
}
