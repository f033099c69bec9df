import { organizarDadosGrafico } from './dados-do-grafico';

it('draws a gap for a missing number, and nothing of a text that is no table', () => {
  const tabela = [
    ['Mês', 'Entradas', 'Saídas'],
    ['Jan', 10, '4.5'],
    ['Fev', null, 0],
  ];
  expect(organizarDadosGrafico(JSON.stringify(tabela))).toEqual({
    labels: ['Jan', 'Fev'],
    data: [
      { label: 'Entradas', data: [10, null] },
      { label: 'Saídas', data: [4.5, 0] },
    ],
  });
  for (const texto of [null, '', 'null', '{"a":1}', '[["Mês"']) {
    expect(organizarDadosGrafico(texto)).toEqual({ labels: [], data: [{ label: '', data: [] }] });
  }
});
