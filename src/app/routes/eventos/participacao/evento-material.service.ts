import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { envioDeMaterial, MaterialDeEstudo } from '@app/shared/components/material-estudo/material-estudo.component';
import { consulta, RespostaComando } from '@app/shared/infra/requisicoes/requisicoes';

@Injectable({ providedIn: 'root' })
export class EventoMaterialService {
  private readonly http = inject(HttpClient);

  materialEstudo(codigoEvento: number) {
    return this.http.get<MaterialDeEstudo[]>(consulta('materialEstudo', { codigoEvento }));
  }

  excluir(codEventoMaterial: number) {
    return this.http.post<RespostaComando>(consulta('Excluir', { codEventoMaterial }), null);
  }

  /** The reply is taken as text, because one that is not JSON would count as a failure. */
  postMaterial(arquivo: File, codigoEvento: number, descricao: string) {
    const dados = envioDeMaterial(arquivo, codigoEvento, descricao);
    return this.http.post('EnviarMaterialEstudo', dados, { responseType: 'text' });
  }
}
