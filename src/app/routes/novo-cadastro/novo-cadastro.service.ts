import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { RespostaComando } from '@app/shared/infra/dialogos/toast.service';

interface DadosAutoCadastro {
  podeAutoCadastro: boolean;
  igrejas: { codigo: number; nome: string; padrao: boolean }[];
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
    return this.http.get<DadosAutoCadastro>('/PermiteAutoCadastro');
  }

  salvar(pessoa: NovaPessoa) {
    return this.http.post<RespostaComando>('/CadastrarPessoaApp', pessoa);
  }
}
