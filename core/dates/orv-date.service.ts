import { formatDate } from '@angular/common';
import { inject, Injectable, LOCALE_ID } from '@angular/core';
import dayjs, { Dayjs } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';

dayjs.extend(customParseFormat);

type DataOuTexto = Date | string;

const MINUTO = 60_000;
const HORA = 60 * MINUTO;
const DIA = 24 * HORA;

/**
 * The value of a date field, "yyyy-MM-dd": the day that the service wrote, whatever the time zone.
 * An empty date stays empty, and a text that is no date stays as it is: it must go back to the service unchanged.
 */
export function diaDoCampo(valor: DataOuTexto | null | undefined): string {
  if (!valor) {
    return '';
  }
  const escrito = typeof valor === 'string' && /^\d{4}-\d{2}-\d{2}/.exec(valor);
  if (escrito) {
    return escrito[0];
  }
  const data = dayjs(valor);
  return data.isValid() ? data.format('YYYY-MM-DD') : typeof valor === 'string' ? valor : '';
}

/** "dd/MM/yyyy" for the value of a date field, or its "MM/yyyy"; what is no date is shown as it is. */
export function diaPorExtenso(dia: string, mesEAno = false): string {
  const [, ano, mes, doMes] = /^(\d{4})-(\d{2})-(\d{2})$/.exec(dia) ?? [];
  return ano ? (mesEAno ? [mes, ano] : [doMes, mes, ano]).join('/') : dia;
}

/** As the service writes a date: the day, and the time if there is one. */
const ESCRITA = /^(\d{4}-\d{2}-\d{2})(?:[T ](\d{2}:\d{2}(:\d{2}(\.\d{1,3})?)?))?/;

/**
 * The service knows no time zones: what it writes is the clock's time here, also where the text names a zone. Any other
 * value stays as it is.
 */
function horaLocal<T>(valor: T): T | Date {
  const escrito = typeof valor === 'string' && ESCRITA.exec(valor);
  return escrito ? new Date(`${escrito[1]}T${escrito[2] ?? '00:00'}`) : valor;
}

@Injectable({ providedIn: 'root' })
export class OrvDateService {
  private readonly locale = inject(LOCALE_ID);

  get currentLocaleForDate(): string {
    return this.locale;
  }

  get hoje(): Date {
    return new Date();
  }

  get amanha(): Date {
    return this.adicionarDias(this.hoje, 1);
  }

  get dataMinimaSql(): Date {
    return new Date(1755, 0, 1);
  }

  static getTimeMaskStatic(texto: string): (RegExp | string)[] {
    if (!texto) {
      return [];
    }
    const horas = texto.replace(/\D/g, '').length === 3 ? [/\d/] : [/\d/, /\d/];
    return [...horas, ':', /\d/, /\d/];
  }

  adicionarDias(data: Date, dias: number): Date {
    const resultado = new Date(data);
    resultado.setDate(resultado.getDate() + dias);
    return resultado;
  }

  primeiroDiaMes(dataReferencia?: Date | null): Date {
    const data = dataReferencia || this.hoje;
    return this.generateDateForTime('00:00', new Date(data.getFullYear(), data.getMonth(), 1));
  }

  ultimoDiaMes(dataReferencia?: Date | null): Date {
    const data = dataReferencia || this.hoje;
    return this.generateDateForTime('00:00', new Date(data.getFullYear(), data.getMonth() + 1, 0));
  }

  /** Fails for an empty date: the formatter would make it 1 January 1970. */
  format(data: DataOuTexto, formato = 'fullDate'): string {
    if (!data) {
      throw new Error('Data não informada');
    }
    return this.escrever(data, formato);
  }

  formatShort(data: DataOuTexto | Dayjs | number | null | undefined, formato?: string): string {
    if (!data) {
      return '';
    }
    return dayjs.isDayjs(data) ? data.format(formato ?? 'DD/MM/YYYY') : this.escrever(data, formato ?? 'dd/MM/yyyy');
  }

  formatDateTime(data: DataOuTexto | Dayjs): string {
    return dayjs.isDayjs(data) ? data.format('DD/MM/YYYY H:mm') : this.format(data, 'dd/MM/yyyy H:mm');
  }

  formatTimeOnly(data: DataOuTexto, formato = 'hh:mm:ss a'): string {
    return this.format(data, formato);
  }

  /**
   * For a date of the service that goes back to it: the same time on the clock, without fraction or zone. A text is never
   * made a date for it: where summer begins at midnight, the phone's clock has no such time.
   */
  horaDoServico(data: DataOuTexto): string {
    const escrito = typeof data === 'string' && ESCRITA.exec(data);
    return escrito
      ? `${escrito[1]}T${(escrito[2] ?? '00:00').slice(0, 8).padEnd(8, ':00')}`
      : this.format(data, "yyyy-MM-dd'T'HH:mm:ss");
  }

  /** The pattern is in the date library's notation; a text of the service needs none. */
  convertToDate(data: DataOuTexto, formato?: string): Date {
    const lida = formato ? data : horaLocal(data);
    return lida instanceof Date ? lida : dayjs(lida, formato ?? 'DD/MM/YYYY').toDate();
  }

  /** Sets the clock of the base to a time written "19:30" or "07:30:00 PM"; the base itself is changed. */
  generateDateForTime(timeString: string, baseDate = new Date()): Date {
    const simples = /^(\d+):(\d+)$/.exec(timeString);
    const comPeriodo = /(\d+):(\d+):(\d+) (\w+)/.exec(timeString);
    if (simples) {
      baseDate.setHours(Number(simples[1]), Number(simples[2]), 0, 0);
    } else if (comPeriodo) {
      const [, hora, minutos, segundos, periodo] = comPeriodo;
      const manha = /am/i.test(periodo);
      const horas = Number(hora) < 12 ? Number(hora) + (manha ? 0 : 12) : manha ? 0 : 12;
      baseDate.setHours(horas, Number(minutos), Number(segundos), 0);
    } else {
      throw new Error(`Formato inválido: ${timeString}`);
    }
    return baseDate;
  }

  /** Whole days, never negative: which of the two dates comes first does not count. The same holds for those below. */
  diasEntreDatas(primeira: DataOuTexto, segunda: DataOuTexto): number {
    return this.entre(primeira, segunda, DIA);
  }

  horasEntreDatas(primeira: DataOuTexto, segunda: DataOuTexto): number {
    return this.entre(primeira, segunda, HORA);
  }

  minutosEntreDatas(primeira: DataOuTexto, segunda: DataOuTexto): number {
    return this.entre(primeira, segunda, MINUTO);
  }

  /** Calendar months: the days do not count. */
  mesesEntreDatas(primeira: DataOuTexto, segunda: DataOuTexto): number {
    const [a, b] = [new Date(horaLocal(primeira)), new Date(horaLocal(segunda))];
    return Math.abs((a.getFullYear() - b.getFullYear()) * 12 + a.getMonth() - b.getMonth());
  }

  /** What is no date is shown as it is. */
  private escrever(data: DataOuTexto | number, formato: string): string {
    const lida = horaLocal(data);
    const legivel = !Number.isNaN(new Date(lida).getTime());
    return legivel ? formatDate(lida, formato, this.locale) : typeof data === 'string' ? data : '';
  }

  private entre(primeira: DataOuTexto, segunda: DataOuTexto, unidade: number): number {
    const [a, b] = [new Date(horaLocal(primeira)), new Date(horaLocal(segunda))];
    return Math.floor(Math.abs(a.getTime() - b.getTime()) / unidade);
  }
}
