import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { consulta, textoRecusa } from '@app/shared/infra/requisicoes/requisicoes';

/** The person's code and the plate name a vehicle. */
export interface Veiculo {
  placa: string;
  marca?: string | null;
  modelo?: string | null;
  cor?: string | null;
}

@Injectable({ providedIn: 'root' })
export class VeiculoService {
  private readonly http = inject(HttpClient);

  obterVeiculo(codPessoa: number) {
    return this.http.get<Veiculo[] | null>(consulta('ListarVeiculo', { CodigoPessoa: codPessoa }));
  }

  salvarVeiculo(veiculo: Veiculo & { CodPessoa: number }) {
    return this.http.post('SalvarVeiculo', veiculo, { responseType: 'text' }).pipe(map(textoRecusa));
  }

  excluirVeiculo(codPessoa: number, placa: string) {
    return this.http.post(consulta('ExcluirVeiculo', { CodigoPessoa: codPessoa, Placa: placa }), null, {
      responseType: 'text',
    });
  }
}
