import { armazenamentoLocal } from './armazenamento';

afterEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
});

it.each([
  ['forbidden', () => vi.spyOn(window, 'localStorage', 'get').mockImplementation(recusar)],
  ['absent', () => vi.spyOn(window, 'localStorage', 'get').mockReturnValue(null as never)],
  ['full', () => vi.spyOn(Storage.prototype, 'setItem').mockImplementation(recusar)],
])('goes on in memory where the storage is %s', (_caso, estragar) => {
  localStorage.setItem('a', 'antes');
  estragar();
  armazenamentoLocal.guardar('a', 'depois');
  expect(armazenamentoLocal.ler('a')).toBe('depois');
  armazenamentoLocal.apagar('a');
  expect(armazenamentoLocal.ler('a')).toBeUndefined();
});

function recusar(): never {
  throw new DOMException('', 'SecurityError');
}
