import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { envioDeMaterial, MaterialDeEstudo } from '@app/shared/components/material-estudo/material-estudo.component';
import { consulta, RespostaComando } from '@app/shared/infra/requisicoes/requisicoes';

@Injectable({ providedIn: 'root' })
export class EnsinoMaterialService {
  private readonly http = inject(HttpClient);

  materialEstudo(codTurma: number) {
    return this.http.get<MaterialDeEstudo[]>(consulta('ObterEnsinoMaterial', { codigoTurma: codTurma }));
  }

  excluir(codigo: number) {
    return this.http.post<RespostaComando>(consulta('ExcluirEnsinoMaterial', { codEnsinoTurmaMaterial: codigo }), null);
  }

  /** The reply is taken as text, because one that is not JSON would count as a failure. */
  postMaterial(arquivo: File, codigo: number, descricao: string) {
    const dados = envioDeMaterial(arquivo, codigo, descricao);
    return this.http.post('EnviarEnsinoMaterialEstudo', dados, { responseType: 'text' });
  }
}
