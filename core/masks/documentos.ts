import { Injectable } from '@angular/core';
import {
  MaskitoMaskExpression,
  MaskitoOptions,
  MaskitoPostprocessor,
  MaskitoPreprocessor,
  maskitoTransform,
} from '@maskito/core';

export const soDigitos = (texto: unknown): string => String(texto ?? '').replace(/\D/g, '');

/** "00.000-0" as a mask: each 0 is a digit to type, everything else a fixed character. */
const molde = (texto: string): MaskitoMaskExpression => [...texto].map((letra) => (letra === '0' ? /\d/ : letra));

const CPF = molde('000.000.000-00');
const CNPJ = molde('00.000.000/0000-00');
const CELULAR = molde('(00) 00000-0000');
const FIXO = molde('(00) 0000-0000');
const SEM_DDD = molde('0000 000 0000');

export interface MascaraDeNumero extends MaskitoOptions {
  /** The texts that the mask may bring to its form while nobody types: they hold one whole number and nothing else. */
  readonly completo?: RegExp;
}

const CPF_COMPLETO = /^\s*(\d[\s./-]?){11}$/;
const CPF_OU_CNPJ_COMPLETO = /^\s*(\d[\s./-]?){11}((\d[\s./-]?){3})?$/;
const FIXO_COMPLETO = /^\s*(\+55\s*)?\(?[1-9]{2}\)?[\s.-]*\d{4}[\s.-]*\d{4}\s*$/;
const TELEFONE_COMPLETO = /^\s*(\+55\s*)?\(?[1-9]{2}\)?[\s.-]*(9[\s.-]?)?\d{4}[\s.-]*\d{4}\s*$/;

@Injectable({ providedIn: 'root' })
export class OrvCpfCnpjService {
  readonly getMask: MascaraDeNumero = {
    mask: ({ value }) => (soDigitos(value).length > 11 ? CNPJ : CPF),
    completo: CPF_OU_CNPJ_COMPLETO,
  };

  cpfMask(): MascaraDeNumero {
    return { mask: CPF, completo: CPF_COMPLETO };
  }
}

/** Of a copied text only the number counts, without the country's code, which the service doesn't keep. */
const semCodigoDoPais: MaskitoPreprocessor = ({ elementState, data }) => ({
  elementState: { ...elementState, value: elementState.value.replace(/^\s*\+55/, '') },
  data: /\d/.test(data) ? data.replace(/^\D*\+55|[\p{L}\p{Cf}]/gu, '') : data,
});

/** No country's numbers begin with one of these area codes and a mobile's 9: a "+" before them is a slip. */
export const MAIS_POR_ENGANO = /^\D*\+\D*(1[1-9]|21)\D*9(\D*\d){8}\D*$/;

/** Not while somebody deletes: "+86 139 1234 5678" looks the same until its country has been corrected. */
const semMaisPorEngano: MaskitoPreprocessor = ({ elementState, data }) => {
  const { value, selection } = elementState;
  const escrito = value.slice(0, selection[0]) + data + value.slice(selection[1]);
  return data && MAIS_POR_ENGANO.test(escrito)
    ? { elementState: { ...elementState, value: value.replace('+', ' ') }, data: data.replace('+', ' ') }
    : { elementState, data };
};

type Estado = Parameters<MaskitoPreprocessor>[0]['elementState'];

const PALAVRA = /\p{L}{2}/u;
export const UM_DIGITO_A_MAIS = /^(?!55)[1-9]{2}9\d{9}$/;
/** A "+" before the first digit, and the code of another country. A "(" alone may be the beginning of one. */
export const DE_FORA = /^\D*\+(?!\D*55)|^\($/;

/**
 * Words, several numbers in one field and numbers from abroad can be edited as they are, because a mask would cut them. So
 * can a number into which somebody types the right digit before deleting the wrong one; at its end, one key too many is
 * refused.
 */
function formatoDoTelefone({ value, selection }: Estado): MaskitoMaskExpression {
  const digitos = soDigitos(value);
  const sobraNoFim = UM_DIGITO_A_MAIS.test(digitos) && selection[1] === value.length;
  if (PALAVRA.test(value) || DE_FORA.test(value) || (digitos.length > 11 && !sobraNoFim)) {
    return /^.*$/;
  }
  return digitos.startsWith('0') ? SEM_DDD : digitos.length > 10 ? CELULAR : FIXO;
}

/**
 * What people write before an area code: a 0, or the country's code without its "+". As 55 is an area code too, it goes
 * only when a whole number follows. After "559" eight digits may also be the end of a mobile number with one too many.
 */
const PREFIXO = /^0(?=[1-9]{2}\d{0,9}$)|^55(?=[1-8][1-9][2-5]\d{7}$|[1-9]{2}9\d{8}$)/;

const semPrefixo: MaskitoPostprocessor = (estado) => {
  const { value, selection } = estado;
  const [prefixo] = (!PALAVRA.test(value) && PREFIXO.exec(soDigitos(value))) || [''];
  if (!prefixo) {
    return estado;
  }
  const numero = soDigitos(value).slice(prefixo.length);
  const cursor = Math.max(0, soDigitos(value.slice(0, selection[1])).length - prefixo.length);
  return maskitoTransform({ value: numero, selection: [cursor, cursor] }, { mask: formatoDoTelefone });
};

@Injectable({ providedIn: 'root' })
export class OrvPhoneService {
  readonly getMask: MascaraDeNumero = {
    mask: formatoDoTelefone,
    preprocessors: [semCodigoDoPais, semMaisPorEngano],
    postprocessors: [semPrefixo],
    completo: TELEFONE_COMPLETO,
  };

  telefoneMask(): MascaraDeNumero {
    return { mask: FIXO, preprocessors: [semCodigoDoPais], completo: FIXO_COMPLETO };
  }
}
