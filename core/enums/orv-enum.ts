import { Injectable, Pipe, PipeTransform } from '@angular/core';
import { SelectItemSelecao } from './select-item-selecao';

export type ValorEnum = string | number;

export abstract class OrvEnum {
  static getDescription(enumeracao: ClasseEnum, valor: unknown): string | undefined {
    return descricoes(enumeracao).find((item) => item.id === valor)?.text;
  }
}

export type ClasseEnum = typeof OrvEnum;

const textosPorEnum = new Map<object, Map<string, string>>();

/** Marks a class whose static members are the values of an enumeration. */
export const EnumClass: ClassDecorator = (classe) => Object.freeze(classe);

/** The text that stands for the member on the screen. */
export function Description(texto: string): PropertyDecorator {
  return (classe, membro) => {
    const textos = textosPorEnum.get(classe) ?? new Map<string, string>();
    textosPorEnum.set(classe, textos.set(String(membro), texto));
  };
}

function descricoes(enumeracao: ClasseEnum): SelectItemSelecao[] {
  const membros = enumeracao as unknown as Record<string, ValorEnum>;
  return [...(textosPorEnum.get(enumeracao) ?? [])].map(
    ([membro, texto]) => new SelectItemSelecao(membros[membro], texto),
  );
}

/** The members of an enumeration that have a text, as the items of a pick list. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'keys' })
export class KeysPipe implements PipeTransform {
  transform(enumeracao: ClasseEnum): SelectItemSelecao[] {
    return descricoes(enumeracao);
  }
}
