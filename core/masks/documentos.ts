import { Injectable } from '@angular/core';
import { MaskitoMaskExpression, MaskitoOptions, MaskitoPreprocessor } from '@maskito/core';

export const soDigitos = (texto: unknown): string => String(texto ?? '').replace(/\D/g, '');

/** "00.000-0" as a mask: each 0 is a digit to type, everything else a fixed character. */
const molde = (texto: string): MaskitoMaskExpression => [...texto].map((letra) => (letra === '0' ? /\d/ : letra));

const CPF = molde('000.000.000-00');
const CNPJ = molde('00.000.000/0000-00');
const CELULAR = molde('(00) 00000-0000');
const FIXO = molde('(00) 0000-0000');

@Injectable({ providedIn: 'root' })
export class OrvCpfCnpjService {
  readonly getMask: MaskitoOptions = { mask: ({ value }) => (soDigitos(value).length > 11 ? CNPJ : CPF) };

  cpfMask(): MaskitoOptions {
    return { mask: CPF };
  }
}

/** A copied number often starts with the country's code, which is no part of what the service keeps. */
const semCodigoDoPais: MaskitoPreprocessor = ({ elementState, data }) => ({
  elementState: { ...elementState, value: elementState.value.replace(/^\s*\+55/, '') },
  data: data.replace(/^\s*\+55/, ''),
});

@Injectable({ providedIn: 'root' })
export class OrvPhoneService {
  readonly getMask: MaskitoOptions = {
    mask: ({ value }) => (soDigitos(value).length > 10 ? CELULAR : FIXO),
    preprocessors: [semCodigoDoPais],
  };

  telefoneMask(): MaskitoOptions {
    return { mask: FIXO, preprocessors: [semCodigoDoPais] };
  }
}
