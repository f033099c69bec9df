import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { Busca } from './busca';

describe('Busca', () => {
  let respostas: Record<string, Subject<string[] | null>>;
  let busca: Busca<string>;

  const responder = async (texto: string, lista: string[] | null) => {
    respostas[texto].next(lista);
    respostas[texto].complete();
    await vi.advanceTimersByTimeAsync(0);
  };
  const digitar = async (texto: string) => {
    busca.buscar(texto);
    await vi.advanceTimersByTimeAsync(350);
  };

  beforeEach(() => {
    vi.useFakeTimers();
    respostas = {};
    busca = TestBed.runInInjectionContext(() => new Busca((texto) => (respostas[texto] = new Subject())));
  });
  afterEach(() => vi.useRealTimers());

  it('asks once the typing pauses', async () => {
    busca.buscar('a');
    await vi.advanceTimersByTimeAsync(200);
    await digitar('an');
    await digitar('');
    expect(Object.keys(respostas)).toEqual(['an', '']);
  });

  it('brings nothing back after a choice', async () => {
    await digitar('ana');
    await responder('ana', ['Ana Lima']);
    await digitar('ana l');
    busca.buscar('ana li');
    busca.limpar();
    await responder('ana l', ['Ana Lima']);
    await vi.advanceTimersByTimeAsync(350);
    expect(busca.itens).toEqual([]);
    expect(busca.vazia).toBe(false);
    expect(respostas['ana li']).toBeUndefined();
  });

  it('takes a missing list for an empty one', async () => {
    await digitar('zz');
    await responder('zz', null);
    expect(busca.vazia).toBe(true);
  });
});
