import { Injectable } from '@angular/core';

const doisDigitos = (numero: number, digitos = 2) => String(numero).padStart(digitos, '0');

/** The date as an ISO 8601 text, but in local time, because the service knows no time zones. */
export function dataSemFuso(data: Date): string | null {
  if (Number.isNaN(data.getTime())) {
    return null;
  }
  const dia = [doisDigitos(data.getFullYear(), 4), doisDigitos(data.getMonth() + 1), doisDigitos(data.getDate())];
  const hora = [data.getHours(), data.getMinutes(), data.getSeconds()].map((parte) => doisDigitos(parte));
  return `${dia.join('-')}T${hora.join(':')}.${doisDigitos(data.getMilliseconds(), 3)}Z`;
}

@Injectable({ providedIn: 'root' })
export class OrvDateToJson {
  /** From this call on, every date that is written as JSON keeps its local day and time. */
  ignoreTimeZone(): void {
    Date.prototype.toJSON = function (this: Date) {
      return dataSemFuso(this) as string;
    };
  }
}
