import { defer, of, throwError } from 'rxjs';
import { CargaAntecipada } from './carga-antecipada';

afterEach(() => void vi.useRealTimers());

it('loads the screens one after the other once the first one had its time, also after one that fails', () => {
  vi.useFakeTimers();
  const carga = new CargaAntecipada();
  const carregadas: string[] = [];
  for (const nome of ['agenda', 'biblia', 'kids']) {
    const carregar = defer(() => {
      carregadas.push(nome);
      return nome === 'agenda' ? throwError(() => new Error('offline')) : of(nome);
    });
    carga.preload({}, () => carregar).subscribe();
  }
  vi.advanceTimersByTime(2900);
  expect(carregadas).toEqual([]);
  vi.advanceTimersByTime(100);
  expect(carregadas).toEqual(['agenda']);
  vi.advanceTimersByTime(100);
  expect(carregadas).toEqual(['agenda', 'biblia', 'kids']);
});
