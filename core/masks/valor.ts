import { Injectable } from '@angular/core';
import { MaskitoOptions, MaskitoPreprocessor, maskitoTransform } from '@maskito/core';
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

/**
 * Some keypads offer a point and no comma, and copied amounts may be written "12.50": that point is a comma.
 * Before three digits, or in a text that already has the mask, it groups thousands.
 */
const comVirgula = (texto: string) =>
  /^\s*-?[\d,]*\.\d{0,2}\s*$/.test(texto) ? texto.replaceAll(',', '').replace('.', ',') : texto;

const trocarPonto: MaskitoPreprocessor = ({ elementState, data }) => ({
  elementState: { ...elementState, value: comVirgula(elementState.value) },
  data: comVirgula(data.replace(/^\s*R\$\s*/, '')),
});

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
    return {
      ...mascara,
      preprocessors: [trocarPonto, ...(mascara.preprocessors ?? [])],
      casas: opcoes.numeroCasaDecimal,
    };
  }

  /** Brings an amount, as the service or the field gives it, to the text of the mask. */
  fixValue(mascara: MascaraValor, valor: string | number | null | undefined, escrever: (texto: string) => void): void {
    const texto = typeof valor === 'number' ? valor.toFixed(mascara.casas).replace('.', ',') : (valor ?? '');
    // What is left of an emptied field is the currency sign alone.
    escrever(/[\d-]/.test(texto) ? maskitoTransform(texto, mascara) : '');
  }
}

/** "R$ 1.234,56" gives 1234.56; a text without an amount gives 0. */
export function convertToNumberCurrency(texto: string | number | null | undefined): number {
  if (typeof texto === 'number') {
    return texto;
  }
  const numero = Number(
    comVirgula(texto ?? '')
      .replace(/[^\d,-]/g, '')
      .replace(',', '.'),
  );
  return Number.isFinite(numero) ? numero : 0;
}

/** The number of a text of digits, such as a scanned member code. */
export function convertToNumber(texto: string | null | undefined): number {
  return Number(soDigitos(texto));
}
