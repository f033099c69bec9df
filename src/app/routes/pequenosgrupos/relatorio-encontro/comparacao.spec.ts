import { Comparacao } from './comparacao';

it('sends what may have been saved once more, until the service was seen to hold it', () => {
  const linhas = new Comparacao<{ codigo: number; presenca: boolean }>(({ codigo }) => codigo, ['presenca']);
  const [ausente, presente] = [false, true].map((presenca) => [{ codigo: 101, presenca }]);
  const enviadas = linhas.mudancas(ausente, presente);
  const desfeitas = linhas.mudancas(ausente, ausente, enviadas);
  expect(desfeitas).toHaveLength(1);
  expect(linhas.aindaPorSalvar(desfeitas, presente)).toEqual(desfeitas); // it was saved, and has to be taken back
  expect(linhas.aindaPorSalvar(desfeitas, ausente)).toEqual([]);
  expect(linhas.mudancas(presente, presente, enviadas)).toEqual([]);
});
