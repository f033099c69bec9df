import { PesquisaPipe } from './pesquisa.pipe';
import { PorcentoPipe } from './porcento.pipe';
import { SplitPipe } from './split.pipe';

const PESSOAS = [{ nome: 'Ana' }, { nome: 'Mariana' }, { nome: 'José' }, { nome: 'Sé (SP)' }, { nome: null }];

it.each([
  ['ana', ['Ana', 'Mariana']],
  ['^ana', ['Ana']],
  ['JOSÉ', ['José']],
  ['jose', []],
  ['(', ['Sé (SP)']],
  ['sé (sp)', ['Sé (SP)']],
  ['null', []],
])('finds by "%s"', (termo, nomes) => {
  expect(new PesquisaPipe().transform(PESSOAS, 'apelido,nome', termo).map(({ nome }) => nome)).toEqual(nomes);
});

it('searches every named field, numbers too, and gives all without a term', () => {
  const grupos = [
    { codPG: 120, descPG: 'Sul' },
    { codPG: 7, descPG: 'Rua 12' },
    { codPG: 8, descPG: 'Norte' },
  ];
  expect(new PesquisaPipe().transform(grupos, 'codPG,descPG', '12')).toEqual(grupos.slice(0, 2));
  expect(new PesquisaPipe().transform(grupos, 'codPG', '')).toBe(grupos);
  expect(new PesquisaPipe().transform(undefined, 'codPG', '')).toBeUndefined();
  expect(new PesquisaPipe().transform(undefined, 'codPG', '1')).toEqual([]);
});

it.each([
  ['A;;B', ['A', '', 'B']],
  ['', ['']],
  [undefined, undefined],
])('splits %j', (texto, partes) => {
  expect(new SplitPipe().transform(texto, ';')).toEqual(partes?.map((nome, codigo) => ({ codigo, nome })));
});

it.each([
  [66.666, '66,7%'],
  ['66.666', '66,7%'],
  [100, '100%'],
  [null, '0%'],
  ['66,7', '66,7%'],
])('gives %j as a share', (valor, texto) => {
  expect(new PorcentoPipe().transform(valor)).toBe(texto);
});
