import { codigosSelecionados } from './itens-selecao.component';

it.each(['2,8', '2, 8,', [2, 8], ['8'], 8])('keeps the code that the catalogue does not offer in %j', (guardados) => {
  const itens = [
    { codigo: 2, descricao: 'Costurar', selecao: false },
    { codigo: 3, descricao: 'Tocar violão', selecao: true },
  ];
  expect(codigosSelecionados(itens, guardados)).toBe('3,8');
});
