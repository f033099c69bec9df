import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { tipoDeRegistro } from '@app/shared/infra/navegacao/data-temp-storage.service';
import { consulta, RespostaComando } from '@app/shared/infra/requisicoes/requisicoes';
import { CultoCalendario } from '@app/shared/entidades/igrejas/culto-calendario';

/** A worship service, which comes again every week. */
export interface Culto {
  codigo: number;
  descricao: string;
}

/** The worship service for which the volunteer offers days. */
export const CULTO_DA_DISPONIBILIDADE = tipoDeRegistro<Culto>();

export interface Disponibilidade {
  codigo: number;
  dataDisponibilidade: string;
  horaInicial: string;
  descricao: string;
  /** True when the volunteer is on duty that day. */
  escalado?: boolean;
  codCultoEquipe: number;
}

/** The requests about the duties of the signed-in person. */
@Injectable({ providedIn: 'root' })
export class MinhaEscalaService {
  private readonly http = inject(HttpClient);

  obterListaCulto() {
    return this.http.get<Culto[]>('ObterListaCultoPorIgreja');
  }

  salvarDisponibilidade(dados: (CultoCalendario & { disponivel: true })[]) {
    return this.http.post('SalvarDisponibilidade', dados, { responseType: 'text' });
  }

  obterListaDisponibilidade() {
    return this.http.get<Disponibilidade[]>('ObterListaDisponibilidade');
  }

  cancelarDisponibilidade(codigo: number) {
    return this.comandar(consulta('CancelarDisponibilidade', { Codigo: codigo }));
  }

  /** `codMinDisponibilidade` is 0 when the volunteer did not offer that day. */
  recusarEscala(codCultoEquipe: number, codMinDisponibilidade: number) {
    return this.comandar(consulta('RecusarEscala', { codMinDisponibilidade, codCultoEquipe }));
  }

  confirmarEscala(codCultoEquipe: number) {
    return this.comandar(consulta('ConfirmarEscala', { codCultoEquipe }));
  }

  private comandar(endereco: string) {
    return this.http.post<RespostaComando>(endereco, null);
  }
}
