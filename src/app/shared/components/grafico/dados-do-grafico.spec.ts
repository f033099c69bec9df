import { organizarDadosGrafico } from './dados-do-grafico';

it('draws a gap for a missing number, and nothing of a text that is no table', () => {
  const tabela = [
    ['Mês', 'Entradas', 'Saídas'],
    ['Jan', 10, '4.5'],
    ['Fev', null, 0],
    ['Mar', 7],
    ['Abr'],
    ['Mai', 3, 2],
  ];
  expect(organizarDadosGrafico(JSON.stringify(tabela))).toEqual({
    labels: ['Jan', 'Fev', 'Mar', 'Abr', 'Mai'],
    data: [
      { label: 'Entradas', data: [10, null, 7, null, 3] },
      { label: 'Saídas', data: [4.5, 0, null, null, 2] },
    ],
  });
  for (const texto of [null, '', 'null', '{"a":1}', '[["Mês"']) {
    expect(organizarDadosGrafico(texto)).toEqual({ labels: [], data: [{ label: '', data: [] }] });
  }
});
