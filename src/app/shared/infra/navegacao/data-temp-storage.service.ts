import { Injectable } from '@angular/core';
import { daSessao } from '@app/shared/infra/sessao/da-sessao';

/** Carries one record and one code from the screen that opens another to the screen that is opened. */
@Injectable({ providedIn: 'root' })
export class DataTempStorageService {
  private readonly pagina = daSessao<object | undefined>(() => undefined);
  private readonly numero = daSessao<number | undefined>(() => undefined);

  get dadosPagina(): object | undefined {
    return this.pagina();
  }

  set dadosPagina(dados: object | undefined) {
    this.pagina.set(dados);
  }

  get codigo(): number | undefined {
    return this.numero();
  }

  set codigo(codigo: number | undefined) {
    this.numero.set(codigo);
  }
}
