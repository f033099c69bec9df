import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { first, map } from 'rxjs';
import { registroOuFalha } from '@core/requests/respostas';
import { RespostaComando } from '@app/shared/infra/requisicoes/requisicoes';

export interface DadosAutoCadastro {
  podeAutoCadastro: boolean;
  igrejas?: { codigo: number; nome: string; padrao: boolean }[] | null;
}

export interface NovaPessoa {
  codIgreja?: number;
  nome: string;
  dataNascimento: string;
  sexo: string | number;
  celular: string;
  email: string;
  codComoSoube?: number;
}

@Injectable({ providedIn: 'root' })
export class NovoCadastroService {
  private readonly http = inject(HttpClient);

  obterDadosAutoCadastro() {
    return this.http.get<DadosAutoCadastro | null>('/PermiteAutoCadastro').pipe(map(registroOuFalha), first(Boolean));
  }

  salvar(pessoa: NovaPessoa) {
    return this.http.post<RespostaComando>('/CadastrarPessoaApp', pessoa);
  }
}
