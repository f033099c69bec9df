import { Injectable } from '@angular/core';
import { MaskitoOptions, MaskitoPreprocessor, maskitoTransform } from '@maskito/core';
import { maskitoEventHandler, maskitoNumber } from '@maskito/kit';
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

/** Finds grouped thousands: "1.234", or "1,234" where a point follows. "12.50" and "1234.567" have no groups. */
const MILHARES = /^\d{1,3}(?:(?:\.\d{3})+(?=[.,]|$)|(?:,\d{3})+(?=\.))/;
const COM_MASCARA = /^(?!0\.)\D*\d{1,3}(\.\d{3})*(,\d*)?\D*$/;

/** Writes an amount without groups and with a decimal comma: "1.234,56", "1234.56" and "1,234.56" give "1234,56". */
function comVirgula(texto: string): string {
  const sinal = /^\D*[-\u2212]/.test(texto) ? '-' : '';
  const escrito = texto.replace(/[^\d.,]/g, '');
  const [inteiro] = (!texto.startsWith('0.') && MILHARES.exec(escrito)) || /^\d*/.exec(escrito) || [''];
  const decimais = escrito.slice(inteiro.length);
  return sinal + soDigitos(inteiro) + (decimais && `,${soDigitos(decimais)}`);
}

type Estado = Parameters<MaskitoPreprocessor>[0]['elementState'];

const comTexto = (estado: Estado, texto: string): Estado =>
  texto === estado.value ? estado : { value: texto, selection: [texto.length, texto.length] };

const semMascara: MaskitoPreprocessor = ({ elementState, data }) => ({
  elementState: COM_MASCARA.test(elementState.value)
    ? elementState
    : comTexto(elementState, comVirgula(elementState.value)),
  data: comVirgula(data),
});

const comDecimais = (texto: string, casas: number) => soDigitos(texto.split(',')[1] ?? '').length === casas;
/** Whether there are only zeros, as in "R$ 0,00". Who stands behind a "0" without all its decimals may be writing "0,05". */
const zerada = ({ value, selection }: Estado, casas: number) =>
  /0/.test(value) && !/[1-9]/.test(value) && (comDecimais(value, casas) || !/\d/.test(value.slice(0, selection[1])));

/**
 * Some keypads have a point and no comma, so a typed point becomes a comma at once. A third digit behind it shows that
 * the point was meant to group thousands: who types "1.23" sees "1,23", and after a 4 "1.234".
 *
 * "R$ 0,00" gives way to the next key, wherever the cursor stands in it. So do the zeros that stay when somebody deletes
 * the 1 of "R$ 100,00", but a digit typed before them takes the place of the 1, and the Delete key takes only one of them.
 */
function aoTeclar(casas: number): Pick<Required<MaskitoOptions>, 'preprocessors' | 'plugins'> {
  let teclas = '';
  let apagou = false;
  const reler: MaskitoPreprocessor = ({ elementState, data }, acao) => {
    if (acao === 'validation') {
      return { elementState, data }; // comes after each key, and is none
    }
    const { value, selection } = elementState;
    const corrige = apagou && (acao === 'deleteForward' || /^\d$/.test(data)) && value.includes('0', selection[1]);
    const daLugar = zerada(elementState, casas) && !corrige;
    apagou = acao !== 'insert' && !daLugar;
    const fica = value.slice(0, selection[0]) + value.slice(selection[1]);
    teclas = (soDigitos(teclas) === soDigitos(fica) && soDigitos(fica) ? teclas : comVirgula(fica)) + data;
    const agrupa =
      comDecimais(value, casas) && selection[0] === value.length && /^[1-9]\d{0,2}(\.\d{3})+$/.test(teclas);
    const texto = daLugar ? '' : agrupa ? value.replace(/[.,]/g, '') : value;
    return { elementState: comTexto(elementState, texto), data };
  };
  const esquecer = () => {
    teclas = '';
    apagou = false;
  };
  return { preprocessors: [reler], plugins: [maskitoEventHandler('blur', esquecer)] };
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
    const teclas = aoTeclar(opcoes.numeroCasaDecimal);
    return {
      ...mascara,
      preprocessors: [...teclas.preprocessors, semMascara, ...(mascara.preprocessors ?? [])],
      plugins: [...teclas.plugins, ...(mascara.plugins ?? [])],
      casas: opcoes.numeroCasaDecimal,
    };
  }

  /** Writes an amount, be it a number of the service or a text of the field, in the form of the mask. */
  fixValue(mascara: MascaraValor, valor: string | number | null | undefined, escrever: (texto: string) => void): void {
    const texto = typeof valor === 'number' ? valor.toFixed(mascara.casas).replace('.', ',') : (valor ?? '');
    // An emptied field still holds the currency sign.
    escrever(/[\d-]/.test(texto) ? maskitoTransform(texto, mascara) : '');
  }
}

/** "R$ 1.234,56" gives 1234.56; a text without an amount gives 0. */
export function convertToNumberCurrency(texto: string | number | null | undefined): number {
  if (typeof texto === 'number') {
    return texto;
  }
  const numero = Number(comVirgula(texto ?? '').replace(',', '.'));
  return Number.isFinite(numero) ? numero : 0;
}

/** The code on a card, perhaps filled up with zeros. Scanners also read the barcodes of products: those are longer. */
export function convertToNumber(texto: string | null | undefined): number | undefined {
  return /^\s*0*[1-9]\d{0,9}\s*$/.test(texto ?? '') ? Number(texto) : undefined;
}

/** A card may have "0000104", where the service's search and its records only know "104". */
export const semZeros = (codigo: string) => String(convertToNumber(codigo) ?? codigo);

const INTEIRO = /^\d+$/;
const DECIMAL = /^(\d+|\d{1,3}(\.\d{3})+)([.,]\d*)?$/;

/** What a number field holds: the number that its text stands for, else the text itself, and null when it is empty. */
export function numeroDoCampo(texto: string, decimal = false): number | string | null {
  const escrito = texto.trim();
  const numero = (decimal ? DECIMAL : INTEIRO).test(escrito) ? convertToNumberCurrency(escrito) : NaN;
  // Beyond this the last digits of a number are lost.
  return numero <= Number.MAX_SAFE_INTEGER ? numero : escrito || null;
}
