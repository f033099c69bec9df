import { comOrdem } from './pessoas-da-escala';

it('tells two people of the same name apart', () => {
  const pessoas = comOrdem([{ nome: 'Ana' }, { nome: 'Bia' }, { nome: 'Ana' }]);
  expect(pessoas.map(({ ordem }) => ordem)).toEqual([0, 0, 1]);
});
