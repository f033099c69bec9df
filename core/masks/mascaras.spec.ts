/*
 * Checks the masks of amounts, phones and documents, and the functions that turn field texts back
 * into numbers. Most cases call the transformation directly on a whole text; the typing cases need
 * a real field, because there the result depends on the keys that came before.
 */
import { Maskito, maskitoTransform } from '@maskito/core';
import { OrvCpfCnpjService, OrvPhoneService } from './documentos';
import { convertToNumber, convertToNumberCurrency, numeroDoCampo, OrvValorInputService } from './valor';

const valores = new OrvValorInputService();
const REAIS = {
  ehPorcentagem: false,
  ovPlaceHolder: 'R$ 0,00',
  exibirAntesValor: 'R$ ',
  exibirAposValor: '',
  numeroCasaDecimal: 2,
  numeroNegativo: false,
  requerCasaDecimal: false,
};
const mascara = valores.getMask(REAIS);

// In "1,234.56" the comma groups thousands because a point follows the three digits; "12.50" has
// no such group, so its point is the decimal one.
it.each([
  [1234.5, 'R$ 1.234,50', 1234.5],
  [0, 'R$ 0,00', 0],
  [null, '', 0],
  ['R$ 1.234', 'R$ 1.234', 1234],
  ['R$ ', '', 0],
  ['12.5', 'R$ 12,5', 12.5],
  ['R$ 12.50', 'R$ 12,50', 12.5],
  ['12.50.', 'R$ 12,50', 12.5],
  ['1234.56', 'R$ 1.234,56', 1234.56],
  ['1,234.56', 'R$ 1.234,56', 1234.56],
  ['1.234.567,89', 'R$ 1.234.567,89', 1234567.89],
])('brings the amount %j to %j and back', (valor, texto, numero) => {
  const escritos: string[] = [];
  valores.fixValue(mascara, valor, (escrito) => escritos.push(escrito));
  // The second pass takes the text that the first one wrote: a formatted amount must come out
  // unchanged.
  valores.fixValue(mascara, escritos[0], (escrito) => escritos.push(escrito));
  expect(escritos).toEqual([texto, texto]);
  expect(convertToNumberCurrency(texto)).toBe(numero);
  expect(convertToNumberCurrency(valor)).toBe(numero);
});

// With two decimals a lone "0" before the cursor is kept, as "0,05" may follow. With none, "R$ 0"
// is already complete and gives way to the 5.
it.each([
  ['0,05', '0,05%', { ehPorcentagem: true }],
  ['05', 'R$ 5', { numeroCasaDecimal: 0 }],
])('who types %j sees %j with %j', (teclas, texto, opcoes) => {
  // A field outside the document can't take the focus.
  const campo = document.body.appendChild(document.createElement('input'));
  campo.focus();
  // Each case builds its own mask, since the mask remembers the keys typed so far.
  const maskito = new Maskito(campo, valores.getMask({ ...REAIS, ...opcoes }));
  // Dispatched events insert no text themselves, so what the field shows was written by the mask.
  for (const data of teclas) {
    campo.dispatchEvent(new InputEvent('beforeinput', { data, inputType: 'insertText' }));
    campo.dispatchEvent(new InputEvent('input', { data, inputType: 'insertText' }));
  }
  expect(campo.value).toBe(texto);
  maskito.destroy();
  campo.remove();
});

it.each([
  ['11988887777', new OrvPhoneService().getMask, '(11) 98888-7777'],
  ['+55 11 98888-7777', new OrvPhoneService().getMask, '(11) 98888-7777'],
  ['1133334444', new OrvPhoneService().getMask, '(11) 3333-4444'],
  ['52998224725', new OrvCpfCnpjService().getMask, '529.982.247-25'],
  ['11222333000181', new OrvCpfCnpjService().getMask, '11.222.333/0001-81'],
])('masks %s', (texto, mask, mascarado) => {
  expect(maskitoTransform(texto, mask)).toBe(mascarado);
});

// Leading zeros don't count towards the limit of ten digits: "0001234567890" passes, while
// "012345678905" has eleven left and fails.
it.each([
  ['117', 117],
  [' 0117\n', 117],
  ['0001234567890', 1234567890],
  ['012345678905', undefined],
  ['0', undefined],
  ['', undefined],
  ['-5', undefined],
  ['1e3', undefined],
  ['7891000315507', undefined],
  ['https://vereda.example/evento/42', undefined],
])('finds in the scanned text %j the code %j', (texto, codigo) => {
  expect(convertToNumber(texto)).toBe(codigo);
});

// An unreadable text comes back trimmed instead of being lost, and so does a number above the safe
// integer limit. "1.500" is 1500 because its point groups thousands, but "0.125" stays a fraction
// because of its leading "0.".
it.each([
  ['1578', 1578, 1578],
  ['0102 ', 102, 102],
  ['0', 0, 0],
  [' ', null, null],
  ['123 A', '123 A', '123 A'],
  ['-1', '-1', '-1'],
  ['12345678901234567890', '12345678901234567890', '12345678901234567890'],
  ['1,5', '1,5', 1.5],
  ['0.125', '0.125', 0.125],
  ['1.500', '1.500', 1500],
  ['1,', '1,', 1],
  [',', ',', ','],
  ['12.03.2026', '12.03.2026', '12.03.2026'],
])('a number field that shows %j holds %j, and with decimals %j', (texto, inteiro, decimal) => {
  expect(numeroDoCampo(texto)).toBe(inteiro);
  expect(numeroDoCampo(texto, true)).toBe(decimal);
});
