import { formatNumber } from '@angular/common';
import { inject, LOCALE_ID, Pipe, PipeTransform } from '@angular/core';

/** Writes a grade or an average as the pipe `number` does, which fails at a text such as "7,5" or "-": that stays as it is. */
@Pipe({ name: 'nota' })
export class NotaPipe implements PipeTransform {
  private readonly locale = inject(LOCALE_ID);

  transform(nota: number | string | null | undefined, casas: string): string {
    const texto = String(nota ?? '').trim();
    return texto && !Number.isNaN(Number(texto)) ? formatNumber(Number(texto), this.locale, casas) : texto;
  }
}
