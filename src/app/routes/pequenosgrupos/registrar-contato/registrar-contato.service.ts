import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { registroOuFalha } from '@core/requests/respostas';
import { Opcao } from '@app/shared/entidades/opcao';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';

/** A contact that a leader has had with a person. */
export interface ContatoRealizado {
  dataContato: string;
  horaContato?: string | null;
  nomeUsuario: string;
  descFormaContato?: string | null;
  descAvaliacao?: string | null;
  descricao: string;
}

/** The new contact. It is sent together with the service's own record about the person. */
export interface NovoContato {
  CodPessoa: number;
  CodUsuario: number;
  CodFormaContato: number | null;
  CodAvaliacao: number | null;
  Descricao: string;
}

@Injectable({ providedIn: 'root' })
export class RegistrarContatoService {
  private readonly http = inject(HttpClient);

  obterListaContatosRealizados(codPessoa: number) {
    return this.http.get<ContatoRealizado[]>(consulta('ListarFormaContato', { CodigoParticipante: codPessoa }));
  }

  obterComboFormaContato() {
    return this.http.get<Opcao[]>('ComboFormaContato');
  }

  obterComboAvaliacao(discipulado: boolean) {
    return this.http.get<Opcao[]>(consulta('ComboAvaliacao', { discipulado }));
  }

  obterContato(codPessoa: number) {
    return this.http
      .get<object | null>(consulta('BuscarContato', { CodigoPessoa: codPessoa }))
      .pipe(map(registroOuFalha));
  }

  salvarContato(contato: NovoContato) {
    return this.http.post('SalvarContato', contato, { responseType: 'text' });
  }
}
