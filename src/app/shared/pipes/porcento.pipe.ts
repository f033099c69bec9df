import { Pipe, PipeTransform } from '@angular/core';

/** A share with at most one decimal, such as "66,7%"; "0%" when there is none. A text that is no number stays as it is. */
@Pipe({ name: 'porcento' })
export class PorcentoPipe implements PipeTransform {
  transform(valor: number | string | null | undefined): string {
    const numero = Number(valor ?? 0);
    return `${Number.isNaN(numero) ? valor : numero.toLocaleString('pt-BR', { maximumFractionDigits: 1 })}%`;
  }
}
