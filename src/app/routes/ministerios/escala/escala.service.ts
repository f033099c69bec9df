import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { listaOuFalha } from '@core/requests/respostas';
import { CultoCalendario } from '@app/shared/entidades/igrejas/culto-calendario';
import { tipoDeRegistro } from '@app/shared/infra/navegacao/data-temp-storage.service';
import { consulta, textoRecusa } from '@app/shared/infra/requisicoes/requisicoes';

/** A person of the ministry at one celebration. */
export interface PessoaEscala {
  nome: string;
  urlFoto?: string | null;
  /** True when the person is on duty or, once the celebration is over, was there. */
  presenca?: boolean;
  /** True when the person offered to serve at this celebration. */
  disponibilidade?: boolean;
  /** True when the person has confirmed the duty. */
  confirmado?: boolean;
}

/** The celebration whose roster is on view. */
export const CULTO_DA_ESCALA = tipoDeRegistro<CultoCalendario>();

@Injectable({ providedIn: 'root' })
export class EscalaService {
  private readonly http = inject(HttpClient);

  /** A missing code is sent as the word "null". `codCulto` is a worship service, not one of its celebrations. */
  obterListaCultoCalendario(codigoMin: number | null, escala: boolean, codCulto: number | null = null) {
    const filtro = { CodMinisterio: String(codigoMin), escala, codCulto: String(codCulto) };
    return this.http.get<CultoCalendario[]>(consulta('ComboCultoCalendario', filtro));
  }

  obterListaEscalados(codigoMin: number, codCultoCalendario: number) {
    return this.http
      .get<PessoaEscala[] | null>(escalaDe('ListarEscalados', codigoMin, codCultoCalendario))
      .pipe(map(listaOuFalha));
  }

  obterListaEscalaPresenca(codigoMin: number, codCultoCalendario: number) {
    return this.http
      .get<PessoaEscala[] | null>(escalaDe('ListarEscalaPresenca', codigoMin, codCultoCalendario))
      .pipe(map(listaOuFalha));
  }

  salvarEscalados(codMinisterio: number, codCultoCalendario: number, listaEscalados: PessoaEscala[]) {
    const endereco = escalaDe('SalvarEscalados', codMinisterio, codCultoCalendario);
    return this.http.post(endereco, listaEscalados, { responseType: 'text' }).pipe(map(textoRecusa));
  }

  /** The address names no celebration, because the rows themselves tell to which one they belong. */
  salvarPresenca(listaEscalaPresenca: PessoaEscala[]) {
    return this.http.post('SalvarEscalaPresenca', listaEscalaPresenca, { responseType: 'text' });
  }
}

const escalaDe = (endpoint: string, codMinisterio: number, codCultoCalendario: number) =>
  consulta(endpoint, { CodCultoCalendario: codCultoCalendario, CodMinisterio: codMinisterio });
