import { Injectable } from '@angular/core';

/** Carries one record and one code from the screen that opens another to the screen that is opened. */
@Injectable({ providedIn: 'root' })
export class DataTempStorageService {
  dadosPagina: object | undefined;
  codigo: number | undefined;
}
