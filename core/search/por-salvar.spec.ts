import { marcarLinha } from './por-salvar';

it('marks one of two people of the same name, also in a new answer', () => {
  const ler = (): { nome: string; presenca?: boolean }[] => [{ nome: 'Ana' }, { nome: 'Bia' }, { nome: 'Ana' }];
  const linhas = ler();
  const marcar = marcarLinha(linhas[2], { presenca: true });
  for (const resposta of [linhas, ler()]) {
    expect(marcar(resposta).map(({ presenca }) => presenca)).toEqual([undefined, undefined, true]);
  }
});
