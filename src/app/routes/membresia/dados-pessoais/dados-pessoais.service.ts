import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { listaOuFalha, registroOuFalha } from '@core/requests/respostas';
import { Opcao } from '@app/shared/entidades/opcao';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';

/** What the application edits of a person; the service's other keys go back with it untouched. */
export interface DadosPessoais {
  codIgreja?: number | null;
  nome?: string | null;
  apelido?: string | null;
  sexo?: string | null;
  dataNascimento?: string | null;
  doador?: boolean | null;
  tipoSanguineo?: string | null;
  codEscolaridade?: number | null;
  natural?: string | null;
  rg?: string | null;
  cpf?: string | null;
  cep?: string | null;
  endereco?: string | null;
  numero?: string | number | null;
  complemento?: string | null;
  bairro?: string | null;
  cidade?: string | null;
  uf?: string | null;
  telefone?: string | null;
  celular?: string | null;
  telefoneRecado?: string | null;
  recado?: string | null;
  email?: string | null;
  http?: string | null;
  faceBook?: string | null;
  twitter?: string | null;
  skype?: string | null;
  urlFoto?: string | null;
}

export interface IgrejaAtiva {
  codigo: number;
  nome: string;
}

@Injectable({ providedIn: 'root' })
export class DadosPessoaisService {
  private readonly http = inject(HttpClient);

  obterComboEscolaridade() {
    return this.http.get<Opcao[] | null>('ComboEscolaridade').pipe(map(listaOuFalha));
  }

  obterDadosPessoais(codigo: number) {
    return this.http
      .get<DadosPessoais | null>(consulta('BuscarDadosPessoais', { CodigoPessoa: codigo }))
      .pipe(map(registroOuFalha));
  }

  salvarDadosPessoais(pessoa: DadosPessoais) {
    return this.http.post('SalvarDadosPessoais', pessoa, { responseType: 'text' });
  }

  obterIgrejasAtvas() {
    return this.http.get<IgrejaAtiva[] | null>('ObterIgrejasAtivas').pipe(map(listaOuFalha));
  }
}
