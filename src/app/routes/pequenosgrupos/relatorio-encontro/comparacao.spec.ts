import { Comparacao } from './comparacao';

it('sends what may have been saved once more, until the service was seen to hold it', () => {
  const linhas = new Comparacao<{ codigo: number; presenca: boolean }>(({ codigo }) => codigo, ['presenca']);
  const [ausente, presente] = [false, true].map((presenca) => [{ codigo: 101, presenca }]);
  const enviadas = linhas.mudancas(ausente, presente);
  expect(linhas.mudancas(ausente, ausente, enviadas)).toHaveLength(1);
  expect(linhas.mudancas(presente, presente, enviadas)).toEqual([]);
});
