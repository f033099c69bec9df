import { Pipe, PipeTransform } from '@angular/core';
import { diaDoCampo, diaPorExtenso } from './orv-date.service';

/** A date of the service as its calendar day, "dd/MM/yyyy". */
@Pipe({ name: 'orvDate' })
export class OrvDatePipe implements PipeTransform {
  transform(valor: Date | string | null | undefined): string {
    return diaPorExtenso(diaDoCampo(valor));
  }
}
