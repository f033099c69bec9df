import { Pipe, PipeTransform } from '@angular/core';

/** The parts of a text as numbered items, for a pick list: `'Sim;Não' | split: ';'`. */
@Pipe({ name: 'split' })
export class SplitPipe implements PipeTransform {
  transform(texto: string | null | undefined, separador: string): { codigo: number; nome: string }[] | undefined {
    return texto?.split(separador).map((nome, codigo) => ({ codigo, nome }));
  }
}
