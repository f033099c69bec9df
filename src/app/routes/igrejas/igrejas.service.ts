import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { listaComNumeros } from '@core/requests/respostas';
import { ItemAgenda } from '@app/shared/entidades/igrejas/item-agenda';

export interface Igreja {
  codigo: number;
  nome: string;
}

@Injectable({ providedIn: 'root' })
export class IgrejasService {
  private readonly http = inject(HttpClient);

  obterIgrejasAtivas() {
    return this.http.get<Igreja[] | null>('/ListarIgrejasAtivas').pipe(map(listaComNumeros('codigo')));
  }

  listarAgenda() {
    return this.http
      .get<ItemAgenda[] | null>('ListarAgendaIgreja')
      .pipe(map(listaComNumeros('tipoAgenda', 'situacaoEscala', 'codCultoEquipe')));
  }
}
