import { comHomonimos } from './pessoas-da-escala';

it('tells two people of the same name apart', () => {
  const pessoas = comHomonimos([{ nome: 'Ana' }, { nome: 'Bia' }, { nome: 'Ana' }]);
  expect(pessoas.map(({ homonimosAntes }) => homonimosAntes)).toEqual([0, 0, 1]);
});
