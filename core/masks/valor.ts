import { Injectable } from '@angular/core';
import { MaskitoOptions, maskitoTransform } from '@maskito/core';
import { maskitoNumber } from '@maskito/kit';
import { soDigitos } from './documentos';

export interface OpcoesValor {
  ehPorcentagem: boolean;
  ovPlaceHolder: string;
  exibirAntesValor: string;
  exibirAposValor: string;
  numeroCasaDecimal: number;
  numeroNegativo: boolean;
  requerCasaDecimal: boolean;
}

export interface MascaraValor extends MaskitoOptions {
  readonly casas: number;
}

@Injectable({ providedIn: 'root' })
export class OrvValorInputService {
  getMask(opcoes: OpcoesValor): MascaraValor {
    const mascara = maskitoNumber({
      prefix: opcoes.ehPorcentagem ? '' : opcoes.exibirAntesValor,
      postfix: opcoes.ehPorcentagem ? '%' : opcoes.exibirAposValor,
      decimalSeparator: ',',
      decimalPseudoSeparators: [','],
      thousandSeparator: '.',
      maximumFractionDigits: opcoes.numeroCasaDecimal,
      minimumFractionDigits: opcoes.requerCasaDecimal ? opcoes.numeroCasaDecimal : 0,
      min: opcoes.numeroNegativo ? undefined : 0,
    });
    return { ...mascara, casas: opcoes.numeroCasaDecimal };
  }

  /** Brings an amount, as the service or the field gives it, to the text of the mask. */
  fixValue(mascara: MascaraValor, valor: string | number | null | undefined, escrever: (texto: string) => void): void {
    const texto = typeof valor === 'number' ? valor.toFixed(mascara.casas).replace('.', ',') : (valor ?? '');
    escrever(texto && maskitoTransform(texto, mascara));
  }
}

/** "R$ 1.234,56" gives 1234.56; a text without an amount gives 0. */
export function convertToNumberCurrency(texto: string | number | null | undefined): number {
  if (typeof texto === 'number') {
    return texto;
  }
  const numero = Number((texto ?? '').replace(/[^\d,-]/g, '').replace(',', '.'));
  return Number.isFinite(numero) ? numero : 0;
}

/** The number of a text of digits, such as a scanned member code. */
export function convertToNumber(texto: string | null | undefined): number {
  return Number(soDigitos(texto));
}
