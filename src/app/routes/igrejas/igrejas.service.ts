import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { listaOuFalha } from '@core/search/respostas';
import { comNumeros } from '@app/routes/eventos/ofertas/registros';
import { ItemAgenda } from '@app/shared/entidades/igrejas/item-agenda';

export interface Igreja {
  codigo: number;
  nome: string;
}

@Injectable({ providedIn: 'root' })
export class IgrejasService {
  private readonly http = inject(HttpClient);

  obterIgrejasAtivas() {
    return this.http
      .get<Igreja[] | null>('/ListarIgrejasAtivas')
      .pipe(map((igrejas) => listaOuFalha(igrejas)?.map((igreja) => comNumeros(igreja, 'codigo')) ?? null));
  }

  listarAgenda() {
    return this.http
      .get<ItemAgenda[] | null>('ListarAgendaIgreja')
      .pipe(
        map(
          (agenda) =>
            listaOuFalha(agenda)?.map((item) => comNumeros(item, 'tipoAgenda', 'situacaoEscala', 'codCultoEquipe')) ??
            null,
        ),
      );
  }
}
